#include "engine/drawing/Picture.h"
#include "engine/loop/Runtime.h"
#include "engine/loop/Time.h"
#include "engine/resources/Resources.h"
#include "services/ServicesHub.h"
#include "services/assets/ScreenAssets.h"
#include "services/events/GameEvents.h"
#include "services/feedback/VibrationService.h"
#include "services/player/ICurrencyService.h"
#include "services/time/TimeService.h"

#include <gtest/gtest.h>

#include <ctime>

using namespace Engine;
using namespace Tambrel;

TEST(ServicesHub, StartsFreshWithEachRun) {
    int heard = 0;
    {
        Runtime runtime;
        ServicesHub::Instance().GameEventService().CurrencyEvents.MoneyChanged.Add([&](int, int) { ++heard; });
        ServicesHub::Instance().CurrencyService().EarnMoney(5);
    }
    Runtime runtime;
    EXPECT_EQ(ServicesHub::Instance().CurrencyService().GetMoney(), 0);
    ServicesHub::Instance().CurrencyService().EarnMoney(5);
    EXPECT_EQ(heard, 1);
}

TEST(Vibrations, NeverBlur) {
    Runtime runtime;
    IVibrationService& vibrations = ServicesHub::Instance().VibrationService();
    const auto play = [&](HapticKind kind) {
        const int before = Haptics::Count(kind);
        vibrations.PlayVibration(kind);
        return Haptics::Count(kind) > before;
    };
    EXPECT_TRUE(play(HapticKind::Light));
    EXPECT_FALSE(play(HapticKind::Light)) << "in the same frame";
    runtime.StepFor(0.1f);

    vibrations.SetVibrationDelay(HapticKind::Heavy, 0.5f);
    EXPECT_TRUE(play(HapticKind::Heavy));
    runtime.StepFor(0.2f);
    EXPECT_FALSE(play(HapticKind::Heavy));
    EXPECT_TRUE(play(HapticKind::Light));
    runtime.StepFor(0.1f);
    vibrations.ResetVibrationDelay(HapticKind::Heavy);
    EXPECT_TRUE(play(HapticKind::Heavy));

    runtime.StepFor(1);
    vibrations.SetVibrationDisabled(true);
    EXPECT_FALSE(play(HapticKind::Heavy));
}

TEST(TimeService, KnowsTheRealTimeAndTheStepOfPhysics) {
    Runtime runtime;
    ITimeService& time = ServicesHub::Instance().TimeService();
    EXPECT_NEAR(static_cast<double>(time.Timestamp()), static_cast<double>(std::time(nullptr)), 60);
    time.SetFixedDeltaTime(0.04f);
    EXPECT_EQ(time.FixedDeltaTime(), 0.04f);

    using namespace DateTimeExtension;
    const std::chrono::milliseconds halfASecond(500);
    EXPECT_EQ(ToUnixTimestamp(FromUnixTimestamp(7) + halfASecond), 7);
    EXPECT_EQ(ToUnixTimestamp(FromUnixTimestamp(-7) - halfASecond), -7) << "always towards the epoch";
}

TEST(ShopAssets, EachKindOfThingHasItsOwnIcon) {
    Runtime runtime;
    const ShopAssetService icons;
    EXPECT_EQ(icons.LoadCannonIcon(CannonSkinType::Ocean)->Name(), "Shop_Icons_Cannons_Ocean");
    EXPECT_EQ(icons.LoadGrinderIcon(GrinderSkinType::Ocean)->Name(), "Shop_Icons_Grinders_Ocean");
    EXPECT_EQ(icons.LoadGrindableIcon(GrindableType::Broom)->Name(), "Shop_Icons_Grindables_Broom");
}

TEST(TemplatePool, KeepsWhatWasLoadedUntilItIsEmptied) {
    Runtime runtime;
    TemplatePool pool;
    const PopupAssetService popups(&pool);
    const std::weak_ptr<Template> settings = popups.Load(PopupType::Settings);
    Resources::UnloadAll();
    ASSERT_FALSE(settings.expired());
    EXPECT_EQ(popups.Load(PopupType::Settings), settings.lock());
    pool.UnloadAll();
    EXPECT_TRUE(settings.expired());
}
