#include "engine/core/Log.h"
#include "engine/drawing/ParticleSystem.h"
#include "engine/loop/Runtime.h"
#include "game/shooting/targets/TargetDef.h"
#include "services/ServicesHub.h"
#include "services/assets/CopyOfTemplate.h"
#include "services/events/GameEvents.h"
#include "services/player/ICurrencyService.h"
#include "ui/screens/hud/KeyCollectedToast.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Tambrel;

TEST(KeysHud, TwoKeysInQuickSuccessionBothArrive) {
    Runtime runtime;
    const int errors = Log::ErrorCount();
    ServicesHub& hub = ServicesHub::Instance();
    const Transform& row = CopyOfTemplate("Prefabs/Gui/Parts/Keys", nullptr).Pose();
    const auto shownKeys = [&] {
        int count = 0;
        for (const char* key : {"Place0/Key", "Place1/Key", "Place2/Key"}) count += row.Find(key)->Owner().IsActive();
        return count;
    };
    auto& target = SceneObject::Create("Target").Add<TargetDef>();
    target.Initialize({.TargetType = TargetType::Surprise_Key});
    const auto hitKey = [&] {
        hub.CurrencyService().EarnKeys(1);  // as the result service does before the screen hears of it
        hub.GameEventService().ShootEvents.TargetDestroyed.Raise({.TargetDef = &target});
    };

    hitKey();
    const Ref trail = SceneObject::FindFirst<KeyCollectedToast>()->GetBelow<ParticleSystem>();
    runtime.StepFor(0.8f);
    EXPECT_FALSE(trail->IsPlaying());
    runtime.StepFor(0.5f);
    EXPECT_TRUE(trail->IsPlaying()) << "it flies";
    hitKey();
    EXPECT_EQ(SceneObject::FindAll<KeyCollectedToast>().size(), 2u);
    EXPECT_EQ(shownKeys(), 0) << "they are on their way";
    runtime.StepFor(2);
    EXPECT_EQ(shownKeys(), 2);
    EXPECT_TRUE(SceneObject::FindAll<KeyCollectedToast>().empty());
    EXPECT_EQ(Log::ErrorCount(), errors);
}
