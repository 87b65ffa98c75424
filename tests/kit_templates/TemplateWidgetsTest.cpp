#include "MoodyAds.h"
#include "engine/canvas/Button.h"
#include "engine/canvas/LineLayout.h"
#include "engine/text/Label.h"
#include "framework/services/ServiceFluentDescriptor.h"
#include "framework/services/Services.h"
#include "kit/KitContent.h"
#include "kit/widgets/FactorAnimation.h"
#include "kit_templates/widgets/CoinsFlightController.h"
#include "kit_templates/widgets/CompositeRewardedVideoButton.h"
#include "kit_templates/widgets/HorizontalScroll.h"
#include "kit_templates/widgets/MoneyWidget.h"
#include "kit_templates/widgets/RewardedVideoAdvertisingButton.h"

using namespace Engine;
using namespace Kit;
using Tambrel::AdActionResultType;

namespace {

struct TemplateWidgetsTest : KitContentTest {
    using Offer = Tambrel::RewardedVideoShowingAdsState;

    TemplateWidgetsTest() { Tambrel::Services::CreateServiceSingleton<Tambrel::IAdvertisingManager>(ads); }

    template <class T>
    T& MakeButton(const std::string& fields) {
        return *Make(R"(
children:
- {name: Video, components: [Button]}
- {name: Skip, components: [Button]}
- {name: Free, components: [Button]}
- {name: On, components: [Button]}
- name: Looks
  children: [{name: Icon}, {name: Loader}, {name: Counter, components: [RectTransform, Label]}]
components:
- {rewardButton: Video, skipButton: Skip, videoImageComponent: Looks/Icon, advertisingLoaderComponent: Looks/Loader, counter: Looks/Counter, )" +
                     fields + "}")
                    .template Get<T>();
    }
    static std::string ShownBelow(const Transform& parent) {
        std::string names;
        for (const Transform* child : parent.Children()) names += child->Owner().IsActive() ? child->Name() + " " : "";
        return names;
    }
    static void Click(const char* name) { SceneObject::Find(name)->Get<Button>()->Click(); }

