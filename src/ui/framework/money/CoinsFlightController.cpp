#include "ui/framework/money/CoinsFlightController.h"

#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(CoinsFlightController);

void CoinsFlightController::ProcessCoinsAnimation(const Transform& start, Delegate<> onFinish) {
    Tweens::Kill(this, true);
    Fly(start, std::move(onFinish));
}

bool CoinsFlightController::IsAnimating() const { return Tweens::IsTweening(this); }

// The money must be counted even when the screen goes meanwhile.
void CoinsFlightController::OnDestroy() { Tweens::Kill(this, true); }

}  // namespace Tambrel
