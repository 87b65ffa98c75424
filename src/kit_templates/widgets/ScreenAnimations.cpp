#include "kit_templates/widgets/ScreenAnimations.h"

namespace Kit {

ENGINE_REGISTER(ScreenAnimations);

}  // namespace Kit
