#include "kit_templates/widgets/CoinsFlightController.h"

#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Kit {

ENGINE_REGISTER(CoinsFlightController);

void CoinsFlightController::OnDisable() { Tweens::Kill(this, true); }

}  // namespace Kit
