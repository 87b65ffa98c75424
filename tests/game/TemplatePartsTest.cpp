/*
 * Builds small scenes from text and checks the components that a template can carry: a switch for
 * an animator, a button for buying tickets, a random first animation and a collider that ignores
 * another. Each test makes its own objects, then drives them through clicks, steps of the runtime
 * or activation, and reads the result from the neighbouring components.
 */
#include "engine/animation/Animator.h"
#include "engine/canvas/Button.h"
#include "engine/physics/Collider.h"
#include "engine/text/Label.h"
#include "kit/KitContent.h"
#include "ui/framework/buttons/BuyTicketsButton.h"
#include "ui/framework/widgets/AnimationBool.h"

#include <set>

using namespace Engine;
using namespace Tambrel;

// What a designer may put on a template, though none of the game's has it now.
using TemplatePartsTest = KitContentTest;

TEST_F(TemplatePartsTest, ALampIsSwitchedOnlyWhenThatChangesSomething) {
    SceneObject& lamp = Make(R"(
components:
- {class: Animator, controller: {class: AnimatorController, parameters: {IsOn: false}, states: {Still: {}}}}
- {class: AnimationBool, triggerName: IsOn, TrueOnStart: true}
)");
    // TrueOnStart has taken effect once the runtime has made a step.
    runtime.Step();
    Animator& animator = *lamp.Get<Animator>();
    EXPECT_TRUE(animator.GetBool("IsOn"));
    animator.SetBool("IsOn", false);  // by somebody else
    // The component compares with the value it last set itself and not with the animator's. That
    // is true after the start, so the first Set(true) changes nothing; the false is passed on, and
    // only then does true get through again.
    const struct { bool wanted, isOn; } steps[] = {{true, false}, {false, false}, {true, true}};
    for (const auto& step : steps) {
        lamp.Get<AnimationBool>()->Set(step.wanted);
        EXPECT_EQ(animator.GetBool("IsOn"), step.isOn);
    }
}

TEST_F(TemplatePartsTest, ATicketsButtonHasTwoLooksAndOnePrice) {
    auto& offer = *Make(R"(
components: [RectTransform, Button, {class: BuyTicketsButton, payButton: ., counterLabels: [On, Off], activeVisual: On, inactiveVisual: Off}]
children: [{name: On, components: [RectTransform, Label]}, {name: Off, components: [RectTransform, Label]}]
)")
                       .Get<BuyTicketsButton>();
    int paid = 0;
    // Kept in a variable because the same delegate is needed again to remove it.
    const Delegate<> pay = [&] { ++paid; };
    offer.AddListener(pay);
    offer.Get<Button>()->Click();
    offer.RemoveListener(pay);
    offer.Get<Button>()->Click();
    EXPECT_EQ(paid, 1);

    offer.SetCounter("250");
    // The counter is set once, before either look is chosen, and has to read 250 after both
    // switches.
    for (const bool isActive : {true, false}) {
        offer.SetVisual(isActive);
        EXPECT_EQ(offer.Pose().Find("On")->Owner().IsActive(), isActive);
        EXPECT_EQ(offer.Pose().Find("Off")->Owner().IsActive(), !isActive);
        EXPECT_EQ(offer.GetBelow<Label>()->Text(), "250");
    }
}

TEST_F(TemplatePartsTest, DancersBeginDifferentlyAndAGhostPassesThroughOneWall) {
    SceneObject& room = Make(R"(
children:
- name: Dancer
  components:
  - {class: Animator, controller: {class: AnimatorController, parameters: {Index: 0}, states: {Still: {}}}}
  - {class: RandomAnimationOnEnable, statesCount: 3}
- {name: Ghost, components: [SphereCollider, {class: IgnoreCollisions, with: Wall}]}
- {name: Wall, components: [BoxCollider]}
- {name: Floor, components: [BoxCollider]}
)");
    const Collider& ghost = *room.Pose().Find("Ghost")->Get<Collider>();
    EXPECT_TRUE(ghost.Ignores(*room.Pose().Find("Wall")->Get<Collider>()));
    EXPECT_FALSE(ghost.Ignores(*room.Pose().Find("Floor")->Get<Collider>()));

    Animator& dancer = *room.GetBelow<Animator>();
    std::set<int> beginnings;
    for (int i = 0; i < 60; ++i) {
        // The object is active already, so it must be switched off first for the component to be
        // enabled again.
        for (const bool isThere : {false, true}) dancer.Owner().SetActive(isThere);
        beginnings.insert(dancer.GetInteger("Index"));
    }
    // If the three beginnings are equally likely, 60 rounds miss one of them less than once in a
    // billion runs.
    EXPECT_EQ(beginnings, (std::set{0, 1, 2}));
}
