#include "ui/screens/hud/GrindingProgressBar.h"

#include "engine/tweens/Tweens.h"
#include "game/grinding/GrindProgress.h"
#include "game/grinding/GrindingController.h"
#include "game/level/LevelController.h"
#include "services/ServicesHub.h"
#include "services/levels/ILevelService.h"
#include "ui/framework/widgets/ProgressBarExtension.h"

#include <cmath>

using namespace Engine;

namespace Tambrel {

void GrindingProgressBar::Describe(Describer<GrindingProgressBar>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(GrindingProgressBar, positiveProgressBar, negativeProgressBar);
}
ENGINE_REGISTER(GrindingProgressBar);

void GrindingProgressBar::OnWake() {
    levelService = &ServicesHub::Instance().LevelService();
    positiveProgressBar->SetProgress(0);
    negativeProgressBar->SetProgress(0);
}

void GrindingProgressBar::OnLateUpdate() {
    const LevelController* level = levelService->ActiveLevel();
    const GrindableRoot* toy = level ? level->GrindingController().ActiveGrindable() : nullptr;
    if (!toy) return;
    const GrindProgress& progress = toy->GetProgress();
    SetProgressIfNeeded(*positiveProgressBar, progress.CorrectProgress(), progressPositive);
    SetProgressIfNeeded(*negativeProgressBar, progress.IncorrectProgress(), progressNegative);
}

void GrindingProgressBar::SetProgressIfNeeded(Kit::ProgressBar& bar, float newProgress, float& saved) {
    if (std::abs(newProgress - saved) <= 1e-6f * std::max(newProgress, saved)) return;
    saved = newProgress;
    Tweens::Kill(bar);
    ProgressBarExtension::DOProgress(bar, newProgress, 0.1f);
}

}  // namespace Tambrel
