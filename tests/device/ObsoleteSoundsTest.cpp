#include "OnDesktop.h"
#include "StepUntil.h"
#include "desktop/plugins/PluginHost.h"
#include "device/sound/XqIndependentSound.h"
#include "device/sound/obsolete/NativeSoundObject.h"
#include "device/sound/obsolete/SingleSoundObject.h"
#include "device/sound/obsolete/SoundsManager.h"
#include "device/sound/obsolete/XqSoundManager.h"
#include "engine/core/Log.h"
#include "engine/resources/Resources.h"
#include "engine/storage/Files.h"

using namespace Engine;
using namespace Tambrel;
using Obsolete::SoundObject, Obsolete::SoundsManager;

namespace {

struct ObsoleteSounds : OnDesktop {
    ObsoleteSounds() {
        // Two seconds of silence.
        const std::string wav =
            std::string("RIFF\xA4\x3E\0\0WAVEfmt \x10\0\0\0\1\0\1\0\x40\x1F\0\0\x40\x1F\0\0\1\0\x08\0data\x80\x3E\0\0",
                        44) +
            std::string(16000, '\x80');
        for (const char* name : {"Tone.wav", "StreamingAssets/theme.wav", "StreamingAssets/other.wav"})
            content.Write(name, wav);
        content.Write("StreamingAssets/guids", Files::ReadText(Resources::Root() + "/StreamingAssets/guids"));
        content.Write("Simple.yaml", "components: [SingleSoundObject]");
        content.Write("Streaming.yaml", "components: [StreamingSoundObject]");
        content.Write("Scene.yaml", R"(
components:
- SoundListener
- {class: SoundManager, maxSoundsCount: 3}
- SoundsSettings
- {class: SoundSettings, spread: 30, spatialBlend: 0.5, minDistance: 2, maxDistance: 20, mute: true}
- class: SoundsManager
  SoundSettings: .
  SimpleSoundTemplate: {template: Simple}
  StreamingSoundTemplate: {template: Streaming}
  AudioCategories:
  - {Name: All}
  - Name: Effects
    parentCategoryName: All
    volume: 0.5
    AudioItems:
    - {Name: plain, Volume: 0.5, SubItemPickMode: Disabled, subItems: [{clip: Tone, Volume: 0.5, PitchShift: 12}]}
    - {Name: off, SubItemPickMode: Disabled, subItems: [{clip: Tone}, {clip: Tone}]}
    - {Name: two, subItems: [{clip: Tone, Pan2D: -1}, {clip: Tone, Pan2D: 1}]}
    - {Name: chord, SubItemPickMode: Simultaneously, subItems: [{clip: Tone}, {clip: Tone}, {clip: Tone}]}
    - {Name: solo, MaxInstanceCount: 1, subItems: [{clip: Tone, FadeOut: 0.3}]}
    - {Name: shy, MaxInstanceCount: 1, SkipWhenExeeded: true, subItems: [{clip: Tone}]}
    - {Name: late, Delay: 0.3, subItems: [{clip: Tone, Delay: 0.2}]}
    - {Name: endless, OverlapTime: 1, subItems: [{clip: Tone}]}
    - {Name: streamed, subItems: [{clip: Tone}]}
)");
        runtime->StepFor(0.1f);
        Resources::SetRoot(content);
        Scene::Load("Scene");
        runtime->StepFor(0.1f);
    }

    static size_t Playing(const std::string& item) { return SoundsManager::GetPlayingAudioObjects(item).size(); }
    static SoundSource& SourceOf(const SoundObject* sound) { return *sound->Get<SoundSource>(); }

    TestFolder content;
    const LogCapture log;
};

}  // namespace

TEST_F(ObsoleteSounds, AnItemPlaysWithTheValuesOfAllItsOwnersAndThenGoes) {
    const Ref<SoundObject> sound = SoundsManager::Play("plain");
    ASSERT_TRUE(sound);
    EXPECT_EQ(SourceOf(sound.Get()).volume, 0.125f);
    EXPECT_EQ(SourceOf(sound.Get()).pitch, 2);
    const SoundSource& source = SourceOf(sound.Get());
    EXPECT_THAT((std::vector{source.spread, source.spatialBlend, source.minDistance, source.maxDistance}),
                testing::ElementsAre(30, 0.5f, 2, 20));
    EXPECT_TRUE(source.mute);
    EXPECT_EQ(SoundsManager::GetCategoryVolume("Effects"), 0.5f);
    SoundsManager::SetCategoryVolume("Effects", 1);
    runtime->StepFor(0.5f);
    EXPECT_EQ(SourceOf(sound.Get()).volume, 0.25f);
    runtime->StepFor(0.7f);
    EXPECT_FALSE(sound);
    EXPECT_EQ(log.Count(LogLevel::Error), 0) << log.Text();
}

