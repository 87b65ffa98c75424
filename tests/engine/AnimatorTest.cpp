#include "TestFolder.h"
#include "engine/animation/Animator.h"
#include "engine/animation/Skeleton.h"
#include "engine/core/Log.h"
#include "engine/loop/Runtime.h"
#include "engine/maths/Rotation.h"
#include "engine/resources/ContentCheck.h"
#include "engine/resources/Resources.h"
#include "engine/scene/SceneObject.h"

#include <gtest/gtest.h>

namespace Engine {
namespace {

// Writes down which clip events reach it.
class Listener final : public Component {
public:
    static void Describe(Describer<Listener>& type) {
        type.Base<Component>();
        ENGINE_FIELDS(Listener, volume, word);
        type.Method("First", &Listener::First);
        type.Method("Second", &Listener::Second);
        type.Method("Third", &Listener::Third);
    }
    void First() { Hear("first "); }
    void Second() { Hear("second "); }
    void Third() { Hear("third "); }

    float volume = -1;
    std::string word, story;
    std::function<void()> onEvent;

private:
    void Hear(const char* what) {
        story += what;
        if (onEvent) onEvent();
    }
};
ENGINE_REGISTER(Listener);

class CountingHook : public AnimatorStateHook {
public:
    static void Describe(Describer<CountingHook>& type) {
        type.Base<AnimatorStateHook>();
        type.Field("startCount", &CountingHook::entered);
    }
    void OnEnter(Animator&) override { ++entered; }
    void OnLeave(Animator&) override { ++left; }
    int entered = 0, left = 0;
};
ENGINE_REGISTER(CountingHook);

class SharedHook final : public CountingHook {
public:
    static void Describe(Describer<SharedHook>& type) { type.Base<CountingHook>(); }
    bool IsShared() const override { return true; }
};
ENGINE_REGISTER(SharedHook);

class ClosingHook final : public CountingHook {
public:
    static void Describe(Describer<ClosingHook>& type) { type.Base<CountingHook>(); }
    void OnLeave(Animator& animator) override {
        ++left;
        animator.Owner().SetActive(false);
    }
};
ENGINE_REGISTER(ClosingHook);

struct AnimatorTest : testing::Test {
    AnimatorTest() { Resources::SetRoot(folder); }

    // An object with a child "Door", a listener and an animator.
    Animator& Make(const std::string& controller) {
        static int count = 0;
        const std::string name = "Controller" + std::to_string(++count);
        folder.Write(name + ".yaml", "class: AnimatorController\n" + controller);
        object = &SceneObject::Create("House");
        SceneObject::Create("Door", &object->Pose());
        listener = &object->Add<Listener>();
        Animator& animator = object->Add<Animator>();
        animator.SetController(Resources::Load<AnimatorController>(name));
        EXPECT_TRUE(animator.Controller());
        return animator;
    }
    const Transform& Door() { return object->Pose().Child(0); }

    Runtime runtime;
    TestFolder folder;
    SceneObject* object = nullptr;
    Listener* listener = nullptr;
};

constexpr const char* popup = R"(
parameters: {Show: trigger, Hide: trigger, IsLocked: false, Level: 1}
transitions:
  - {to: Shown, when: Show}
states:
  Hidden: {tracks: [{field: position, keys: [[0, [0, -9, 0]]]}]}
  Shown:
    tracks:
      - {field: position, keys: [[0, [0, 0, 0]], [1, [0, 4, 0]]], ease: Linear}
    events: [{call: First}]
    transitions:
      - {to: Hidden, when: Hide and not IsLocked and Level > 1}
)";

TEST_F(AnimatorTest, ShowsTheFirstPoseAtOnceAndCallsTheEndOnce) {
    Animator& animator = Make(popup);
    animator.Advance(0);
    EXPECT_EQ(object->Pose().Position().y, -9);
    animator.SetTrigger("Show");
    animator.Advance(0);
    EXPECT_EQ(animator.StateName(), "Shown");
    EXPECT_EQ(object->Pose().Position().y, 0);

    runtime.StepFor(0.75f, 0.05f);
    EXPECT_NEAR(object->Pose().Position().y, 3, 1e-4f);
    EXPECT_NEAR(animator.NormalisedTime(), 0.75f, 1e-4f);
    EXPECT_EQ(listener->story, "");
    runtime.StepFor(2);
    EXPECT_EQ(object->Pose().Position().y, 4);
    EXPECT_EQ(listener->story, "first ");
}

TEST_F(AnimatorTest, ConditionsAndTriggers) {
    Animator& animator = Make(popup);
    EXPECT_EQ(animator.TriggerNames(), (std::vector<std::string>{"Show", "Hide"}));
    animator.SetTrigger("Hide");
    animator.SetTrigger("Show");
    animator.SetBool("IsLocked", true);
    runtime.Step();
    EXPECT_EQ(animator.StateName(), "Shown");  // and the other trigger waits
    animator.SetInteger("Level", 2);
    runtime.Step();
    EXPECT_EQ(animator.StateName(), "Shown");
    animator.SetBool("IsLocked", false);
    runtime.Step();
    EXPECT_EQ(animator.StateName(), "Hidden");

    animator.SetTrigger("Show");
    animator.ClearTrigger("Show");
    runtime.Step();
    EXPECT_EQ(animator.StateName(), "Hidden");

    object->SetActive(false);
    object->SetActive(true);
    EXPECT_EQ(animator.GetInteger("Level"), 1);
    animator.keepsState = true;
    animator.SetTrigger("Show");
    animator.SetInteger("Level", 5);
    runtime.Step();
    object->SetActive(false);
    object->SetActive(true);
    EXPECT_EQ(animator.StateName(), "Shown");
    EXPECT_EQ(animator.GetInteger("Level"), 5);
}

constexpr const char* threeEvents = R"(
states:
  Play:
    length: 0.2
    events: [{call: Third}, {at: 0, call: First}, {at: 0.1, call: Second}]
)";