    std::shared_ptr<Tambrel::MoodyAds> ads = std::make_shared<Tambrel::MoodyAds>();
    std::string heard;
};

TEST_F(TemplateWidgetsTest, AnOfferShowsWhatItsScheduleSays) {
    const std::string parts =
        ", freeRewardButton: Free, rewardButtonComponent: Video, secondaryButtonComponent: Skip, "
        "freeRewardButtonComponent: Free";
    const std::string plain = "class: Kit.RewardedVideoButton" + parts;
    const std::string composite =
        "class: Kit.CompositeRewardedVideoButton, compositeSkipButton: On, compositeSkipButtonComponent: On" + parts;
    const struct {
        std::string fields;
        Offer offer;
        const char *shown, *tapped, *heard;
    } cases[] = {
        {plain, Offer::None, "Skip On Looks ", "Skip", "skipped"},
        {plain, Offer::FreeReward, "Free On Looks ", "Free", "FreeReward Success 3"},
        {plain, Offer::Rewarded, "Video Skip On Looks ", "Video", "Rewarded Success 3"},
        {composite, Offer::None, "On Looks ", "On", "skipped"},
        {composite, Offer::FreeReward, "Free Looks ", "Free", "FreeReward Success 3"},
        {composite, Offer::Rewarded, "Video Skip Looks ", "Skip", "skipped"},
    };
    ads->isReady = true;
    for (const auto& c : cases) {
        auto& button = MakeButton<RewardedVideoButton>(c.fields);
        button.OnSkipButtonClick.Add([this] { heard += "skipped"; });
        button.OnRewardedVideoButtonShow.Add([this](Offer how, AdActionResultType result, float reward) {
            heard += NameOf(how) + " " + NameOf(result) + " " + std::to_string(static_cast<int>(reward));
        });
        ads->settings = {c.offer, 3};
        button.Initialize("chest");
        for (const bool isOn : {false, true}) button.Owner().SetActive(isOn);  // as in a pooled screen
        EXPECT_EQ(ShownBelow(button.Pose()), c.shown);
        Click(c.tapped);
        EXPECT_EQ(std::exchange(heard, {}), c.heard);
        button.Owner().DestroyNow();
    }
    EXPECT_EQ(ads->videosShown, 1);
}

TEST_F(TemplateWidgetsTest, AButtonWaitsForItsVideoUntilItIsStopped) {
    auto& button = MakeButton<RewardedVideoAdvertisingButton>("class: Kit.RewardedVideoAdvertisingButton");
    button.OnRewardedVideoButtonShow.Add([this](AdActionResultType result) { heard += NameOf(result) + " "; });
    button.Initialize("gallery");
    const Transform& looks = *button.Pose().Find("Looks");
    Click("Video");
    runtime.StepFor(2.5f);
    EXPECT_EQ(looks.GetBelow<Label>()->Text(), "7");
    runtime.StepFor(8);
    EXPECT_EQ(ShownBelow(looks), "Loader ");
    ads->isReady = true;
    runtime.StepFor(1);
    EXPECT_EQ(heard, "NotAvailable Success ");
    EXPECT_EQ(ShownBelow(looks), "Icon Counter ");

    ads->isReady = false;
    Click("Video");
    button.StopRewardRequest();
    ads->isReady = true;
    runtime.StepFor(1);
    EXPECT_EQ(ads->videosShown, 1);
}

TEST_F(TemplateWidgetsTest, FlyingMoneyEndsOnceAndLeavesNothingBehind) {
    SceneObject& root = Make(R"(
components:
- RectTransform
- Label
- {class: Kit.MoneyWidget, moneyText: ., bounceRoot: Icon, currencyIcon: Icon, visualMoneyTemplate: Piece}
- {class: Kit.CoinsFlightController, targetRoot: ., coinTemplate: Piece}
children:
- {name: Icon, components: [RectTransform, Image]}
- {name: Piece, active: false, components: [RectTransform, Image]}
)");
    MoneyWidget& money = *root.Get<MoneyWidget>();
    EXPECT_EQ(money.MoneyCount(), 0) << "there is no number yet";
    money.SetValueWithBounce(1250);
    EXPECT_EQ(money.MoneyCount(), 1250);
    money.OnFlightStart.Add([this] { heard += "("; });
    money.OnFlightEnd.Add([this] { heard += ")"; });
    money.CreateVisualMoney(root.Pose(), 3);
    runtime.StepFor(0.3f);
    money.CreateVisualMoney(root.Pose(), 2);
    runtime.StepFor(0.9f);
    EXPECT_EQ(root.Pose().ChildCount(), 4u);
    runtime.StepFor(0.2f);
    money.CreateVisualMoney(root.Pose(), 0);
    runtime.StepFor(0.6f);
    EXPECT_EQ(heard, "(()()");

    root.Get<CoinsFlightController>()->ProcessCoinsAnimation(root.Pose(), [this] { heard = "arrived"; });
    EXPECT_EQ(root.Pose().ChildCount(), 7u);
    root.SetActive(false);
    EXPECT_EQ(heard, "arrived");
    runtime.Step();
    EXPECT_EQ(root.Pose().ChildCount(), 2u);
}

TEST_F(TemplateWidgetsTest, PagesTurnByTheFingerAndStayInTheirRange) {
    SceneObject& root = Make(R"(
components:
- RectTransform
- Canvas
- {class: Kit.HorizontalScroll, viewport: View, contentTemplate: Page, paginationDots: Dots, scrollSpeed: 2000}
children:
- {name: View, components: [{class: RectTransform, size: 500}, HorizontalLayout]}
- {name: Page, active: false, components: [RectTransform]}
- name: Dots
  components: [RectTransform, HorizontalLayout, {class: Kit.PaginationDots, dotTemplate: Page, activeDot: Dots/Now}]
  children: [{name: Now, components: [RectTransform, {class: LayoutElement, ignoresLayout: true}]}]
)");
    HorizontalScroll& scroll = *root.Get<HorizontalScroll>();
    const Transform &view = *root.Pose().Find("View"), &dots = *root.Pose().Find("Dots"), &now = *dots.Find("Now");
    const auto expectPage = [&](size_t page) {
        runtime.StepFor(1);
        EXPECT_NEAR(scroll.Childs()[page]->LocalPosition().x, 0, 0.01) << page;
        EXPECT_NEAR(now.LocalPosition().x, dots.Child(page).LocalPosition().x, 0.01) << page;
    };
    scroll.Initialize(0);
    scroll.SetActiveIndex(1);
    runtime.StepFor(1);
    EXPECT_EQ(view.Get<HorizontalLayout>()->padding.left, 0);
    EXPECT_EQ(ShownBelow(dots), "");

    scroll.Initialize(4);
    scroll.SetActiveIndex(7);
    expectPage(3);
    scroll.Initialize(3);
    EXPECT_FALSE(scroll.Childs()[3]->Owner().IsActive());
    for (const auto& [pixels, page] : {std::pair{80, 0}, {-80, 1}, {0, 1}, {-80, 2}, {-80, 2}, {80, 1}}) {
        scroll.OnDragBegin({.position = {400, 0}});
        scroll.OnDrag({.position = {400 + pixels, 0}});
        scroll.OnDragEnd({.position = {400 + pixels, 0}});
        expectPage(page);
    }
}

TEST_F(TemplateWidgetsTest, AFactorPlaysBackwardsAfterItsDelay) {
    FactorAnimation animation;
    animation.endValue = 10;
    animation.duration = 1;
    animation.SetDelay(0.5f);
    float value = -1;
    animation.Play([&](float now) { value = now; }, {}, [this] { heard = "over"; }, true);
    runtime.StepFor(0.75f);
    EXPECT_NEAR(value, 7.5f, 0.3f);
    runtime.StepFor(1);
    EXPECT_EQ(value, 0);
    EXPECT_EQ(heard, "over");
}

}  // namespace