TEST_F(ObsoleteSounds, AnItemsRulesDecideHowManyPlay) {
    struct Case {
        const char* item;
        float between, afterwards;  // two requests
        size_t playing;
    };
    const Case cases[] = {
        {"off", 0.1f, 0, 0},     {"two", 0.02f, 0, 1},    {"two", 0.1f, 0, 2}, {"chord", 0, 0, 3},
        {"solo", 0.1f, 0.1f, 2}, {"solo", 0.1f, 0.5f, 1}, {"shy", 0.1f, 0, 1}, {"late", 0, 2.3f, 1},
        {"endless", 0, 5.5f, 1}, {"unknown", 0, 0, 0},
    };
    for (const Case& c : cases) {
        SoundsManager::Play(c.item);
        runtime->StepFor(c.between);
        SoundsManager::Play(c.item);
        runtime->StepFor(c.afterwards);
        EXPECT_EQ(Playing(c.item), c.playing) << c.item << " " << c.afterwards;
        SoundsManager::StopAllSounds(0);
        runtime->StepFor(0.5f);
    }
}

TEST_F(ObsoleteSounds, TwoVariantsAlternateStrictly) {
    float lastPan = 0;
    for (int i = 0; i < 12; ++i) {
        const float pan = SoundsManager::Play("two")->Pan();
        EXPECT_NE(pan, std::exchange(lastPan, pan));
        runtime->StepFor(0.1f);
    }
}

TEST_F(ObsoleteSounds, APausedSoundGoesOnWhenItsLastSourceLetsIt) {
    const Ref<SoundObject> music = SoundsManager::PlayMusic("shy");
    SoundsManager::PauseCategory("All", "menu");
    SoundsManager::PauseCategory("All", "menu");
    SoundsManager::PauseMusic(0);
    runtime->StepFor(3);
    SoundsManager::Instance()->PauseAllSounds(false, "menu");
    runtime->StepFor(0.1f);
    ASSERT_TRUE(SoundsManager::IsMusicPaused());

    EXPECT_TRUE(SoundsManager::UnpauseMusic(1));
    runtime->StepFor(0.5f);
    EXPECT_NEAR(music->TotalVolume(), 0.25f, 0.02f);
    runtime->StepFor(0.7f);
    ASSERT_TRUE(music);
    EXPECT_TRUE(SourceOf(music.Get()).IsPlaying());
    EXPECT_EQ(music->TotalVolume(), 0.5f);
    EXPECT_EQ(SoundsManager::GetCurrentMusic(), music.Get());
    EXPECT_TRUE(SoundsManager::StopMusic(0));
    EXPECT_FALSE(SoundsManager::GetCurrentMusic() || SoundsManager::StopMusic(0));
}

TEST_F(ObsoleteSounds, AllAreAsLoudAsTheManagerAndSilentWhileItIsOff) {
    const Ref<SoundObject> sound = SoundsManager::Play("shy");
    SoundsManager::Instance()->SetVolume(0.5f);
    runtime->StepFor(0.1f);
    EXPECT_EQ(sound->TotalVolume(), 0.25f);

    SoundsManager::Instance()->SetDisableAudio(true);
    runtime->StepFor(0.1f);
    EXPECT_TRUE(sound->IsPaused());
    EXPECT_FALSE(SoundsManager::Play("two"));
    SoundsManager::Instance()->SetDisableAudio(false);
    runtime->StepFor(0.1f);
    EXPECT_FALSE(sound->IsPaused());

    SceneObject& toy = SceneObject::Create("Toy");
    EXPECT_TRUE(SoundsManager::Stop("shy", &toy.Pose(), 0));
    runtime->StepFor(0.1f);
    EXPECT_TRUE(sound) << "it is no toy's";
    EXPECT_TRUE(SoundsManager::Stop("shy", 0));
    runtime->StepFor(0.1f);
    EXPECT_FALSE(SoundsManager::Stop("shy", 0) || SoundsManager::Stop("unknown", 0));
}