TEST_F(AnimatorTest, EventsComeOnceAndInOrder) {
    struct Case {
        const char* name;
        const char* extra;
        float frame;
        int frames;
        const char* story;
    };
    const Case cases[] = {
        {"one long frame", "", 0.3f, 1, "first second third "},
        {"many frames", "", 0.02f, 100, "first second third "},
        {"not yet", "", 0.1f, 1, "first second "},
        {"a loop in one frame", "    loops: true\n", 0.3f, 1, "first second third first second "},
        {"goes on and blends",
         "    transitions: [{to: Other, blend: 1}]\n  Other: {events: [{call: First, at: 0.05}]}\n", 0.3f, 1,
         "first second third first "},
    };
    for (const Case& c : cases) {
        Animator& animator = Make(std::string(threeEvents) + c.extra);
        animator.Advance(0);
        EXPECT_EQ(listener->story, "") << c.name;
        for (int i = 0; i < c.frames; ++i) runtime.Step(c.frame);
        EXPECT_EQ(listener->story, c.story) << c.name;
        object->DestroyNow();
    }
}

TEST_F(AnimatorTest, AFadingClipPlaysNoFurtherThanItIsSeen) {
    Animator& animator = Make(R"(
parameters: {Stop: trigger}
transitions: [{to: Standing, when: Stop, blend: 0.15}]
states:
  Walking: {length: 0.1, loops: true, events: [{call: First}]}
  Standing: {length: 1}
)");
    runtime.Step(0.01f);
    animator.SetTrigger("Stop");
    runtime.Step(0.3f);
    EXPECT_EQ(listener->story, "first ");
}

TEST_F(AnimatorTest, AHandlerMayEndEverything) {
    const std::function<void(SceneObject&)> ends[] = {
        [](SceneObject& house) { house.Destroy(); },
        [](SceneObject& house) { house.DestroyNow(); },
        [](SceneObject& house) { house.SetActive(false); },
        [](SceneObject& house) { house.Get<Animator>()->SetController(nullptr); },
    };
    for (const auto& end : ends) {
        Make(threeEvents);
        std::string heard;
        listener->onEvent = [&, listener = listener, house = object] {
            heard = listener->story;
            end(*house);
        };
        runtime.Step(0.3f);
        EXPECT_EQ(heard, "first ");
    }
}

TEST_F(AnimatorTest, TracksOfAllKinds) {
    Animator& animator = Make(R"(
states:
  Play:
    tracks:
      - {of: Door, field: active, keys: [[0, true], [0.5, false]]}
      - {of: Door, field: rotation, keys: [[0, [0, 0, 0]], [1, [0, 720, 0]]], ease: Linear}
      - {of: Door, field: scale, keys: [[0, 1], [0.25, 3]], ease: InQuad}
      - {field: Listener.volume, keys: [[0.25, 0], [1, 3]], ease: Linear}
      - {field: word, keys: [[0, low], [0.25, high]]}
      - {of: Nowhere, field: scale, keys: [[0, 1]]}
)");
    LogCapture log;
    animator.Advance(0.125f);
    EXPECT_LT(AngleBetween(Door().Rotation(), FromAngles({0, 90, 0})), 0.1f);
    EXPECT_EQ(Door().LocalScale(), Vector3(1.5f));
    EXPECT_EQ(listener->volume, 0);
    EXPECT_EQ(listener->word, "low");
    EXPECT_TRUE(Door().Owner().IsActiveSelf());
    animator.Advance(0.375f);
    EXPECT_EQ(listener->volume, 1);
    EXPECT_EQ(listener->word, "high");
    EXPECT_FALSE(Door().Owner().IsActiveSelf());
    EXPECT_TRUE(log.Contains("Nowhere"));
}

TEST_F(AnimatorTest, PosesBlend) {
    Animator& animator = Make(R"(
parameters: {Go: trigger}
states:
  Low: {tracks: [{field: volume, keys: [[0, 0]]}], transitions: [{to: High, when: Go, blend: 1}]}
  High: {tracks: [{field: volume, keys: [[0, 8]]}]}
)");
    animator.Advance(0.1f);
    animator.SetTrigger("Go");
    for (const float expected : {2.0f, 4.0f, 6.0f, 8.0f, 8.0f}) {
        animator.Advance(0.25f);
        EXPECT_FLOAT_EQ(listener->volume, expected);
    }
}

