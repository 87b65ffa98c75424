/*
 * Drives tweens by hand: a test builds them with Tweens, lets time pass through the fixture's
 * Runtime, and compares the object's pose or a string that callbacks have written. Building a
 * tween moves nothing; changes come from runtime steps, from GoTo, or from a Kill that completes.
 * The expected numbers therefore follow from the sum of the steps, the ease and the place where a
 * tween found its target when it began. The order of the words in the string shows the order in
 * which callbacks ran.
 */
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Toggle.h"
#include "engine/core/Log.h"
#include "engine/drawing/Material.h"
#include "engine/loop/Runtime.h"
#include "engine/loop/Time.h"
#include "engine/maths/Numbers.h"
#include "engine/maths/Rotation.h"
#include "engine/scene/Origin.h"
#include "engine/scene/SceneObject.h"
#include "engine/tweens/Tweens.h"

#include <gtest/gtest.h>

namespace Engine {
namespace {

// The order of the members matters: the runtime has to exist before the toy is created, and pose
// is taken from toy. Both are references, so the fixture doesn't own the object and a test may
// destroy it.
struct TweenTest : testing::Test {
    Runtime runtime;
    SceneObject& toy = SceneObject::Create("Toy");
    Transform& pose = toy.Pose();
    std::string story;

    // Makes a callback that adds its word and a space to the story, so expected stories end with a
    // space. The word is copied into the callback, but the story is reached through this, so the
    // callback mustn't outlive the fixture.
    std::function<void()> Tell(std::string what) {
        return [this, what] { story += what + " "; };
    }
};

TEST_F(TweenTest, EasesStartAndEndExactly) {
    for (const Ease ease : ValuesOf<Ease>()) {
        // The ends are compared exactly, because a finished tween has to stand on its target and
        // not just near it. The two checks close to the ends catch an ease that jumps there.
        EXPECT_EQ(EaseAt(ease, 0), 0) << NameOf(ease);
        EXPECT_EQ(EaseAt(ease, 1), 1) << NameOf(ease);
        EXPECT_NEAR(EaseAt(ease, 0.0001f), 0, 0.02f) << NameOf(ease);
        EXPECT_NEAR(EaseAt(ease, 0.9999f), 1, 0.02f) << NameOf(ease);
    }
    // OutQuad at a half is 1 - 0.5 * 0.5 = 0.75, and InOutCubic in its first half is 4 * t^3, so 4
    // * 0.015625 = 0.0625.
    EXPECT_FLOAT_EQ(EaseAt(Ease::OutQuad, 0.5f), 0.75f);
    EXPECT_FLOAT_EQ(EaseAt(Ease::InOutCubic, 0.25f), 0.0625f);
    // A curve of one's own needn't run from 0 to 1: this one falls from 1 to 0, so a quarter of
    // the way it stands at 0.75.
    EXPECT_FLOAT_EQ(EaseChoice(Curve::Linear(0, 1, 1, 0)).At(0.25f), 0.75f);
}

TEST_F(TweenTest, MovesFromWhereTheLastCallbackPutIt) {
    // The scale tween takes its start when its turn comes, after the callback has set 0.2, and not
    // when it is built. Half of a linear second later it is at 0.2 + 0.8 * 0.5 = 0.6.
    Tweens::Sequence()
        .AppendCallback([&] { pose.SetLocalScale(Vector3(0.2f)); })
        .Append(Tweens::For(toy).ScaleTo(1.0f, 1).Eased(Ease::Linear));
    runtime.Step(0.25f), runtime.Step(0.25f);
    EXPECT_NEAR(pose.LocalScale().x, 0.6f, 1e-5f);
}

TEST_F(TweenTest, GoesOnWithoutAnObjectThatATemplateLeftOutAndNamesTheField) {
    const LogCapture log;
    // Ties the toy to a template's path, which is how the message can name the file beside the
    // field.
    Origin::Add(toy, "Prefabs/Toy.yaml");
    toy.Add<Toggle>();
    // The first callback uses onSign, which nobody has set. That must end only this callback: the
    // error is logged and the sequence goes on to the next one. Neither takes any time, so a
    // single step reaches both.
    Tweens::Sequence()
        .AppendCallback([this] { toy.Get<Toggle>()->onSign->SetActive(true); })
        .AppendCallback(Tell("on"));
    runtime.Step();
    EXPECT_EQ(story, "on ");
    EXPECT_TRUE(log.Contains("Prefabs/Toy.yaml, Toggle.onSign: No object was given."));
}

TEST_F(TweenTest, JoinedTweensStartWithTheOneBeforeAsDelayed) {
    float values[3] = {};
    bool isOver = false;
    // The sequence is a handle, so tweens can still be joined after Then was set, as long as it
    // hasn't begun to run.
    const Sequence sequence = Tweens::Sequence().Then([&] { isOver = true; });
    for (float& value : values) {
        sequence.Join(Tweens::Value(0.0f, 1.0f, 0.3f, [&](float now) { value = now; }).Delayed(0.1f));
    }
    // The delays add up, because each tween joins the one before at the point where that one
    // starts after its delay. The starts are at 0.1, 0.2 and 0.3 seconds, and the last tween ends
    // at 0.3 + 0.3 = 0.6.
    EXPECT_FLOAT_EQ(sequence.Duration(), 0.6f);

    // One digit for each value, 1 once it has left zero. In the middle of the second tenth, at
    // 0.15 seconds, only the first has begun: "100".
    const std::string started[] = {"000", "100", "110", "111", "111", "111"};
    for (int tenths = 0; tenths < 6; ++tenths) {
        runtime.Step(0.05f);  // in the middle of each tenth of a second
        std::string now;
        for (const float value : values) now += value > 0 ? '1' : '0';
        EXPECT_EQ(now, started[tenths]) << tenths;
        EXPECT_FALSE(isOver) << tenths;
        runtime.Step(0.05f);
    }
    EXPECT_TRUE(isOver);
}

TEST_F(TweenTest, YoyoComesBackAndEndsOnce) {
    // Starts outside the range from 0 to 10, so a tween that never sets it can't pass for one at
    // its start.
    float value = -1;
    Tweens::Value(0.0f, 10.0f, 1, [&](float now) { value = now; })
        .Eased(Ease::Linear)
        .Looped(2, TweenLoops::Yoyo)
        .OnLoop(Tell("loop"))
        .Then(Tell("end"));
    // Two loops of a second, seen at every half second: up to 5 and 10, then back through 5 to 0.
    for (const float expected : {5.0f, 10.0f, 5.0f, 0.0f}) {
        runtime.StepFor(0.5f, 0.02f);
        EXPECT_NEAR(value, expected, 1e-3f);
    }
    runtime.StepFor(1);
    // OnLoop is told at the end of the last loop too, and before Then. The extra second shows that
    // nothing is told twice.
    EXPECT_EQ(story, "loop loop end ");
}

TEST_F(TweenTest, KillingWithCompletionDoesWhatWasLeft) {
    Tweens::Sequence()
        .Tagged(this)
        .Append(Tweens::For(toy).MoveTo({4, 0, 0}, 1).Then(Tell("moved")))
        .AppendCallback(Tell("first"))
        .AppendInterval(1)
        .AppendCallback(Tell("second"))
        .Then(Tell("end"));
    runtime.StepFor(0.2f);
    EXPECT_TRUE(Tweens::IsTweening(this));
    // Only a fifth of the move has passed. Completing puts the toy at its target and then makes up
    // for the outstanding callbacks in their order, the element's own Then first, without waiting
    // for the interval.
    Tweens::Kill(this, true);
    EXPECT_EQ(pose.Position(), Vector3(4, 0, 0));
    EXPECT_EQ(story, "moved first second end ");
    EXPECT_FALSE(Tweens::IsTweening(this));
    // Longer than the two seconds the whole sequence would have taken, so a sequence that was
    // still running would tell its words again.
    runtime.StepFor(3);
    EXPECT_EQ(story, "moved first second end ");
}

// The whole sequence lasts 0.1 + 2 * 0.04 = 0.18 seconds and has to fit into one step of 0.3.
// Callbacks must still find the toy where it stood at their own time, not at the end of the step.
TEST_F(TweenTest, OneLongFrameRunsThroughEverythingInOrder) {
    std::vector<float> seen;
    const auto see = [&] { seen.push_back(pose.Position().x); };
    Tweens::Sequence()
        .Append(Tweens::For(toy).MoveTo({1, 0, 0}, 0.1f))
        .AppendCallback(see)
        .Append(Tweens::Sequence()
                    .Looped(2)
                    .Append(Tweens::For(toy).MoveTo({2, 0, 0}, 0.02f))
                    .AppendCallback(see)
                    .Append(Tweens::For(toy).MoveTo({3, 0, 0}, 0.02f))
                    .Then(see))
        .InsertCallback(0.05f, Tell("early"))
        .Then(Tell("end"));
    runtime.Step(0.3f);
    // 1 after the first move, 2 in both loops of the inner sequence, and 3 from its Then, which
    // comes once after the last loop and not after each.
    EXPECT_EQ(seen, (std::vector<float>{1, 2, 2, 3}));
    // "early" lies at 0.05, within the first move, although it was inserted last. The exchange
    // empties the story for the second half of the test.
    EXPECT_EQ(std::exchange(story, {}), "early end ");

    // Names a callback after its time: to_string gives "0.100000", and the first three characters
    // leave "0.1".
    const auto tellAt = [&](float first, float second) {
        return Tweens::Sequence()
            .InsertCallback(first, Tell(std::to_string(first).substr(0, 3)))
            .InsertCallback(second, Tell(std::to_string(second).substr(0, 3)));
    };
    // Both sequences run at the same time, so completing them has to mix their callbacks by time.
    // One sequence after the other would tell 0.1 0.3 0.2 0.4.
    Tweens::Sequence().Join(tellAt(0.1f, 0.3f)).Join(tellAt(0.2f, 0.4f)).Tagged(this);
    Tweens::Kill(this, true);
    EXPECT_EQ(story, "0.1 0.2 0.3 0.4 ") << "side by side";
}

TEST_F(TweenTest, FirstMovesInTheNextStepOfItsPhase) {
    Tween inner;
    // Makes a tween in the middle of a step. It has to wait for the next step before it moves,
    // which leaves its maker time to change it.
    Tweens::DelayedCall(0, [&] { inner = Tweens::For(toy).MoveTo(Axis::X, 1, 0.1f); });
    const Tween late = Tweens::For(toy).MoveTo(Axis::Y, 1, 0).Late();
    runtime.Step(0.1f);
    EXPECT_FALSE(late.IsAlive());
    EXPECT_EQ(pose.Position(), Vector3(0, 1, 0));  // the one made in a callback waits
    EXPECT_NO_THROW(inner.Delayed(0.1f));          // and can still be changed
    // This step is used up by the delay of 0.1 that was just added, so x is still 0. The next one
    // moves it, and from then on Delayed is refused.
    runtime.Step(0.1f);
    EXPECT_EQ(pose.Position().x, 0);
    runtime.Step(0.05f);
    EXPECT_GT(pose.Position().x, 0);
    EXPECT_THROW(inner.Delayed(1), InvalidOperation);
}

TEST_F(TweenTest, TagsFindTopLevelTweensOnly) {
    // Only its address matters: it serves as an id, and the list stays empty.
    const std::vector<int> list;
    Tweens::For(toy).MoveTo({1, 0, 0}, 1).Tagged(&list);
    // This tween is an element of the sequence, so its target can't be found by itself, only the
    // sequence by its own tag. The toy and its pose count as different targets.
    Tweens::Sequence().Tagged(this).Append(Tweens::For(pose).ScaleTo(2, 1));
    struct Case {
        const char* name;
        TweenTag tag;
        bool isFound;
    };
    // A tween can be found by its target or by the id it was tagged with. The last two rows check
    // that an empty tag matches nothing, instead of matching tweens without one.
    const Case cases[] = {
        {"target", toy, true},
        {"target by handle", Ref(&toy), true},
        {"id", &list, true},
        {"other list", &story, false},
        {"sequence", this, true},
        {"element's target", pose, false},
        {"nothing", TweenTag(), false},
        {"no object", Ref<SceneObject>(), false},
    };
    for (const Case& c : cases) EXPECT_EQ(Tweens::IsTweening(c.tag), c.isFound) << c.name;

    // Ends the tween by its id, after which it can't be found by its target either.
    Tweens::Kill(&list);
    EXPECT_FALSE(Tweens::IsTweening(toy));
}

TEST_F(TweenTest, EndsWithWhatItMovesAndWithItsOwner) {
    SceneObject& other = SceneObject::Create("Other");
    // Any Object can be an owner: a tween tagged with it ends when the owner goes, even though the
    // object it moves lives on.
    struct Plan : Object {};
    auto plan = std::make_unique<Plan>();
    const Tween single = Tweens::For(toy).MoveTo({1, 0, 0}, 1).Then(Tell("single"));
    const Tween owned = Tweens::For(other).MoveTo({1, 0, 0}, 1).Tagged(plan.get()).Then(Tell("owned"));
    Tweens::Sequence()
        .Append(Tweens::For(toy).MoveTo({1, 0, 0}, 0.5f).Then(Tell("element")))
        .AppendCallback(Tell("after"));
    runtime.Step(0.1f);
    // Ends the single tween and the sequence's element without their Then. The sequence itself
    // moves nothing, so it keeps its timing and reaches "after" at 0.5 seconds.
    toy.DestroyNow();
    plan.reset();
    runtime.Step(0.1f);
    EXPECT_FALSE(single.IsAlive());
    EXPECT_FALSE(owned.IsAlive());
    EXPECT_EQ(story, "");  // the sequence lets its time pass
    runtime.StepFor(1);
    EXPECT_EQ(story, "after ");

    Ref<SceneObject> gone = &other;
    other.DestroyNow();
    // A tween for an object that is already gone can still be built and chained without an error.
    // It then ends without calling its Then.
    EXPECT_TRUE(Tweens::For(gone).ScaleTo(1, 1).Then(Tell("gone")).IsAlive());
    runtime.StepFor(2);
    EXPECT_EQ(story, "after ");
}

TEST_F(TweenTest, CallbacksMayEndWhatCallsThem) {
    // Runs inside a callback of the very sequence that it kills. The kill has to finish the rest,
    // "outstanding" and "end", before it returns, and must leave alone the new sequence with the
    // same tag.
    const auto restart = [&] {
        Tweens::Kill(this, true);
        Tweens::Sequence().Tagged(this).AppendInterval(10);
    };
    Tweens::Sequence().Tagged(this).AppendCallback(restart).AppendCallback(Tell("outstanding")).Then(Tell("end"));
    // The target disappears during the tween's own step, so the tween has to end there and its
    // Then is not called.
    Tweens::For(toy).MoveTo({1, 0, 0}, 1).OnStep([&] { toy.DestroyNow(); }).Then(Tell("never"));
    // An exception in a callback becomes one logged error and doesn't stop the other tweens. The
    // Then of this call isn't reached, as its word is missing from the story.
    Tweens::DelayedCall(0, [] { throw InvalidOperation("broken"); }).Then(Tell("goes on"));
    LogCapture log;
    runtime.Step(0.1f);
    EXPECT_EQ(story, "outstanding end ");
    // This is the new sequence from restart, which waits for 10 seconds and so is still there
    // after the two that follow.
    EXPECT_TRUE(Tweens::IsTweening(this));
    EXPECT_EQ(log.Count(LogLevel::Error), 1);
    runtime.StepFor(2);
    EXPECT_EQ(story, "outstanding end ");
}

TEST_F(TweenTest, ASequenceIsNeverPartOfItself) {
    const Sequence inner = Tweens::Sequence(), outer = Tweens::Sequence().Append(inner);
    // The inner sequence is already an element of the outer one, so this would close a circle in
    // which neither could have a duration.
    EXPECT_THROW(inner.Append(outer), InvalidOperation);
    EXPECT_THROW(outer.Join(outer), InvalidOperation);
}

TEST_F(TweenTest, Rotations) {
    struct Case {
        const char* name;
        Vector3 start;
        // A function and not a finished tween, so that each is built only after the pose has been
        // set to its start.
        std::function<Tween()> tween;
        Vector3 half, end;
    };
    const auto turn = Tweens::For(pose);
    // With y at 90 the toy's own forward axis lies along the world's right. A turn by 90 about the
    // world's right therefore shows up as z: 45 halfway and 90 at the end.
    const Case cases[] = {
        {"the short way",
         {0, 350, 0},
         [&] {
             // From 350 to 10 it is 20 degrees by way of 0, but 340 the other way, so halfway it
             // has to stand at 0.
             return turn.RotateTo({0, 10, 0}, 1);
         },
         {0, 0, 0},
         {0, 10, 0}},
        {"beyond 360",
         {0, 0, 0},
         [&] {
             return turn.LocalSpinTo({0, 0, 720}, 1);
         },
         {0, 0, 0},
         {0, 0, 0}},
        {"one and a half turns",
         {0, 0, 0},
         [&] {
             // A spin keeps its full angle instead of taking the short way: half of 540 is 270,
             // and the end is 540 - 360 = 180.
             return turn.LocalSpinTo({0, 0, 540}, 1);
         },
         {0, 0, 270},
         {0, 0, 180}},
        {"own axis", {0, 90, 0}, [&] { return turn.RotateBy(Direction::Forward, 360, 1); }, {0, 90, 180}, {0, 90, 0}},
        {"world axis",
         {0, 90, 0},
         [&] { return turn.RotateBy(Direction::Right, 90, 1, Transform::Space::World); },
         {0, 90, 45},
         {0, 90, 90}},
        {"relative",
         {0, 20, 0},
         [&] {
             // Relative adds the angles to the start: 20 + 40 = 60, with 40 halfway.
             return turn.RotateTo({0, 40, 0}, 1).Relative();
         },
         {0, 40, 0},
         {0, 60, 0}},
        {"blended",
         {0, 20, 0},
         [&] {
             return turn.BlendRotateBy({0, 40, 0}, 1);
         },
         {0, 40, 0},
         {0, 60, 0}},
    };
    for (const Case& c : cases) {
        pose.SetAngles(c.start);
        c.tween().Eased(Ease::Linear);
        runtime.Step(0.25f), runtime.Step(0.25f);
        // Compares rotations and not angles, because different angles can describe the same
        // rotation, such as 0 and 720.
        EXPECT_LT(AngleBetween(pose.Rotation(), FromAngles(c.half)), 0.1f) << c.name;
        runtime.Step(0.25f), runtime.Step(0.25f);
        EXPECT_LT(AngleBetween(pose.Rotation(), FromAngles(c.end)), 0.1f) << c.name;
    }
}

TEST_F(TweenTest, ColoursAndWidgets) {
    SceneObject& bar = RectTransform::Create("Bar");
    Image& image = bar.Add<Image>();
    CanvasGroup& group = bar.Add<CanvasGroup>();
    auto material = std::make_shared<Material>();
    material->SetColour("_Color", Colour::White);
    Tweens::For(image).ColourTo(Colour{0, 1, 1, 1}, 1);
    Tweens::For(image).FillTo(0, 1);
    Tweens::For(bar.Get<CanvasGroup>()).FadeTo(0, 1);
    Tweens::For(material).FadeTo("_Color", 0, 1);
    // Any property with a getter and a setter can be tweened by naming the two.
    Tweens::For(image.Rectangle()).To(&RectTransform::AnchoredPosition, &RectTransform::SetAnchoredPosition, {4, 8}, 1);
    runtime.Step(0.25f), runtime.Step(0.25f);  // three quarters of the way
    // No ease is given, so the default applies, which has covered 0.75 of the way after half the
    // time. Red falls from 1 to 0.25, and the position reaches (4, 8) * 0.75 = (3, 6).
    EXPECT_EQ(image.colour, (Colour{0.25f, 1, 1, 1}));
    EXPECT_EQ(image.FillAmount(), 0.25f);
    EXPECT_EQ(group.alpha, 0.25f);
    EXPECT_EQ(material->GetColour("_Color"), (Colour{1, 1, 1, 0.25f}));
    EXPECT_EQ(image.Rectangle().AnchoredPosition(), Vector2(3, 6));
}

TEST_F(TweenTest, BlendingLeavesRoomForOthers) {
    // A blending tween adds only its own share in each step to whatever position it finds. The ten
    // translations therefore survive, and both sums arrive: 10 on x and 2 on y.
    Tweens::For(toy).BlendMoveBy({0, 2, 0}, 1);
    for (int i = 0; i < 10; ++i) {
        pose.Translate({1, 0, 0});
        runtime.Step(0.1f);
    }
    // Rounded to four decimals first, since many small additions leave a rounding error.
    EXPECT_TRUE(AboutEqual(glm::round(pose.Position() * 1e4f) / 1e4f, Vector3(10, 2, 0)));
}

TEST_F(TweenTest, ShakesAndPunchesSwingAndComeBack) {
    struct Case {
        const char* name;
        std::function<Tween()> tween;
        Vector3 least, most;  // how far it gets, on each axis
        int turns;            // how often it turns round on y
    };
    const auto toyTweens = Tweens::For(toy);
    const Case cases[] = {
        {"shake on one line",
         [&] {
             return toyTweens.ShakePosition({0, 2, 0}, 1, 5, 0);
         },
         {0, 1.9f, 0},
         {0, 2, 0},
         4},
        {"shake",
         [&] {
             // Only the reach is checked here; the -1 in this case switches off the count of
             // turns.
             return toyTweens.ShakePosition({1, 2, 3}, 1);
         },
         {0.5f, 1, 1.5f},
         {1, 2, 3},
         -1},
        {"punch",
         [&] {
             return toyTweens.PunchPosition({0, 2, 0}, 1, 4, 0.5f);
         },
         {0, 1.9f, 0},
         {0, 2, 0},
         3},
        {"one swing a second makes two",
         [&] {
             // The cases above turn round once less often than their number says, 5 giving 4 and 4
             // giving 3. A single swing would have no turn and couldn't come back, so it is
             // treated as two and turns once.
             return toyTweens.PunchPosition({0, 2, 0}, 1, 1);
         },
         {0, 1.9f, 0},
         {0, 2, 0},
         1},
    };
    // Away from the origin, so that a swing about zero instead of about the starting place would
    // show.
    const Vector3 start(5, 6, 7);
    for (const Case& c : cases) {
        pose.SetLocalPosition(start);
        const Tween tween = c.tween();
        Vector3 reached(0);
        int turns = 0;
        float way = 0, last = 0;
        while (tween.IsAlive()) {
            runtime.Step(0.01f);
            const Vector3 away = pose.LocalPosition() - start;
            reached = glm::max(reached, glm::abs(away));
            // Counts a turn when the direction on y differs from the last one. Steps without
            // movement are skipped, so a pause at the peak doesn't lose the direction, and the
            // first movement counts as no turn because way is still 0.
            if (const float step = away.y - last; step != 0) {
                turns += way * step < 0;
                way = step;
            }
            last = away.y;
        }
        EXPECT_TRUE(glm::all(glm::greaterThanEqual(reached, c.least))) << c.name << reached.y;
        EXPECT_TRUE(glm::all(glm::lessThanEqual(reached, c.most + 1e-5f))) << c.name;
        if (c.turns >= 0) {
            EXPECT_EQ(turns, c.turns) << c.name;
        }
        // Compared exactly: the tween has to put the object back, not merely near.
        EXPECT_EQ(pose.LocalPosition(), start) << c.name;
    }
}

TEST_F(TweenTest, LoopsOfSequences) {
    struct Case {
        const char* name;
        TweenLoops loops;
        float expected[6];  // in the middle of each half second
    };
    const Case cases[] = {
        {"restart", TweenLoops::Restart, {0.25f, 0.75f, 0.25f, 0.75f, 0.25f, 0.75f}},
        {"yoyo", TweenLoops::Yoyo, {0.25f, 0.75f, 0.75f, 0.25f, 0.25f, 0.75f}},
        {"incremental", TweenLoops::Incremental, {0.25f, 0.75f, 1.25f, 1.75f, 2.25f, 2.75f}},
    };
    // One loop takes a second and moves x by 1 in two halves. Restart begins again at 0 although
    // the moves are relative, Yoyo runs the second loop backwards, and Incremental begins each
    // loop where the last one ended.
    for (const Case& c : cases) {
        pose.SetPosition(Vector3(0));
        story.clear();
        Tweens::Sequence()
            .Looped(3, c.loops)
            .AppendCallback(Tell("go"))
            .Append(Tweens::For(toy).MoveTo(Axis::X, 0.5f, 0.5f).Relative().Eased(Ease::Linear))
            .Append(Tweens::For(toy).MoveTo(Axis::X, 0.5f, 0.5f).Relative().Eased(Ease::Linear));
        for (const float expected : c.expected) {
            runtime.StepFor(0.25f, 0.05f);
            EXPECT_NEAR(pose.Position().x, expected, 1e-4f) << c.name;
            runtime.StepFor(0.25f, 0.05f);
        }
        // The callback stands at the start of the loop and isn't called while Yoyo runs backwards,
        // so only the first and the third loop tell it.
        EXPECT_EQ(story, c.loops == TweenLoops::Yoyo ? "go go " : "go go go ") << c.name;
    }
}

TEST_F(TweenTest, TimeThatStandsStillStopsOnlyScaledTweens) {
    Time::SetScale(0);
    const Tween scaled = Tweens::For(toy).MoveTo(Axis::X, 1, 0.1f);
    const Tween real = Tweens::For(toy).MoveTo(Axis::Y, 1, 0.1f).Unscaled();
    // A sequence without elements takes no time, so it ends even while scaled time stands still.
    const Tween empty = Tweens::Sequence();
    runtime.StepFor(1);
    EXPECT_TRUE(scaled.IsAlive());
    EXPECT_FALSE(real.IsAlive());
    EXPECT_FALSE(empty.IsAlive());
    EXPECT_EQ(pose.Position(), Vector3(0, 1, 0));
}

TEST_F(TweenTest, HandlesReachARunningTween) {
    int tickets = 0;
    const Sequence sequence =
        Tweens::Sequence()
            .Append(Tweens::Value(0, 2'000'000'000, 1, [&](int now) { tickets = now; }).Eased(Ease::Linear))
            .AppendCallback(Tell("counted"))
            .Append(Tweens::For(toy).MoveTo({8, 0, 0}, 1).Eased(Ease::Linear));
    // GoTo sets the values on both sides of the callback but doesn't call it. At 1.5 the count is
    // complete and the move is half done; back at 0.5 the move is undone and the count is halved.
    sequence.GoTo(1.5f);
    EXPECT_EQ(tickets, 2'000'000'000);
    EXPECT_EQ(pose.Position().x, 4);
    sequence.GoTo(0.5f);
    EXPECT_EQ(tickets, 1'000'000'000);
    EXPECT_EQ(pose.Position().x, 0);
    EXPECT_EQ(story, "");
    // Goes on from 0.5, so it passes the callback at 1 second once and the end at 2.
    runtime.StepFor(1.6f);
    EXPECT_EQ(story, "counted ");
    EXPECT_FALSE(sequence.IsAlive());
    EXPECT_EQ(Tweens::For(toy).MoveTo({1, 0, 0}, 0.25f).Looped(3).Duration(), 0.75f);
}

}  // namespace
}  // namespace Engine
