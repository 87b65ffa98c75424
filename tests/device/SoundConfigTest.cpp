#include "device/sound/SoundConfigsHolder.h"
#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/json/JsonText.h"
#include "engine/loop/Runtime.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>

using namespace Engine;
using namespace Tambrel;

TEST(SoundConfig, OwnValuesGoBeforeThoseOfTheTemplate) {
    struct Case {
        const char* text;
        float volume;
        bool loop;
    };
    const Case cases[] = {
        {R"({})", 1, false},
        {R"({"volume": 0.8})", 0.8f, false},
        {R"({"template": {"volume": 0.5, "loop": true}})", 0.5f, true},
        {R"({"volume": 0.8, "template": {"volume": 0.5, "loop": true}})", 0.8f, true},
        {R"({"template": {"volume": 0.5, "loop": true}, "loop": false})", 0.5f, false},  // also when it is the default
        {R"({"template": {"volume": 0.5, "loop": true}, "overrideMask": "Volume"})", 1, true},
    };
    for (const Case& c : cases) {
        SoundConfig config;
        FillFromJsonText(config, c.text);
        EXPECT_EQ(config.Volume(), c.volume) << c.text;
        EXPECT_EQ(config.Loop(), c.loop) << c.text;
        config.SetVolume(0.1f);
        EXPECT_EQ(config.Volume(), 0.1f) << c.text;
        EXPECT_EQ(config.Loop(), c.loop) << c.text;
    }
}

TEST(SoundConfigsHolder, KeepsTheFirstOfEachKey) {
    const LogCapture log;
    InterchangeableSoundConfigsHolder holder;
    const auto first = std::make_shared<SoundConfig>();
    for (const auto& config : {first, std::make_shared<SoundConfig>()}) holder.Add("guest", config);
    EXPECT_TRUE(log.Contains("Config Holder already has an entry with key: guest"));
    EXPECT_EQ(holder.presetSoundConfigs->At("guest"), first);
    for (int i = 0; i < 2; ++i) holder.Remove("guest");
    EXPECT_TRUE(log.Contains("There is no entry with this key: guest"));
    EXPECT_EQ(holder.Size(), 0u);
}

TEST(SoundConfigsHolder, HasEverySound) {
    Runtime runtime;
    const auto holder = Resources::Load<SoundConfigsHolder>("SoundConfigsHolder");
    ASSERT_TRUE(holder);
    EXPECT_TRUE(holder->IsEveryEntryValid());

    // Read from the source, so that no key can be forgotten here.
    std::ifstream source("src/game/sounds/AudioKeys.h");
    const std::string keys{std::istreambuf_iterator(source), {}};
    const std::vector<std::string> quoted = Split(keys, '"');
    ASSERT_GT(quoted.size(), 1u);
    for (size_t i = 1; i < quoted.size(); i += 2) {
        EXPECT_TRUE(holder->presetSoundConfigs->Contains(quoted[i])) << quoted[i];
    }

    for (const auto& file : std::filesystem::directory_iterator("content/Sounds")) {
        if (file.is_directory()) continue;  // the UI kit's get their keys when they are first played
        const auto* config = holder->presetSoundConfigs->Find(file.path().stem().string());
        ASSERT_TRUE(config && *config) << file.path();
        EXPECT_EQ((*config)->GetClip().Result(), Resources::Load<SoundClip>("Sounds/" + file.path().stem().string()));
    }
}
