#include "game/shooting/cannon/Cannon.h"

namespace Tambrel {

ENGINE_REGISTER(Cannon);

}  // namespace Tambrel
