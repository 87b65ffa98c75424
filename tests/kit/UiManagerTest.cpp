/*
 * Drives the popup and screen managers and the fade through a UiManager built from YAML, and
 * compares the order in which callbacks and events arrive. Start makes the managers, which create
 * items from the templates that the fixture's constructor has written. Callbacks made by Says
 * append words to one string, and Heard returns and empties it, so each check sees only what came
 * since the one before. Items that fade or animate need the runtime stepped before they finish,
 * while a plain popup is done within the call.
 */
#include "kit/UiManager.h"

#include "KitContent.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Image.h"
#include "framework/services/Services.h"
#include "kit/popups/PopupMessageSettings.h"

using namespace Engine;
using namespace Kit;

namespace {

struct UiManagerTest : KitContentTest {
    UiManagerTest() {
        // Has neither transition nor animator, so it shows and hides at once. Faded and Animated
        // build on it.
        folder.Write("Plain.yaml", R"(
components: [RectTransform, Canvas, CanvasGroup, {class: Kit.UiPopup, itemType: Plain}]
children: [{name: Sparks, active: false, components: [RectTransform, Canvas, {class: Kit.RelativeSortingOrder, order: 5}]}]
)");
        folder.Write(
            "Faded.yaml",
            "{template: Plain, components: [Kit.CrossFadeTransitions, {class: Kit.UiPopup, itemType: Faded}]}");
        // The observers hooked to the two states are what tells the popup that its showing or
        // hiding has begun and ended, so it depends on the animator getting there.
        folder.Write("Animated.yaml", R"(
template: Plain
components:
- {class: Kit.UiPopup, itemType: Animated, animator: .}
- class: Animator
  controller:
    class: AnimatorController
    parameters: {show: trigger, hide: trigger}
    transitions: [{to: Showing, when: show}, {to: Hiding, when: hide}]
    states:
      Resting: {length: 1}
      Showing: {length: 0.2, hooks: [{class: Kit.UiItemShowStateObserver}], transitions: [{to: Resting}]}
      Hiding: {length: 0.2, hooks: [{class: Kit.UiItemHideStateObserver}], transitions: [{to: Resting}]}
)");
        folder.Write("Message.yaml", R"(
components: [RectTransform, Canvas, Button, Label, {class: Kit.UiPopupMessage, itemType: Message, continueButton: ., messageLabel: .}]
)");
        for (const std::string name : {"Main", "Gallery"}) {
            folder.Write(name + ".yaml",
                         "components: [RectTransform, Canvas, CanvasGroup, Kit.CrossFadeTransitions, "
                         "{class: Kit.UiScreen, itemType: " +
                             name + "}]");
        }
    }

