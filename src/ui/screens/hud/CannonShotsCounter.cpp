#include "ui/screens/hud/CannonShotsCounter.h"

#include "engine/scene/SceneObject.h"
#include "engine/text/Label.h"
#include "game/level/LevelController.h"
#include "game/level/modes/BossModeController.h"
#include "services/ServicesHub.h"
#include "services/levels/ILevelService.h"
#include "ui/framework/money/CountBounce.h"
#include "ui/framework/money/MoneyFormat.h"

using namespace Engine;

namespace Tambrel {

void CannonShotsCounter::Describe(Describer<CannonShotsCounter>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(CannonShotsCounter, amountLabel);
}
ENGINE_REGISTER(CannonShotsCounter);

void CannonShotsCounter::OnWake() {
    const LevelController* level = ServicesHub::Instance().LevelService().ActiveLevel();
    bossModeController = level ? level->BossModeController() : nullptr;
    if (!bossModeController) return Owner().SetActive(false);
    initialLocalScale = Pose().LocalScale();
    SetAmount(bossModeController->GetNotLaunchedGrindablesCount(), false);
}

void CannonShotsCounter::OnUpdate() {
    if (!bossModeController) return;
    const int amount = bossModeController->GetNotLaunchedGrindablesCount();
    if (amount == savedAmount) return;
    SetAmount(amount, true);
    if (amount == 0) Owner().SetActive(false);
}

void CannonShotsCounter::SetAmount(int newAmount, bool shouldAnimate) {
    Tweens::Kill(this);
    if (shouldAnimate) CountBounce(Pose(), initialLocalScale).Tagged(this);
    savedAmount = newAmount;
    amountLabel->SetText(MoneyFormat::GetString(newAmount));
}

}  // namespace Tambrel
