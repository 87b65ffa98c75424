#include "ui/framework/ScreenAnimations.h"

namespace Tambrel {

ENGINE_REGISTER(ScreenAnimations);

}  // namespace Tambrel
