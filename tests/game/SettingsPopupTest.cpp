#include "ui/framework/settings/SettingsPopup.h"

#include "engine/canvas/Button.h"
#include "engine/loop/Runtime.h"
#include "engine/scene/SceneObject.h"
#include "services/ServicesHub.h"
#include "services/feedback/ISoundsService.h"
#include "services/feedback/VibrationService.h"
#include "services/screens/IScreenService.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Tambrel;

TEST(SettingsPopup, EachSwitchTurnsItsOwnSettingAndTheNextPopupShowsIt) {
    Runtime runtime;
    ServicesHub& hub = ServicesHub::Instance();
    const auto settings = [&] {
        return std::vector{hub.Sounds().IsSoundEnabled(), hub.Sounds().IsMusicEnabled(),
                           !hub.VibrationService().IsVibrationDisabled()};
    };
    const std::string rows[] = {"Sound", "Music", "Vibration"};
    const auto switchOf = [](PopupBase& popup, const std::string& row) {
        return popup.Pose().Find("Window/Panel/" + row + "/Switch");
    };
    const auto shownBy = [&](PopupBase& popup) {
        std::vector<bool> shown;
        for (const std::string& row : rows) {
            shown.push_back(switchOf(popup, row)->Find("On")->Owner().IsActiveSelf());
            EXPECT_NE(switchOf(popup, row)->Find("Off")->Owner().IsActiveSelf(), shown.back()) << row;
        }
        return shown;
    };

    std::vector expected(3, true);
    for (const size_t turned : {0, 1, 2, 1}) {
        PopupBase& popup = hub.ScreenService().ShowPopup(PopupType::Settings);
        runtime.StepFor(0.1f);
        EXPECT_EQ(shownBy(popup), expected);
        switchOf(popup, rows[turned])->Get<Button>()->Click();
        expected[turned].flip();
        EXPECT_EQ(settings(), expected) << rows[turned];
        EXPECT_EQ(shownBy(popup), expected) << rows[turned];
        hub.ScreenService().DestroyPopup(popup);
        runtime.StepFor(0.5f);
    }
}
