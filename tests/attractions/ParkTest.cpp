#include "attractions/park/CameraScroll.h"
#include "attractions/park/InitialRoots.h"
#include "attractions/park/StepSequence.h"
#include "engine/describe/Class.h"
#include "engine/loop/Runtime.h"
#include "engine/scene/SceneObject.h"

#include <gtest/gtest.h>

using namespace Engine;

TEST(Park, AShowRunsOnceAndStopsWhereItIsDisposed) {
    Runtime runtime;
    std::string diary;
    Kit::StepSequence show;
    for (const char* word : {"a", "b", "c"}) {
        show.AddStep([&diary, word] { diary += word; });
        show.AddStep([&diary] { diary += "."; });
        show.AddStep<Kit::WaitForTimeSequenceStep>(1.0f);
    }
    show.Run();
    EXPECT_EQ(diary, "a.");
    EXPECT_THROW(show.Run(), InvalidOperation);
    EXPECT_THROW(show.AddStep([] {}), InvalidOperation);

    runtime.StepFor(1.5f);
    show.Dispose();
    runtime.StepFor(3);
    EXPECT_EQ(diary, "a.b.");
}

TEST(Park, ADragGlidesOnAndComesToRest) {
    Kit::DragWithInertia drag(0.5f, 0.1f);
    EXPECT_EQ(drag.Step(true, {0.25f, 0}, 1).x, 0) << "the finger comes down";
    EXPECT_EQ(drag.Step(true, {0.75f, 0}, 1).x, 0.5f);
    EXPECT_EQ(drag.Step(false, {0, 0}, 1).x, 0) << "and is lifted";
    for (const float glide : {0.25f, 0.125f, 0.0f}) EXPECT_EQ(drag.Step(false, {0, 0}, 1).x, glide);

    for (const float x : {0.0f, 1.0f, 1.0f}) drag.Step(true, {x, 0}, 1);
    drag.Step(false, {1, 0}, 1);
    EXPECT_EQ(drag.Step(false, {1, 0}, 1).x, 0) << "a finger that has rested throws nothing";
}

TEST(Park, SceneryDropsInTurnAndRestsWhenCutShort) {
    Runtime runtime;
    SceneObject& location = SceneObject::Create("Location");
    Transform& root = SceneObject::Create("Trees_INITIAL", &location.Pose()).Pose();
    SceneObject &first = SceneObject::Create("First", &root), &off = SceneObject::Create("Off", &root),
                &offLater = SceneObject::Create("OffLater", &root), &second = SceneObject::Create("Second", &root);
    off.SetActive(false);
    second.Pose().SetLocalPosition({0, 1, 0});
    Kit::InitialRoots scenery;
    scenery.Collect(location);
    offLater.SetActive(false);
    scenery.SetActive(false);

    bool hasLanded = false;
    EXPECT_NEAR(scenery.DropIn().AppendCallback([&] { hasLanded = true; }).Duration(), 0.6f, 1e-4f);
    runtime.StepFor(0.05f);
    EXPECT_TRUE(first.IsActive() && !off.IsActive() && !offLater.IsActive());
    EXPECT_LT(first.Pose().LocalPosition().y, 20);
    EXPECT_EQ(second.Pose().LocalPosition().y, 21);

    scenery.Rest();
    runtime.StepFor(1);
    EXPECT_EQ(second.Pose().LocalPosition().y, 1);
    EXPECT_FALSE(hasLanded);
}
