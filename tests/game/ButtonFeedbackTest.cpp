#include "engine/canvas/Button.h"
#include "engine/canvas/Image.h"
#include "engine/drawing/Picture.h"
#include "engine/loop/Runtime.h"
#include "services/assets/CopyOfTemplate.h"
#include "ui/framework/buttons/ButtonScaleBehaviour.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Tambrel;

TEST(ButtonFeedback, ABigButtonPulsesGivesWayAndRestsWhenItIsOff) {
    Runtime runtime;
    SceneObject& offer = CopyOfTemplate("Prefabs/Gui/Parts/VideoButton", nullptr);
    SceneObject& button = offer.Pose().Find("Button")->Owner();
    const auto size = [&] { return button.Pose().LocalScale().x; };
    const auto face = [&] { return button.Pose().Find("Body")->Get<Image>()->Sprite()->Name(); };
    const Transform& content = *button.Pose().Find("Content");
    const float restingHeight = content.LocalPosition().y;

    runtime.StepFor(0.5f);
    EXPECT_GT(size(), 1.04f) << "it asks to be pressed";

    for (auto* part : button.GetAll<IPointerDown>()) part->OnPointerDown({});
    runtime.StepFor(0.2f);
    EXPECT_NEAR(size(), 0.94f, 0.001f);
    EXPECT_EQ(face(), "ButtonYellowPressed");
    EXPECT_LT(content.LocalPosition().y, restingHeight);

    for (auto* part : button.GetAll<IPointerUp>()) part->OnPointerUp({});
    runtime.StepFor(0.6f);
    EXPECT_GT(size(), 1.03f) << "it pulses again";
    EXPECT_EQ(face(), "ButtonYellow");
    EXPECT_EQ(content.LocalPosition().y, restingHeight);

    // Whoever holds it still for a while, or switches its play off, gets it back as it was.
    auto& feedback = *button.Get<ButtonScaleBehaviour>();
    for (const bool pulses : {false, true, false, true}) {
        feedback.SetIdleBlocked(!pulses);
        runtime.StepFor(0.5f);
        EXPECT_EQ(size() > 1.03f, pulses) << size();
    }
    for (const bool pulses : {false, true}) {
        feedback.SetIsEnabled(pulses);
        runtime.StepFor(0.5f);
        EXPECT_EQ(size() > 1.03f, pulses) << size();
    }

    button.Get<Button>()->isInteractable = false;
    runtime.StepFor(0.3f);
    EXPECT_NEAR(size(), 1, 0.001f);
    EXPECT_EQ(face(), "ButtonOff");
}
