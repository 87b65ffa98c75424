/*
 * Exercises small widgets one at a time: a progress bar, a looping factor animation, a listener
 * for animation events, components that act by themselves, and a popup with two buttons. Most are
 * built from YAML, which also links them to their child objects by name. The tests then drive them
 * directly or step the runtime, and look at the visible outcome.
 */
#include "KitContent.h"
#include "engine/animation/Animator.h"
#include "engine/canvas/Button.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "engine/drawing/Camera.h"
#include "engine/text/Label.h"
#include "engine/tweens/Tweens.h"
#include "kit/rateus/RateUsLightPopupBase.h"
#include "kit/widgets/AnimationEventsListener.h"
#include "kit/widgets/FactorAnimation.h"
#include "kit/widgets/ProgressBar.h"

using namespace Engine;
using namespace Kit;

using KitWidgetsTest = KitContentTest;

namespace {

// Notes which handler each button reaches. Describing the base lets the YAML set the button fields
// that are inherited.
struct TwoButtons final : RateUsLightPopupBase {
    static void Describe(Describer<TwoButtons>& type) { type.Base<RateUsLightPopupBase>(); }
    void RateButton_OnClick() override { heard += "rate "; }
    void CloseButton_OnClick() override { heard += "close "; }

    std::string heard;
};
ENGINE_REGISTER(TwoButtons);

}  // namespace

TEST_F(KitWidgetsTest, AProgressBarFillsBetweenItsAnchors) {
    auto& bar = *Make(R"(
components:
- {class: Kit.ProgressBar, fillTransform: Fill, fillImage: Fill, progressValueLabel: Text, minAnchor: 0.1, maxAnchor: 0.9, maxProgressValue: 250}
children: [{name: Fill, components: [RectTransform, Image]}, {name: Text, components: [RectTransform, Label]}]
)")
                     .Get<ProgressBar>();
    struct Case {
        float progress, edge;
        const char* text;
    };
    // Progress is held between 0 and 1, so -2 and 7 land on the anchors 0.1 and 0.9. In between,
    // the edge is 0.1 + 0.8 x progress: 0.999 gives 0.8992. Its number, 249.75, is cut to 249 and
    // not rounded, so the bar doesn't claim to be full too early. At zero the image is switched
    // off.
    const Case cases[] = {{0.5f, 0.5f, "125"}, {-2, 0.1f, "0"}, {7, 0.9f, "250"}, {0.999f, 0.8992f, "249"}};
    for (const Case& c : cases) {
        bar.SetProgress(c.progress);
        const Image& fill = *bar.GetBelow<Image>();
        EXPECT_NEAR(RectTransform::Of(fill).AnchorMax().x, c.edge, 1e-4f) << c.progress;
        EXPECT_EQ(fill.Enabled(), c.progress > 0) << c.progress;
        EXPECT_EQ(bar.GetBelow<Label>()->Text(), c.text) << c.progress;
    }
    bar.SetMinProgressValue(50);
    bar.SetMaxProgressValue(150);
    bar.SetProgress(0.25f);
    // The label runs from the minimum to the maximum: 50 + 0.25 x 100 = 75.
    EXPECT_EQ(bar.GetBelow<Label>()->Text(), "75") << bar.MinProgressValue();
    auto& fraction = *Make(
                          "components: [RectTransform, Label, {class: Kit.ProgressBar, fillTransform: ., "
                          "progressValueLabel: ., maxProgressValue: 3, isWholeProgressValue: false}]")
                          .Get<ProgressBar>();
    fraction.SetProgress(0.3f);
    EXPECT_EQ(fraction.Get<Label>()->Text(), "0.9") << "not 0.90000004";
    // A bar that was given no maximum refuses to name one.
    EXPECT_THROW(SceneObject::Create("Bare").Add<ProgressBar>().MaxProgressValue(), InvalidOperation);
}

TEST_F(KitWidgetsTest, AFactorGoesRoundAsItsTemplateSays) {
    FactorAnimation original;
    original.duration = 1;
    original.delay = 0.5f;
    original.beginValue = 10;
    original.endValue = 20;
    // After 1.75 seconds, less a delay of 0.5, the animation is a quarter into its second round.
    // Restart begins again at 10 and shows 12.5, Yoyo comes back from 20 to 17.5, and Incremental
    // goes on from 20 to 22.5. The delay counts only before the first round.
    const std::pair<LoopType, float> cases[] = {
        {LoopType::Restart, 12.5f}, {LoopType::Yoyo, 17.5f}, {LoopType::Incremental, 22.5f}};
    for (const auto& [loopType, expected] : cases) {
        FactorAnimation animation;
        animation.SetupData(original);
        // Set after SetupData, which takes over the template's values.
        animation.loop = true;
        animation.loopType = loopType;
        EXPECT_EQ(animation.Time(), 1.5f);
        SceneObject& lamp = SceneObject::Create("Lamp");
        float shown = 0;
        animation.Play([&](float value) { shown = value; }, lamp);
        runtime.StepFor(1.75f, 0.25f);
        EXPECT_NEAR(shown, expected, 0.01f) << NameOf(loopType);
        // The loop would go on without end and write to shown, which is gone after this round.
        Tweens::Kill(lamp);
    }
}

TEST_F(KitWidgetsTest, AListenerHearsOneAnimationEvent) {
    auto& events = SceneObject::Create("Chest").Add<AnimationEventsListener>();
    int heard = 0;
    const Delegate<> listener = [&] { ++heard; };
    events.AddListener(listener);
    events.AddListener(listener);
    events.AnimationEvent();
    events.AnimationEvent();
    // The same delegate added twice is held once, and the first event uses it up.
    EXPECT_EQ(heard, 1);
}

TEST_F(KitWidgetsTest, SomeActOnceWhenTheirObjectIsThere) {
    // Nothing here is called by hand: the trigger must move the animator from Shut to Open, and
    // the camera must be told to make its depth picture.
    SceneObject& gate = Make(R"(
components:
- class: Animator
  controller: {class: AnimatorController, parameters: {Go: trigger}, states: {Shut: {transitions: [{to: Open, when: Go}]}, Open: {}}}
- {class: Kit.AnimationTrigger, animator: ., triggerName: Go}
- Camera
- Kit.CamDepth
)");
    runtime.StepFor(0.1f);
    EXPECT_EQ(gate.Get<Animator>()->StateName(), "Open");
    EXPECT_TRUE(gate.Get<Camera>()->makesDepthPicture);
}

TEST_F(KitWidgetsTest, AQuestionHearsItsButtonsWhileItIsOpen) {
    auto& popup = *Make(R"(
components: [RectTransform, Canvas, {class: TwoButtons, closeButton: Close, rateButton: Rate}]
children: [{name: Close, components: [RectTransform, Button]}, {name: Rate, components: [RectTransform, Button]}]
)")
                       .Get<TwoButtons>();
    // The buttons are raised while the popup is closed too, which must add nothing. Opening it
    // again must not subscribe twice, or the last round would be heard double.
    for (const bool isOpen : {true, false, true}) {
        popup.Owner().SetActive(isOpen);
        for (const char* name : {"Rate", "Close"}) popup.Pose().Find(name)->Get<Button>()->Clicked.Raise();
    }
    EXPECT_EQ(popup.heard, "rate close rate close ");
}
