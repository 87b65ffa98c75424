#include "engine/json/JsonText.h"
#include "framework/contracts/SamplingAbTestData.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Tambrel;

TEST(AbTestDataTest, TheManifestReplacesDefaults) {
    AbTestPopupData popup;
    EXPECT_TRUE(popup.IsShowGdprPopup());
    FillFromJsonText(popup, R"({"AttPopupTargetIosVersion": "1.00", "unknown": 1})");
    EXPECT_TRUE(popup.IsShowAttPopup());
    EXPECT_THROW(popup.SetAttPopupTargetIosVersion("14"), FormatError);
    EXPECT_EQ(popup.AttPopupTargetIosVersion(), "1.0");

    ModulesSamplingAbTestData sampling;
    EXPECT_EQ(sampling.SamplingTestDataPerModule.Count(), 3u);
    FillFromJsonText(sampling, R"({"SamplingTestDataPerModule": {"Own": {"SamplingDropPercent": 10}}})");
    ASSERT_EQ(sampling.SamplingTestDataPerModule.Count(), 1u);
    EXPECT_EQ(sampling.SamplingTestDataPerModule.At("Own").SamplingDropPercent, 10);
}
