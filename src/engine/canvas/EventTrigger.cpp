#include "engine/canvas/EventTrigger.h"

namespace Engine {

ENGINE_REGISTER(EventTrigger);

}  // namespace Engine
