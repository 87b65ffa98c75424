#include "MoodyAds.h"

#include "engine/canvas/Button.h"
#include "engine/core/Log.h"
#include "engine/loop/Runtime.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/Label.h"
#include "framework/services/IServiceContainer.h"
#include "framework/services/Services.h"
#include "services/ServicesHub.h"
#include "services/abtests/AbTestData.h"
#include "services/data/DataHub.h"
#include "services/data/FunFairData.h"
#include "services/fair/IFunFairServices.h"
#include "services/levels/ILevelExitService.h"
#include "services/player/ICurrencyService.h"
#include "services/rewards/WonLevel.h"
#include "services/scoring/IResultService.h"
#include "services/screens/IScreenService.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Tambrel;

namespace {

struct GoodResult final : IResultService {
    int OriginalScore() const override { return 8; }
    int JudgesCount() const override { return 0; }
    const std::vector<int>& JudgesScores() const override { return scores; }
    int TotalTicketsReward() const override { return 45; }
    int StarsReward() const override { return 2; }
    int HammersReward() const override { return 2; }
    int KeysReward() const override { return 0; }
    void Reset() override {}
    std::vector<int> scores;
};

struct CountedExit final : ILevelExitService {
    void RunAfterResult() override { ++count; }
    void RunAfterChests() override {}
    void RunAfterMetaShop() override {}
    void RunAfterPowerMeter() override {}
    void Reset() override {}
    bool MayShow(ScreenType) const override { return false; }
    int count = 0;
};

struct UnfinishedFair final : IFunFairUnlockService {
    const ItemData* GetNextUnlockItemData() const override { return nullptr; }
    int GetNextUnlockHammersPrice() const override { return 10; }
    std::optional<std::string> GetUnlockedVariantId(const std::string&) const override { return {}; }
    void UnlockItem(const std::string&, const std::string&) override {}
    bool IsLocationUnlocked(const std::string&) const override { return false; }
    void UnlockLocation(const std::string&) override {}
};

struct ResultScreenTest : testing::Test {
    ResultScreenTest() {
        IServiceContainer& services = ServicesHub::Instance().Container();
        services.AddSingletonService<GoodResult, IResultService>(&result);
        services.AddSingletonService<CountedExit, ILevelExitService>(&levelExit);
        WonLevel::Note(result.TotalTicketsReward(), TrophyType::None);
        ServicesHub::Instance().CurrencyService().EarnMoney(100);
        ServicesHub::Instance().CurrencyService().EarnHammers(7);
    }
    void Show() { ServicesHub::Instance().ScreenService().ShowScreen(ScreenType::Result); }
    void TapTwice(const char* name) {
        auto* button = SceneObject::Find(name)->Get<Button>();
        button->Click();
        button->Click();
    }
    int Money() { return ServicesHub::Instance().CurrencyService().GetMoney(); }

    MoodyAds ads;  // screens speak to it until the very end
    Runtime runtime;
    GoodResult result;
    CountedExit levelExit;
    UnfinishedFair fair;
    const int errors = Log::ErrorCount();
};

}  // namespace

TEST_F(ResultScreenTest, PaysOnceAndLeavesOnceHoweverOftenOneTaps) {
    ServicesHub::Instance().Container().AddSingletonService<UnfinishedFair, IFunFairUnlockService>(&fair);
    Show();
    EXPECT_FALSE(SceneObject::Find("Background")) << "a finger that still shoots must not skip the reward";
    runtime.StepFor(2);
    EXPECT_EQ(SceneObject::Find("Title")->Get<Label>()->Text(), "Well done!");
    EXPECT_EQ(Money(), 100);
    TapTwice("Continue");
    EXPECT_EQ(Money(), 145);

    runtime.StepFor(0.6f);
    const auto* hammers = SceneObject::Find("Hammers")->Pose().Find("Content/Amount")->Get<Label>();
    EXPECT_EQ(hammers->Text(), "5/10") << "as before the level";
    runtime.StepFor(2.5f);
    EXPECT_EQ(hammers->Text(), "7/10");
    EXPECT_EQ(levelExit.count, 0);
    TapTwice("Continue");
    runtime.StepFor(1);
    EXPECT_EQ(levelExit.count, 1);
    EXPECT_EQ(Money(), 145);
    EXPECT_EQ(Log::ErrorCount(), errors);
}

TEST_F(ResultScreenTest, GoesOnByItselfOnceTheTicketsAreCountedWhenTheFairIsFinished) {
    for (const std::string& ride : DataHub::FunFair().GetAllItemIds()) {
        ServicesHub::Instance().FunFairUnlockService().UnlockItem(ride, "00");
    }
    Show();
    runtime.StepFor(2);
    TapTwice("Continue");
    runtime.StepFor(1);
    EXPECT_EQ(levelExit.count, 0) << "the tickets are still flying";
    runtime.StepFor(1.5f);
    EXPECT_EQ(levelExit.count, 1);
}

TEST_F(ResultScreenTest, TicketsForAVideoAreCountedFirstAndThenFlyToTheOthers) {
    Services::Container().AddSingletonService<MoodyAds, IAdvertisingManager>(&ads);
    ads.refusal = AdActionResultType::Skip;
    ads.settings.reward = 75;
    Show();
    runtime.StepFor(2);
    SceneObject::Find("Background")->Get<Button>()->Click();
    EXPECT_EQ(Money(), 100) << "it was left early";
    ads.isReady = true;
    const auto* won = SceneObject::Find("Reward")->Pose().Find("Amount")->Get<Label>();
    const auto* all = SceneObject::Find("Tickets")->Pose().Find("Text")->Get<Label>();
    EXPECT_EQ(won->Text(), "45");

    SceneObject::Find("Background")->Get<Button>()->Click();
    EXPECT_EQ(ads.videosShown, 1) << "a tap anywhere takes the offer";
    EXPECT_EQ(Money(), 220) << "watched is watched";
    runtime.StepFor(0.8f);
    EXPECT_EQ(won->Text(), "120");
    EXPECT_EQ(all->Text(), "100");
    runtime.StepFor(2);
    EXPECT_EQ(all->Text(), "220");
}

TEST_F(ResultScreenTest, MoreTicketsMayBeFree) {
    Services::Container().AddSingletonService<MoodyAds, IAdvertisingManager>(&ads);
    ads.settings.showAdsState = RewardedVideoShowingAdsState::FreeReward;
    ads.settings.reward = 75;
    Show();
    runtime.StepFor(2);
    TapTwice("Background");
    EXPECT_EQ(Money(), 220);
    EXPECT_EQ(ads.videosShown, 0);
}

TEST_F(ResultScreenTest, AVideoMultipliesWhatABonusLevelHasBrought) {
    AbTestData::Instance().levels = "b1";
    Services::Container().AddSingletonService<MoodyAds, IAdvertisingManager>(&ads);
    ads.isReady = true;
    ads.settings.reward = 3;
    Show();
    runtime.StepFor(2);
    SceneObject::Find("Background")->Get<Button>()->Click();
    EXPECT_EQ(Money(), 100 + 3 * 45);
}