    // Both managers keep their items under the same two roots, Active and Used. Without pools a
    // hidden popup is destroyed instead of kept.
    UiManager& Start(bool pools = true) {
        return *Make(std::string(R"(
children: [{name: Active}, {name: Used}, {name: Fade, components: [RectTransform, Image, {class: Kit.FadeComponent, image: Fade}]}]
components:
- {class: Kit.UiManager, screenManager: ., popupManager: ., fadeComponent: Fade}
- class: Kit.UiScreenManager
  activeItemsRoot: Active
  usedItemsRoot: Used
  itemTemplates: {Main: {template: Main}, Gallery: {template: Gallery}}
- class: Kit.UiPopupManager
  sortingOrder: 1000
  sortingLayerName: Foreground
  activeItemsRoot: Active
  usedItemsRoot: Used
  itemTemplates: {Plain: {template: Plain}, Faded: {template: Faded}, Animated: {template: Animated}, Message: {template: Message}}
  poolItems: )") + (pools ? "true" : "false"))
                    .Get<UiManager>();
    }

    Delegate<> Says(const std::string& word) {
        return [this, word] { heard += word + " "; };
    }
    std::string Heard() { return std::exchange(heard, ""); }

    std::string heard;
};

}  // namespace

TEST_F(UiManagerTest, AnItemTakesItsFourStepsOnceEachTime) {
    struct Case {
        const char *name, *inShow, *afterShow, *inHide, *afterHide;
    };
    // Plain goes through all steps inside the call. Faded reports the start at once and the rest
    // when the fade ends. Animated is silent until its animator is stepped, even about the start.
    // Added callbacks come before the one passed to Show, hence "listed" before "shown".
    const Case cases[] = {
        {"Plain", "show listed again shown ", "", "hide listed hidden ", ""},
        {"Faded", "show ", "listed again shown ", "hide ", "listed hidden "},
        {"Animated", "", "show listed again shown ", "", "hide listed hidden "},
    };
    UiPopupManager& popups = Start().PopupManager();
    for (const Case& c : cases) {
        SCOPED_TRACE(c.name);
        UiPopup& popup = *popups.ItemByType(c.name);
        // The second round shows that callbacks are dropped once they have run; otherwise "listed"
        // would be heard twice.
        for (int time = 0; time < 2; ++time) {
            popup.AddShownCallback([&] {
                heard += "listed ";
                // A callback added while the list is being run still has its turn in the same run,
                // before "shown".
                popup.AddShownCallback(Says("again"));
            });
            popup.Show(Says("show"), Says("shown"));
            EXPECT_EQ(Heard(), c.inShow);
            runtime.StepFor(0.5f);
            EXPECT_EQ(Heard(), c.afterShow);
            EXPECT_TRUE(popup.Get<CanvasGroup>()->isInteractable);

            popup.AddHiddenCallback(Says("listed"));
            popup.Hide(Says("hide"), Says("hidden"));
            // Touches are refused from the moment of the call, even for Animated, whose "hide" has
            // yet to come.
            EXPECT_FALSE(popup.Get<CanvasGroup>()->isInteractable);
            EXPECT_EQ(Heard(), c.inHide);
            runtime.StepFor(0.5f);
            EXPECT_EQ(Heard(), c.afterHide);
            EXPECT_FALSE(popup.Owner().IsActive());
        }
    }
}

TEST_F(UiManagerTest, PopupsStackAndComeBackFromThePool) {
    UiManager& ui = Start();
    UiPopupManager& popups = ui.PopupManager();
    // With no popup open, neither callback is called. Screens differ: there both are.
    ui.Hide("Plain", Says("hide"), Says("hidden"));
    EXPECT_EQ(Heard(), "") << "there is none";

    EXPECT_EQ(popups.Show("Animated")->SortingOrder(), 1000);
    EXPECT_EQ(popups.ActiveItem()->SortingLayerName(), popups.SortingLayerName());
    EXPECT_EQ(popups.ActiveItem()->UiCamera(), popups.UiCamera());
    EXPECT_TRUE(popups.ItemTemplates().Contains("Message"));
    UiPopup* second = popups.Show("Faded");
    UiPopup* top = popups.Show("Plain");
    // Each place in the stack is worth 100, counted from the manager's 1000: 1000, 1100, 1200.
    // Sparks adds its own 5 to its popup's order, 1205, though it is inactive.
    EXPECT_EQ(second->SortingOrder(), 1100);
    const Canvas& sparks = *top->Pose().Find("Sparks")->Get<Canvas>();
    EXPECT_EQ(sparks.sortingOrder, 1205);
    EXPECT_EQ(sparks.sortingLayer, 1);
    EXPECT_EQ(popups.Show("Faded"), nullptr) << "it is open";

    ui.Hide("Animated");
    EXPECT_EQ(popups.ActiveItem(), second) << "the top one goes, whatever the name";
    EXPECT_EQ(top->Pose().Parent(), popups.UsedItemsRoot());
    // The pool returns the very same object, and its order is worked out anew from its place in
    // the stack.
    EXPECT_EQ(popups.Show("Plain"), top);
    EXPECT_EQ(top->Pose().Parent(), popups.ActiveItemsRoot());
    EXPECT_EQ(top->SortingOrder(), 1200);
}

TEST_F(UiManagerTest, ASecondHideIsIgnoredAndAnUnpooledPopupGoesWhenItIsHidden) {
    UiPopupManager& popups = Start(false).PopupManager();
    // Held by Ref, since the upper popup is destroyed during the test and its reference must then
    // read as empty.
    const Ref<UiPopup> below = popups.Show("Plain"), popup = popups.Show("Animated");
    runtime.StepFor(0.5f);
    popups.HideCurrent(Says("hide"), Says("hidden"));
    // The popup is already on its way out. This call must neither report its own callbacks nor
    // take the popup below instead.
    popups.HideCurrent(Says("second"), Says("second"));
    runtime.StepFor(0.5f);
    EXPECT_EQ(Heard(), "hide hidden ");
    EXPECT_FALSE(popup);
    EXPECT_EQ(popups.ActiveItem(), below.Get());
}

TEST_F(UiManagerTest, APopupThatIsWantedAgainOnItsWayOutStays) {
    UiPopupManager& popups = Start().PopupManager();
    for (const char* name : {"Faded", "Animated"}) {
        SCOPED_TRACE(name);
        UiPopup* popup = popups.Show(name);
        popups.HideCurrent(Says("hide"), Says("hidden"));  // before it has even shown
        runtime.StepFor(0.1f);
        EXPECT_FALSE(popup->Get<CanvasGroup>()->isInteractable);
        EXPECT_EQ(popups.Show(name), popup);
        runtime.StepFor(1);
        // The hide that was cut short still reports both its steps, once each, so whoever waits
        // for it isn't left hanging. The popup itself ends up open, fully opaque and usable.
        EXPECT_EQ(Heard(), "hide hidden ");
        EXPECT_TRUE(popup->Owner().IsActive());
        EXPECT_TRUE(popup->Get<CanvasGroup>()->isInteractable);
        EXPECT_EQ(popup->Get<CanvasGroup>()->alpha, 1);

        popups.HideCurrent();
        runtime.StepFor(0.1f);
        popups.Show(name);
        // Now the last wish is to hide, so the show in between must not bring the popup back.
        popups.HideCurrent();
        runtime.StepFor(1);
        EXPECT_FALSE(popups.IsAnyItemsShown());
    }
}

TEST_F(UiManagerTest, APopupThatCannotOpenLeavesTheStackAsItWas) {
    UiPopupManager& popups = Start().PopupManager();
    UiPopup* below = popups.Show("Plain");
    const LogCapture log;
    EXPECT_EQ(popups.Show("Lost"), nullptr);
    EXPECT_TRUE(log.Contains("Popup prefab: Lost doesn't set!"));
    // This popup can't do without settings of its own type: none at all and the wrong type fail
    // with different exceptions.
    EXPECT_THROW(popups.Show("Message"), ArgumentMissing);
    EXPECT_THROW(popups.Show("Message", std::make_shared<IScreenSettings>()), InvalidCast);
    EXPECT_EQ(popups.ActiveItem(), below);
    // The instance made for the failed attempts stays among the used items, inactive, and the
    // popup below remains the current one.
    EXPECT_FALSE(popups.UsedItems().At("Message")->Owner().IsActive());
    EXPECT_NE(popups.Show("Message", std::make_shared<PopupMessageSettings>()), nullptr);
}

TEST_F(UiManagerTest, OneScreenShowsAtATime) {
    using Tambrel::EventDispatcher;
    using Showing = UiBaseItemShowStarted<UiScreen::Definition>;
    using Hiding = UiBaseItemHideStarted<UiScreen::Definition>;
    const Subscription shows =
        EventDispatcher::Subscribe<Showing>([&](const Showing& e) { heard += "+" + e.Definition.screenType + " "; });
    const Subscription hides =
        EventDispatcher::Subscribe<Hiding>([&](const Hiding& e) { heard += "-" + e.Definition.screenType + " "; });
    UiManager& ui = Start();
    UiScreenManager& screens = ui.ScreenManager();
    // No screen is open, yet both callbacks run, so a caller that goes on from them isn't stuck.
    ui.Hide(UiScreenType::Main, Says("hide"), Says("hidden"));
    ui.Show(UiScreenType::Main);
    UiScreen* first = screens.GetActiveScreen();
    // A plain Show is refused while another screen is active, and raises no event.
    // HideCurrentAndShow is the way to change screens.
    EXPECT_EQ(screens.Show(UiScreenType::Gallery), nullptr);
    UiScreen* second = screens.HideCurrentAndShow(UiScreenType::Gallery);
    // Asking for the screen that is already open hides and shows the same instance, which gives
    // the last "-Gallery +Gallery".
    EXPECT_EQ(screens.HideCurrentAndShow(UiScreenType::Gallery), second);
    // The events mark the start of a show or hide, so all have arrived before the runtime is
    // stepped.
    EXPECT_EQ(Heard(), "hide hidden +Main -Main +Gallery -Gallery +Gallery ");
    runtime.StepFor(1);
    EXPECT_FALSE(first->Owner().IsActive());
    EXPECT_TRUE(second->Owner().IsActive());
}

TEST_F(UiManagerTest, TheFadeCoversAndUncovers) {
    UiManager& ui = Start();
    const Image& cover = *ui.GetBelow<Image>();
    ui.FadeIn(Says("first"));
    ui.FadeInOut(Says("in"), Says("out"));
    // Starting a fade finishes the one under way and calls its callback first, so "first" comes
    // without a step.
    EXPECT_EQ(Heard(), "first ");
    runtime.StepFor(0.1f);
    EXPECT_TRUE(cover.catchesTouches);
    runtime.StepFor(1);
    EXPECT_EQ(Heard(), "in out ");
    // Once uncovered, the image must let touches through again, or it would block the whole screen
    // unseen.
    EXPECT_FALSE(cover.catchesTouches);
    EXPECT_EQ(cover.colour.a, 0);

    ui.FadeInOut(Says("in"), Says("out"));
    ui.FadeIn(Says("covered"));
    EXPECT_EQ(Heard(), "in out ") << "both halves end before the new fade begins";
    runtime.StepFor(1);
    EXPECT_EQ(Heard(), "covered ");
    // FadeIn alone leaves the cover closed, unlike FadeInOut.
    EXPECT_EQ(cover.colour.a, 1);
}

TEST_F(UiManagerTest, WithoutAdsEveryRequestIsRefusedAndTheInstanceEndsWithItsObject) {
    UiManager& ui = Start();
    ui.Initialize(nullptr);
    // Even without ads the service is there and answers within the call, so its users need no case
    // for a missing one.
    Tambrel::Services::GetRequiredService<IUiAdsController>().TryShowResultRewardVideo(
        [&](Tambrel::AdActionResultType result) { heard = NameOf(result); });
    EXPECT_EQ(heard, "NotAvailable");
    EXPECT_EQ(UiManager::Instance(), &ui);
    ui.Owner().DestroyNow();
    // The instance is shared by the whole program and must not go on pointing to a destroyed
    // object.
    EXPECT_EQ(UiManager::Instance(), nullptr);
}
