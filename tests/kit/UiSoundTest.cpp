#include "device/sound/ISoundManager.h"
#include "engine/json/JsonText.h"
#include "engine/loop/Runtime.h"
#include "engine/resources/Resources.h"
#include "engine/scene/SceneObject.h"
#include "framework/services/Services.h"
#include "framework/startup/InitializationQueue.h"
#include "framework/state/IStatisticsManager.h"
#include "kit/sounds/UiSoundPlayer.h"
#include "kit/sounds/UiSoundStorage.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Kit;

TEST(UiSounds, EveryNameOfTheCatalogueHasItsClip) {
    Runtime runtime;
    for (const auto& [group, names] : UiSoundTypes::SoundTypes()) {
        for (const std::string& name : names) EXPECT_TRUE(UiSoundStorage::Instance().GetSound(name)) << name;
    }
    EXPECT_FALSE(UiSoundStorage::Instance().GetSound("click"));
}

TEST(UiSounds, APlayerBringsItsClipAndHeedsTheVibrationSwitch) {
    using Tambrel::Services;
    Runtime runtime;
    auto& player = SceneObject::Create("Coin").Add<UiSoundPlayer>();
    FillFromJsonText(player, R"({"trigger": "OnDisabled", "sound": "Gold", "clip": "Sounds/Kit/Gold",
                                 "vibrationType": "Heavy"})");
    player.Play();  // nothing has started yet
    auto& queue = Tambrel::InitializationQueue::Instance();
    for (const char* name : {"DataStateService", "StatisticsManager"}) queue.AddService(*Class::Find(name));
    queue.AddService(*Class::Find("SoundDecorator"), Resources::Load<Template>("Prefabs/Sounds/SoundDecorator"))
        .Apply();
    const auto& sounds = Services::GetRequiredService<Tambrel::ISoundManager>();

    Services::StatisticsManager()->SetVibrationEnabled(false);
    player.SetEnabled(false);
    EXPECT_TRUE(sounds.ContainsSound("Gold"));
    EXPECT_EQ(Haptics::Count(HapticKind::Heavy), 0);

    Services::StatisticsManager()->SetVibrationEnabled(true);
    player.SetEnabled(true);
    player.SetEnabled(false);
    EXPECT_EQ(Haptics::Count(HapticKind::Heavy), 1);

    FillFromJsonText(player, R"({"uiType": "Button"})");
    player.Play();
    EXPECT_TRUE(sounds.ContainsSound("Click"));
    EXPECT_EQ(Haptics::Count(HapticKind::Heavy), 1) << "a button has no haptic of its own";
}
