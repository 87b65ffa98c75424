/*
 * Plays tweens that are configured in YAML on a small element inside a panel and checks the values
 * they start from, pass through and end at. A DynamicElementsSequence on the panel starts the
 * element, whose settings say what to animate and how the parts follow each other. Tests read the
 * result from the element's own transform, canvas group and image.
 */
#include "kit/dynamic/DynamicElement.h"

#include "KitContent.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "kit/dynamic/DynamicElementsSequence.h"

using namespace Engine;
using namespace Kit;

namespace {

struct DynamicElementTest : KitContentTest {
    // A thing in the upper right corner of a panel, which begins to play these at once.
    RectTransform& Play(const std::string& settings) {
        SceneObject& panel = Make(R"(
components:
- {class: RectTransform, size: 400}
- {class: Kit.DynamicElementsSequence, dynamicElementDelays: [{animationTween: Thing}]}
children:
- name: Thing
  components:
  - {class: RectTransform, anchorMin: 1, anchorMax: 1, anchoredPosition: [0, 10]}
  - CanvasGroup
  - Image
  - {class: Kit.DynamicElement, animationsSettings: [)" +
                                  settings + "]}");
        return *RectTransform::From(panel.Pose().Find("Thing"));
    }
};

}  // namespace

// A setting runs from its configured value to the element's own one, and inverted turns that
// round.
TEST_F(DynamicElementTest, RunsBetweenTheConfiguredValueAndTheOwn) {
    using Read = float (*)(RectTransform&);
    const Read height = [](RectTransform& thing) { return thing.AnchoredPosition().y; };
    const Read turn = [](RectTransform& thing) { return thing.Angles().z; };
    struct Case {
        const char* settings;
        Read read;
        float start, end;
    };
    // Move and LocalMove count from the panel's centre, but the height is read from the anchor,
    // which lies 200 above it in a panel of 400: -300 becomes -300 - 200 = -500. AnchoredMove uses
    // the anchor itself and stays at -300. Angles are read from 0 to 360, so a turn to -40 shows
    // as 320.
    const Case cases[] = {
        {"type: Move, vectorValue: [0, -300, 0]", height, -500, 10},
        {"type: LocalMove, vectorValue: [0, -300, 0], inverted: true", height, 10, -500},
        {"type: AnchoredMove, vectorValue: [0, -300, 0]", height, -300, 10},
        {"type: Rotate, vectorValue: [0, 0, 40], inverted: true", turn, 0, 40},
        {"type: LocalRotate, vectorValue: [0, 0, -40], inverted: true", turn, 0, 320},
        {"type: Scale, vectorValue: 3", [](RectTransform& thing) { return thing.LocalScale().x; }, 3, 1},
        {"type: Fade, floatValue: 0.2", [](RectTransform& thing) { return thing.Get<CanvasGroup>()->alpha; }, 0.2f, 1},
        {"type: Color, colorValue: red", [](RectTransform& thing) { return thing.Get<Image>()->colour.b; }, 0, 1},
    };
    for (const Case& c : cases) {
        RectTransform& thing = Play("{target: Thing, duration: 0.2, " + std::string(c.settings) + "}");
        // No frame has passed since Play, so the start value must be in place at once, or the
        // element would flash up in its final state.
        EXPECT_NEAR(c.read(thing), c.start, 0.01f) << c.settings;
        runtime.StepFor(0.3f);
        EXPECT_NEAR(c.read(thing), c.end, 0.01f) << c.settings;
    }
}

TEST_F(DynamicElementTest, JoinsAndAppendsAndStopsWhereItIs) {
    // Scale fills the first second. Append puts the fade after it, and the colour, with the
    // default join type, runs beside the fade, which makes two seconds in all.
    RectTransform& thing = Play(R"(
        {target: Thing, type: Scale, vectorValue: 0, duration: 1, ease: Linear},
        {target: Thing, type: Fade, floatValue: 0, duration: 1, ease: Linear, joinType: Append},
        {target: Thing, type: Color, colorValue: red, duration: 1, ease: Linear})");
    const CanvasGroup& group = *thing.Get<CanvasGroup>();
    auto& element = *thing.Get<DynamicElement>();
    int ends = 0;
    const Subscription counting = element.OnSequenceComplete.Subscribe([&](DynamicElement&) { ++ends; });

    runtime.StepFor(1.5f);
    // At 1.5 seconds the scale is done and the other two are halfway. Disabling the sequence must
    // freeze them there, without completing them and without raising the end event.
    thing.GetAbove<DynamicElementsSequence>()->SetEnabled(false);
    runtime.StepFor(1);
    EXPECT_EQ(thing.LocalScale().x, 1);
    EXPECT_NEAR(group.alpha, 0.5f, 0.05f);
    EXPECT_NEAR(thing.Get<Image>()->colour.b, 0.5f, 0.05f);
    EXPECT_FALSE(group.isInteractable);
    EXPECT_EQ(ends, 0);

    // The replay begins again from the start values, so it needs the full two seconds, and only
    // its end gives the touches back.
    element.StartAnimationFromStartValue();
    runtime.StepFor(2.1f);
    EXPECT_EQ(group.alpha, 1);
    EXPECT_TRUE(group.isInteractable);
    EXPECT_EQ(ends, 1);
}
