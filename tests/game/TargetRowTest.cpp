/*
 * Checks the table of weights that decides which target may follow which, and the rows of targets
 * planned from it. The tests of both share one small table, read from text whose header names the
 * columns and whose further lines each begin with the target that came before. Rows take a seeded
 * random source, so each run draws the same targets.
 */
#include "engine/core/Errors.h"
#include "game/shooting/targets/generation/TargetRowPlan.h"
#include "services/data/TargetsData.h"

#include <gmock/gmock.h>

#include <algorithm>

using namespace Engine;
using namespace Tambrel;
using enum TargetType;

namespace {

// The row names the target before and the column the one that may come next, so a lamp can follow
// Common_WC but not another lamp.
const TargetsGenerationWeightsTable weights(
    "after, Common_Lamp, Common_WC, Common_Tower\n"
    "Common_Lamp, 0, 10, 0\n"
    "Common_WC, 30, 10, 50%\n"
    "Common_Tower, 0, 0, 0\n");

}  // namespace

TEST(TargetWeights, ASharedWeightCountsOnlyWhatCanStandThere) {
    // The 50% is half the sum of the plain weights asked for: 30 + 10 gives 20 here, and 10 alone
    // gives 5 in the next check.
    EXPECT_EQ(weights.GetWeightsAfter(Common_WC, {Common_Lamp, Common_WC, Common_Tower}),
              (std::vector{30.0f, 10.0f, 20.0f}));
    EXPECT_EQ(weights.GetWeightsAfter(Common_WC, {Common_WC, Common_Tower}), (std::vector{10.0f, 5.0f}));
    EXPECT_THROW(weights.GetWeightsAfter(Common_Llama, {Common_WC}), KeyMissing);
}

TEST(TargetWeights, CellsAsDesignersWriteThem) {
    struct Case {
        const char* text;
        float value;
        const char* written;
    };
    // A space before the percent sign makes 12 a plain weight, as its written form shows, and a
    // minus is dropped.
    const Case cases[] = {{"7.25%", 7.25f, "7.25%"}, {" 12 %", 12, "12"}, {"7.", 7, "7"}, {"-5", 5, "5"}};
    for (const Case& c : cases) {
        const auto weight = TargetsGenerationWeight::Deserialize(c.text);
        ASSERT_TRUE(weight) << c.text;
        EXPECT_EQ(weight->value, c.value) << c.text;
        EXPECT_EQ(weight->Serialize(), c.written) << c.text;
    }
    EXPECT_FALSE(TargetsGenerationWeight::Deserialize("many"));
}

TEST(TargetWeights, FaultsNameTheLine) {
    struct Case {
        const char* line;
        const char* message;
    };
    // The header has two columns, so each line needs two cells, and at least one of them must be
    // more than a percentage.
    const Case cases[] = {
        {"Common_WC,,1", "Source line Common_WC invalid cell "},
        {"Common_WC,5%,1%", "Source line Common_WC is invalid"},
        {"Common_WC,5", "Source line Common_WC is too short"},
        {"Common_Duck,1,1", "No target is called Common_Duck."},
    };
    for (const Case& c : cases) {
        EXPECT_THAT([&] { TargetsGenerationWeightsTable(std::string("after,Common_Lamp,Common_WC\n") + c.line); },
                    testing::ThrowsMessage<Error>(c.message))
            << c.line;
    }
}

TEST(TargetRow, EachTargetDecidesWhatFollows) {
    Random random(1);
    // Both cells after Common_Lamp are 0 for this pool, yet the row still has to reach its length
    // of 3.
    const TargetRowPlan row({Common_Lamp, Common_Tower}, 3, weights, random);
    EXPECT_EQ(row.Types(), std::vector(3, Common_Lamp))
        << "the last of the pool never begins, and nothing may follow a lamp";
}

TEST(TargetRow, KeysAndNewTargetsFindTheirPlaces) {
    const std::vector<TargetType> pool = {Common_Lamp, Common_WC};
    for (uint64_t seed = 1; seed < 40; ++seed) {
        Random random(seed);
        TargetRowPlan row(pool, 4, weights, random);
        row.PlaceKey(1, {Common_Shield_Gold});
        row.Show(Common_Llama);
        EXPECT_EQ(row.Types()[1], Surprise_Key) << "a new target never takes the key's place";
        EXPECT_EQ(std::ranges::count(row.Types(), Common_Llama), 1);
        EXPECT_EQ(row.HealthOf(Surprise_Key), 0);
        // The key has no health, so the other three of the four places share a total of 1.
        EXPECT_FLOAT_EQ(row.HealthOf(Common_Llama) * 3, 1) << "a perfect shot breaks them all";
    }
    Random random(1);
    TargetRowPlan row(pool, 4, weights, random);
    // An index past the end means the last place, here 3, and the shield stands just before the
    // key.
    row.PlaceKey(20, {Common_Shield_Gold});
    EXPECT_EQ(row.Types()[3], Surprise_Key);
    EXPECT_EQ(row.Types()[2], Common_Shield_Gold);
}
