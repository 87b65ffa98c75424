#include "kit_templates/results/IngameScreenBase.h"

#include "engine/canvas/Button.h"
#include "kit/widgets/ProgressBar.h"

using namespace Engine;

namespace Kit {

void IngameScreenBase::Describe(Describer<IngameScreenBase>& type) {
    type.Base<UiScreen>();
    ENGINE_FIELDS(IngameScreenBase, progressBar, settingsButton, homeButton, keyComponents);
}
ENGINE_REGISTER(IngameScreenBase);

void IngameScreenBase::OnEnable() {
    OnClick(settingsButton, {this, &IngameScreenBase::SettingsButton_OnClick});
    OnClick(homeButton, {this, &IngameScreenBase::HomeButton_OnClick});
}

}  // namespace Kit