TEST_F(AnimatorTest, StateHooksAreOwnOrShared) {
    const char* hooked = R"(
parameters: {Go: trigger}
states:
  Start: {transitions: [{to: Next, when: Go}], hooks: [{class: CountingHook, startCount: 5}, {class: SharedHook}]}
  Next: {}
)";
    Animator& first = Make(hooked);
    const std::shared_ptr<AnimatorController> controller = first.Controller();
    Animator& second = SceneObject::Create("Other").Add<Animator>();
    second.SetController(controller);
    const std::vector<CountingHook*> hooks = first.Hooks<CountingHook>(), others = second.Hooks<CountingHook>();
    ASSERT_EQ(hooks.size(), 2u);
    EXPECT_NE(hooks[0], others[0]);
    EXPECT_EQ(hooks[1], others[1]);

    first.SetTrigger("Go");
    runtime.Step();
    EXPECT_EQ(hooks[0]->entered, 6);
    EXPECT_EQ(hooks[0]->left, 1);
    EXPECT_EQ(others[0]->left, 0);
    EXPECT_EQ(hooks[1]->entered, 2);
    EXPECT_EQ(hooks[1]->left, 1);

    Animator& closing = Make(R"(
parameters: {Go: trigger}
states:
  Start: {transitions: [{to: Next, when: Go}], hooks: [{class: ClosingHook}]}
  Next: {}
)");
    closing.SetTrigger("Go");
    runtime.Step();
    EXPECT_EQ(closing.Hooks<ClosingHook>()[0]->left, 1);
    closing.Owner().SetActive(true);
    EXPECT_EQ(closing.StateName(), "Start");
}

TEST_F(AnimatorTest, ContentCheckFindsWhatLeadsNowhere) {
    folder.Write("Broken.yaml", R"(
class: AnimatorController
parameters: {Show: trigger}
states:
  Play:
    tracks:
      - {of: Lamp, field: scale, keys: [[0, 1]]}
      - {field: shine, keys: [[0, 1]]}
      - {field: scale, keys: [[0, large]]}
      - {field: scale, keys: [[0, 1]]}
    events: [{call: First}, {call: Fourth}]
    transitions: [{to: Heaven, when: Shwo}]
  Cellar: {}
)");
    folder.Write("House.yaml", "name: House\ncomponents: [{class: Listener}, {class: Animator, controller: Broken}]\n");
    std::string all;
    for (const ContentProblem& problem : ContentCheck::Run()) all += problem.ToText() + "\n";
    for (const char* expected : {"Lamp", "shine", "large", "Fourth", "Heaven", "Shwo", "Cellar", "Second", "Third"}) {
        EXPECT_NE(all.find(expected), std::string::npos) << expected << " in\n" << all;
    }
    EXPECT_EQ(std::ranges::count(all, '\n'), 9) << all;
}

TEST_F(AnimatorTest, ASkeletonPlaysSeveralTracksAndTellsWhatEachPasses) {
    Animator& animator = Make(R"(
states:
  slide:
    tracks: [{of: Door, field: position, ease: Linear, keys: [[0, 0], [2, [4, 0, 0]]]}]
  knock:
    tracks: [{of: Door, field: scale, keys: [[0, 1], [1, 3]]}]
    events: [{call: late, at: 0.5}, {call: early, at: 0}]
)");
    animator.SetEnabled(false);
    Skeleton& skeleton = object->Add<Skeleton>();
    skeleton.animations = animator.Controller();
    BoneFollower& follower = SceneObject::Create("Follower").Add<BoneFollower>();
    follower.Follow(skeleton, "Door");

    const auto held = skeleton.SetAnimation(1, "slide", false);
    held->timeScale = 0;
    held->trackTime = 0.5f;

    struct Case {
        const char* animation;
        bool isLooping;
        const char* story;
    };
    const Case cases[] = {
        {"knock", true, "early late end early late end early "},
        {"knock", false, "early late end "},
        {"missing", true, "end "},
    };
    for (const Case& c : cases) {
        std::string story;
        const auto entry = skeleton.SetAnimation(0, c.animation, c.isLooping);
        entry->EventReached.Add([&](TrackEntry&, const std::string& name) { story += name + " "; });
        entry->Completed.Add([&](TrackEntry&) { story += "end "; });
        runtime.StepFor(2.2f);
        EXPECT_EQ(story, c.story);
    }
    EXPECT_EQ(Door().LocalScale(), Vector3(3)) << "the last pose stays";
    EXPECT_FLOAT_EQ(follower.Pose().Position().x, 1);

    int heard = 0;
    skeleton.SetAnimation(0, "knock", true)->EventReached.Add([&](TrackEntry&, const std::string&) {
        ++heard;
        skeleton.ClearState();
    });
    runtime.StepFor(2);
    EXPECT_EQ(heard, 1);
}

}  // namespace
}  // namespace Engine