TEST_F(ObsoleteSounds, AllWhoAskForAStreamedClipGetItAndAFullBufferKeepsWhatPlays) {
    folder.Write("settings/XqSoundsSettings.yaml", "maxBufferSize: 0.02");
    Obsolete::SoundSubItem& streamed = SoundsManager::Instance()->GetAudioItem("streamed")->subItems[0];
    EXPECT_EQ(streamed.Clip(), Resources::Load<SoundClip>("Tone"));
    streamed.SetClip(nullptr);
    EXPECT_FALSE(streamed.Clip());
    streamed.clipref = AssetLink("StreamingAssets/theme.wav");
    Obsolete::StreamingAudioBuffer& buffer = SoundsManager::Instance()->StreamingAudioBuffer();
    std::vector<std::shared_ptr<SoundClip>> got;
    const auto ask = [&](const std::string& name) {
        buffer.LoadClip(name, "StreamingAssets/" + name + ".wav", false,
                        [&](std::shared_ptr<SoundClip> clip) { got.push_back(clip); });
    };

    const Ref<SoundObject> sound = SoundsManager::Play("streamed");
    ask("theme");
    ASSERT_TRUE(StepUntil(*runtime, [&] { return got.size() == 1; }));
    EXPECT_EQ(SourceOf(sound.Get()).clip, got[0]);
    EXPECT_TRUE(SourceOf(sound.Get()).IsPlaying());

    sound->Pause();
    ask("other");
    ASSERT_TRUE(StepUntil(*runtime, [&] { return got.size() == 2; }));
    ask("theme");
    ASSERT_EQ(got.size(), 3u);
    ask("other");
    ASSERT_TRUE(StepUntil(*runtime, [&] { return got.size() == 4; }));
    EXPECT_NE(got[3], got[1]);

    streamed.clipref = AssetLink("StreamingAssets/missing.wav");
    runtime->StepFor(0.1f);
    const Ref<SoundObject> missing = SoundsManager::Play("streamed");
    ASSERT_TRUE(missing);
    EXPECT_TRUE(StepUntil(*runtime, [&] { return !missing; }));
}

TEST_F(ObsoleteSounds, ANativeSoundLastsUntilThePlayerReportsItsEnd) {
    const Obsolete::SoundSubItem& variant = SoundsManager::Instance()->GetAudioItem("plain")->subItems[0];
    int stops = 0;
    const auto play = [&] {
        SoundObject& sound = SceneObject::Create("Native").Add<Obsolete::NativeSoundObject>();
        sound.SetSubItem(&variant);
        sound.Callback = [&](SoundObject&) { ++stops; };
        sound.Play(0, 0);
        return Ref(&sound);
    };
    const Ref<SoundObject> first = play(), second = play();
    first->Pause();
    first->SetIsPaused(false);
    runtime->StepFor(3);
    for (const char* number : {"__2", "__7"}) {
        Obsolete::XqSoundManager::OnStoppedSoundCallback(variant.clipref.AssetGUID() + number);
    }
    runtime->StepFor(0.1f);
    EXPECT_TRUE(first);
    EXPECT_FALSE(second);
    EXPECT_EQ(stops, 1);
    std::string failed;
    const Subscription listening =
        Obsolete::XqSoundManager::OnErrorSound().Subscribe([&](const std::string& message) { failed = message; });
    Obsolete::XqSoundManager::OnErrorSoundCallback("no room");
    EXPECT_EQ(failed, "no room");
}

TEST_F(ObsoleteSounds, ThePluginPlaysACopyInThePlayersFolder) {
    const auto isHeard = [this] {
        Settle();
        return Desktop::PluginHost::Instance().Get<SoundSource>()->IsPlaying();
    };
    const XqIndependentSound player;
    player.PlaySound("music/theme.ogg");
    EXPECT_TRUE(isHeard());
    player.PlaySound("missing");
    EXPECT_FALSE(isHeard());
    EXPECT_TRUE(log.Contains("missing.wav"));
    Files::Delete(content / "StreamingAssets/theme.wav");
    player.PlaySound("theme");
    EXPECT_TRUE(isHeard());
}
