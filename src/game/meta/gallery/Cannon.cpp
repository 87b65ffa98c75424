#include "game/meta/gallery/Cannon.h"

namespace Tambrel {

ENGINE_REGISTER(Cannon);

}  // namespace Tambrel
