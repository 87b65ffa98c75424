#include "TestFolder.h"
#include "engine/drawing/Picture.h"
#include "engine/loop/Runtime.h"
#include "engine/resources/Resources.h"
#include "framework/state/DataStateService.h"
#include "kit_templates/prizes/PrizePoolManager.h"

#include <gmock/gmock.h>

using namespace Engine;
using namespace Kit;

namespace {

struct PrizePoolTest : testing::Test {
    using Lists = std::vector<std::string>;

    PrizePoolTest() { Restart(); }

    void Restart() {
        runtime.reset();
        runtime.emplace(RuntimeSettings{.dataFolder = folder});
        Tambrel::DataStateService::Instance();
        Pool().SetPoolFromAbTest({{"a", {"a1", "a2"}}, {"b", {"b1"}}, {"c", {"c1", "c2"}}});
    }
    static PrizePoolManager& Pool() { return PrizePoolManager::Instance(); }
    static std::string Next(const std::string& caller, const Lists& lists, bool receives) {
        const auto prize = Pool().GetNextPrize(caller, lists, receives);
        return prize ? prize->Id() : "none";
    }

    const Lists all = {"a", "b", "c"};
    TestFolder folder;
    std::optional<Runtime> runtime;
};

TEST_F(PrizePoolTest, ListsTakeTurnsAcrossRunsUntilAllIsGiven) {
    for (const char* expected : {"a1", "b1", "c1", "a2", "c2", "none"}) {
        EXPECT_EQ(Next("chest", all, true), expected);
        Restart();
    }
    EXPECT_EQ(Tambrel::CustomPrefs::GetInt("prize_pool.received.b1", 0), 1);
    EXPECT_EQ(Pool().GetReceivedRewards({"b", "a", "b"}).size(), 4u);

    Pool().MarkAllAsNotReceived();
    Restart();
    EXPECT_EQ(Next("chest", {"b", "a"}, true), "b1") << "its place in the turn is beyond these two";
}

TEST_F(PrizePoolTest, AReservedPrizeWaitsForItsCaller) {
    EXPECT_EQ(Next("chest", all, false), "a1");
    EXPECT_EQ(Next("wheel", all, false), "a2");
    Restart();
    EXPECT_EQ(Next("chest", {}, true), "none");
    EXPECT_EQ(Next("chest", all, true), "a1");
    EXPECT_TRUE(Pool().CanBeReceived(SimplePrizeInfo("a1")));
    Pool().MarkAsReceived(SimplePrizeInfo("a1"));
    EXPECT_EQ(Next("chest", all, false), "b1");

    EXPECT_EQ(Next("wheel", {"b", "c"}, false), "c1") << "its own isn't in these lists, and b1 is the chest's";
    EXPECT_EQ(Next("shop", {"a"}, false), "a2") << "which the wheel has let go";
    EXPECT_THAT([] { Next("shop", {"x"}, false); },
                testing::ThrowsMessage<KeyMissing>(testing::StrEq("List x not found in prizes pool.")));
}

TEST_F(PrizePoolTest, TheSamplePoolsLinksLeadToContent) {
    auto& sample = SamplePrizePoolManager::Instance();
    ASSERT_EQ(sample.PoolsList().size(), 4u);
    while (const auto prize = sample.GetNextPrize("test", sample.PoolsList(), true)) {
        EXPECT_TRUE(Resources::Exists(prize->icon.ResourcePath(), ClassOf<Picture>())) << prize->id;
        EXPECT_TRUE(Resources::Exists(prize->prizeTemplate.ResourcePath(), ClassOf<Template>())) << prize->id;
    }
    EXPECT_FALSE(sample.CanBeReceived("bone"));
}

}  // namespace
