#include "device/sound/IAudioSourceWrapper.h"
#include "engine/loop/Runtime.h"
#include "engine/scene/SceneObject.h"
#include "engine/sound/SoundSource.h"
#include "framework/scheduling/SharedBehaviour.h"
#include "framework/services/IServiceContainer.h"
#include "framework/startup/InitializationQueue.h"
#include "game/flow/modes/BossModeController.h"
#include "game/meta/sounds/GrindingSoundsController.h"
#include "game/meta/sounds/ShootingGallerySoundsController.h"
#include "game/meta/sounds/TargetBreakSounds.h"
#include "game/meta/targets/TargetDef.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Tambrel;

namespace {

// Writes down what is heard: "hum, (hum) hum, /hum" is played, paused, resumed and stopped.
class SoundDiary final : public ISoundsService {
public:
    struct Sound final : Object, IAudioSourceWrapper {
        Ref<SoundSource> Source() const override { return source; }
        std::string key;
        Ref<SoundSource> source;
    };

    bool IsMusicEnabled() const override { return true; }
    void SetMusicEnabled(bool) override {}
    bool IsSoundEnabled() const override { return true; }
    void SetSoundEnabled(bool) override {}
    Ref<IAudioSourceWrapper> Play(const std::string& key, Delegate<>) override {
        story += key + " ";
        all.push_back(std::make_unique<Sound>());
        all.back()->key = key;
        all.back()->source = &SceneObject::Create(key).Add<SoundSource>();
        return all.back().get();
    }
    void Pause(Ref<IAudioSourceWrapper> sound) override { story += "(" + KeyOf(sound) + ") "; }
    void Unpause(Ref<IAudioSourceWrapper> sound) override { story += "again:" + KeyOf(sound) + " "; }
    void Stop(Ref<IAudioSourceWrapper> sound) override { story += "/" + KeyOf(sound) + " "; }
    void PlayMusic(const std::string&) override {}
    void PauseMusic() override {}
    void UnpauseMusic() override {}
    void MuteAll(const std::string&) override {}
    void UnmuteAll(const std::string&) override {}

    std::string Told() { return std::exchange(story, {}); }
    float PitchOf(size_t sound) const { return all[sound]->source->pitch; }
    float VolumeOf(size_t sound) const { return all[sound]->source->volume; }
    float LastPitch() const { return all.back()->source->pitch; }

private:
    static std::string KeyOf(const Ref<IAudioSourceWrapper>& sound) { return dynamic_cast<Sound&>(*sound).key; }

    std::vector<std::unique_ptr<Sound>> all;
    std::string story;
};

struct GameSounds : testing::Test {
    GameSounds() { ServicesHub::Instance().Container().AddSingletonService<SoundDiary, ISoundsService>(&sounds); }

    SoundDiary sounds;  // outlives the scene
    Runtime runtime;
    IGameEventService& events = ServicesHub::Instance().GameEventService();
};

}  // namespace

TEST_F(GameSounds, TheWheelSingsLowerWhileTheToyIsHeldAgainstIt) {
    SceneObject& level = SceneObject::Create("Level");
    level.Add<GrindingSoundsController>();
    GrindEvents& grinding = events.GrindEvents;
    grinding.GrindStarted.Raise();
    grinding.TouchBegan.Raise();
    EXPECT_EQ(sounds.Told(), "grind_idle grind_action_loop ");
    runtime.StepFor(1.1f);
    EXPECT_NEAR(sounds.PitchOf(1), 0.7f, 0.001f);
    grinding.IncorrectProgressChanged.Raise(0.1f);
    grinding.IncorrectProgressChanged.Raise(0.2f);
    grinding.TouchEnded.Raise();
    EXPECT_EQ(sounds.PitchOf(1), 1);
    grinding.TouchBegan.Raise();
    grinding.IncorrectProgressChanged.Raise(0.3f);
    EXPECT_EQ(sounds.Told(), "bad_sharpened (grind_action_loop) again:grind_action_loop bad_sharpened ");

    level.DestroyNow();
    const std::string end = sounds.Told();
    EXPECT_NE(end.find("/grind_action_loop"), std::string::npos);
    EXPECT_NE(end.find("/grind_idle"), std::string::npos);
}

