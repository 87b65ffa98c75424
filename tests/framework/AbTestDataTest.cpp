#include "engine/json/JsonText.h"
#include "framework/contracts/SamplingAbTestData.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Tambrel;

TEST(AbTestDataTest, VersionsAreOrderedPartByPart) {
    const char* const rising[] = {"1", "1.0", "1.0.0", "1.2", "1.10", "2.0"};
    for (size_t i = 1; i < std::size(rising); ++i) {
        EXPECT_LT(*Version::Parse(rising[i - 1]), *Version::Parse(rising[i])) << rising[i];
    }
    for (const char* wrong : {"", "1.", "1.x", "-1", "1.+2"}) EXPECT_FALSE(Version::Parse(wrong)) << wrong;
}

TEST(AbTestDataTest, TheManifestReplacesDefaults) {
    AbTestPopupData popup;
    EXPECT_TRUE(popup.IsShowGdprPopup());
    FillFromJsonText(popup, R"({"AttPopupTargetIosVersion": "1.0", "unknown": 1})");
    EXPECT_TRUE(popup.IsShowAttPopup());

    ModulesSamplingAbTestData sampling;
    EXPECT_EQ(sampling.SamplingTestDataPerModule.Count(), 3u);
    FillFromJsonText(sampling, R"({"SamplingTestDataPerModule": {"Own": {"SamplingDropPercent": 10}}})");
    ASSERT_EQ(sampling.SamplingTestDataPerModule.Count(), 1u);
    EXPECT_EQ(sampling.SamplingTestDataPerModule.At("Own").SamplingDropPercent, 10);
}
