/*
 * Describes the parts of an in-game screen and, whenever it is enabled, ties the settings and home
 * buttons to their click handlers. The progress bar and the keys are described too, but OnEnable
 * leaves them alone.
 */
#include "ui/kit_templates/results/IngameScreenBase.h"

#include "ui/kit/widgets/ProgressBar.h"

using namespace Engine;

namespace Kit {

void IngameScreenBase::Describe(Describer<IngameScreenBase>& type) {
    type.Base<UiScreen>();
    type.Field("progressBar", &IngameScreenBase::progressBar);
    type.Field("settingsButton", &IngameScreenBase::settingsButton);
    type.Field("homeButton", &IngameScreenBase::homeButton);
    type.Field("keyComponents", &IngameScreenBase::keyComponents);
}
ENGINE_REGISTER(IngameScreenBase);

void IngameScreenBase::OnEnable() {
    OnClick(settingsButton, {this, &IngameScreenBase::SettingsButton_OnClick});
    OnClick(homeButton, {this, &IngameScreenBase::HomeButton_OnClick});
}

}  // namespace Kit
