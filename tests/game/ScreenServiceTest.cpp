#include "TestFolder.h"
#include "engine/core/Log.h"
#include "engine/loop/Runtime.h"
#include "engine/scene/SceneObject.h"
#include "services/ServicesHub.h"
#include "services/assets/CopyOfTemplate.h"
#include "services/assets/Paths.h"
#include "services/screens/IScreenService.h"
#include "ui/framework/PopupBase.h"
#include "ui/framework/ScreenBase.h"

#include <gmock/gmock.h>

using namespace Engine;
using namespace Tambrel;

namespace {

struct PlainScreen final : ScreenBase {
    static void Describe(Describer<PlainScreen>& type) { type.Base<ScreenBase>(); }
};
ENGINE_REGISTER(PlainScreen);

}  // namespace

TEST(ScreenService, TheNewScreenComesBeforeTheOldOneGoes) {
    Runtime runtime({.contentFolder = "tests/content/game"});
    IScreenService& screens = ServicesHub::Instance().ScreenService();
    std::string heard;
    ScreenBase::OnShowScreen().Add([&](ScreenType type) { heard.append(NameOf(type)).append("+ "); });
    ScreenBase::OnCloseScreen().Add([&](ScreenType type) { heard.append(NameOf(type)).append("- "); });

    screens.ShowScreen(ScreenType::Shop);
    const Ref<ScreenBase> result = &screens.ShowScreen(ScreenType::Result);
    EXPECT_EQ(heard, "Shop+ Result+ Shop- ");
    runtime.StepFor(0.5f);

    heard.clear();
    screens.ShowScreen(ScreenType::Shop);
    EXPECT_EQ(heard, "Shop+ ");
    EXPECT_TRUE(result) << "it has an animation to finish";
    runtime.StepFor(0.5f);
    EXPECT_EQ(heard, "Shop+ Result- ");
    EXPECT_FALSE(result);
}

TEST(ScreenService, AScreenWithoutATemplateIsAnError) {
    Runtime runtime({.contentFolder = "tests/content/game"});
    IScreenService& screens = ServicesHub::Instance().ScreenService();
    EXPECT_THROW(screens.ShowScreen(ScreenType::Roulette), InvalidOperation);
}

TEST(ScreenService, AScreenInAnothersTemplateIsAnErrorThatNamesIt) {
    const TestFolder content;
    content.Write("Prefabs/Gui/Screens/Gui_Screens_Shop.yaml", "{name: Shop, components: [MetaShopScreen]}");
    Runtime runtime({.contentFolder = content});
    IScreenService& screens = ServicesHub::Instance().ScreenService();
    EXPECT_THAT([&] { screens.ShowScreen(ScreenType::Shop); },
                testing::ThrowsMessage<InvalidOperation>(testing::HasSubstr("Gui_Screens_Shop.yaml")));
}

TEST(ScreenService, APopupShrinksAwayHoweverOftenItsCrossIsTapped) {
    Runtime runtime;
    IScreenService& screens = ServicesHub::Instance().ScreenService();
    std::string heard;
    PopupBase::OnShowPopup().Add([&](PopupType type) { heard.append(NameOf(type)).append("+ "); });
    PopupBase::OnClosePopup().Add([&](PopupType type) { heard.append(NameOf(type)).append("- "); });

    const Ref<PopupBase> popup = &screens.ShowPopup(PopupType::Settings);
    runtime.StepFor(0.1f);
    EXPECT_TRUE(screens.IsShowingPopup());
    screens.DestroyPopup(*popup);
    runtime.StepFor(0.1f);
    EXPECT_FALSE(screens.IsShowingPopup());
    EXPECT_EQ(heard, "Settings+ ") << "it is still to be seen";
    screens.DestroyPopup(*popup);
    runtime.StepFor(0.2f);
    EXPECT_FALSE(popup);
    EXPECT_EQ(heard, "Settings+ Settings- ");

    const Ref<PopupBase> ofOneself = &CopyOfTemplate<PopupBase>(Paths::Screens::GetPopup(PopupType::Settings), nullptr);
    runtime.StepFor(0.1f);
    screens.DestroyPopup(*ofOneself);
    runtime.StepFor(0.3f);
    EXPECT_FALSE(ofOneself) << "it needn't come from the service";
}
