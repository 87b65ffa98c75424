#include "ui/screens/hud/TargetHealthBar.h"

#include "engine/scene/SceneObject.h"
#include "engine/tweens/Tweens.h"
#include "game/shooting/targets/TargetDef.h"
#include "ui/framework/widgets/ProgressBarExtension.h"

using namespace Engine;

namespace Tambrel {

void TargetHealthBar::Describe(Describer<TargetHealthBar>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(TargetHealthBar, progressBar);
}
ENGINE_REGISTER(TargetHealthBar);

void TargetHealthBar::Initialize(TargetDef& target) {
    progressBar->SetProgress(1);
    if (target.Health() <= 0) return;  // it breaks at the first touch
    startHealth = target.Health();
    healthChanged = target.HealthChanged.Subscribe({this, &TargetHealthBar::OnHealthChanged});
}

void TargetHealthBar::OnHealthChanged(TargetDef& target, float) {
    Tweens::Kill(progressBar);
    const float left = target.Health() / startHealth;
    const Tween change = ProgressBarExtension::DOProgress(*progressBar, left, 0.2f);
    if (target.Health() <= 0) change.Then([this] { Owner().SetActive(false); });
}

}  // namespace Tambrel