TEST_F(GameSounds, TheWheelIsOnlyLoudWhileItWearsTheToyAway) {
    SceneObject::Create("Level").Add<GrindingSoundsController>();
    GrindEvents& grinding = events.GrindEvents;
    grinding.GrindStarted.Raise();
    grinding.TouchBegan.Raise();
    const auto press = [&](float from, float step) {
        for (int frame = 1; frame <= 30; ++frame) {
            if (step > 0) grinding.ProgressChanged.Raise(from + static_cast<float>(frame) * step);
            runtime.Step(1.0f / 60);
        }
        return sounds.VolumeOf(1);
    };
    const float inTheAir = press(0, 0), softly = press(0, 0.001f), firmly = press(0.03f, 0.01f);
    EXPECT_EQ(inTheAir, 0);
    EXPECT_LT(softly, 0.7f * firmly);
    EXPECT_GT(softly, 0.1f);
    EXPECT_GT(firmly, 0.9f);
    EXPECT_LT(press(0, 0), 0.1f);
}

TEST_F(GameSounds, TargetsThatBreakOneAfterTheOtherClimbAScale) {
    SceneObject::Create("Level").Add<ShootingGallerySoundsController>();
    auto& target = SceneObject::Create("Vase").Add<TargetDef>();
    target.Initialize({.TargetType = TargetType::Common_Vase_Green, .Health = 1});
    const auto breakAfter = [&](float seconds) {
        runtime.StepFor(seconds);
        events.ShootEvents.TargetDestroyed.Raise({nullptr, &target, nullptr});
        return sounds.LastPitch();
    };
    const float first = breakAfter(0);
    float last = first;
    for (int i = 1; i < 12; ++i) {
        const float pitch = breakAfter(0.3f);
        EXPECT_GT(pitch, last * 1.05f) << i;
        last = pitch;
    }
    EXPECT_EQ(breakAfter(3), first);
}

TEST(WorldMusic, GoesOnWhereTheWorldWasLeft) {
    Runtime runtime;
    InitializationQueue::Instance().AddService(*Class::Find("SoundManager")).Apply();
    ISoundsService& sounds = ServicesHub::Instance().Sounds();
    const auto heard = [] {
        std::string names;
        float position = 0;
        for (const SoundSource* source : SharedBehaviour::Instance()->Owner().GetAllBelow<SoundSource>()) {
            names += source->clip->Name() + " ";
            position = source->Position();
        }
        return std::pair(names, position);
    };
    sounds.PlayMusic("music_gameplay");
    runtime.StepFor(5);
    sounds.PlayMusic("music_gameplay");
    runtime.Step();
    const auto [fair, leftAt] = heard();
    EXPECT_GT(leftAt, 4.9f);

    sounds.PlayMusic("music_boss");
    runtime.StepFor(2);
    const auto [boss, bossAt] = heard();
    EXPECT_NE(boss, fair);
    EXPECT_LT(bossAt, 2);

    sounds.PlayMusic("music_gameplay");
    runtime.StepFor(2);
    const auto [again, goesOnAt] = heard();
    EXPECT_EQ(again, fair);
    EXPECT_GT(goesOnAt, leftAt);
}

TEST_F(GameSounds, BossesComplainInTurn) {
    SceneObject& level = SceneObject::Create("Level");
    level.Add<BossModeController>();
    level.Add<ShootingGallerySoundsController>();
    auto& phone = SceneObject::Create("Phone").Add<TargetDef>();
    phone.Initialize({.TargetType = TargetType::Boss_Phone, .Health = 1});
    for (TargetDef* hit : {&phone, static_cast<TargetDef*>(nullptr), &phone}) {
        events.ShootEvents.ShootFinished.Raise({nullptr, hit});
    }
    EXPECT_EQ(sounds.Told(), "boss_pain_phone_01 dart_hit_false_vibration boss_pain_phone_03 ");
}

TEST_F(GameSounds, NoBreakingSoundComesAgainAtOnce) {
    std::string last, lastButOne;
    for (int i = 0; i < 300; ++i) {
        const std::string key = GetRandomAudioKey(TargetSoundType::Wood);
        EXPECT_TRUE(key.starts_with("object_break_wood_"));
        EXPECT_TRUE(key != last && key != lastButOne) << key;
        lastButOne = std::exchange(last, key);
    }
}
