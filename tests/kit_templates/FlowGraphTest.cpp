#include "analytics/abtests/AbTestService.h"
#include "engine/json/Json.h"
#include "engine/json/ValueReader.h"
#include "engine/loop/Runtime.h"
#include "framework/services/ServiceFluentDescriptor.h"
#include "framework/services/Services.h"
#include "kit_templates/flow/FlowKitBuilder.h"
#include "kit_templates/flow/FlowSequencer.h"
#include "kit_templates/flow/TambrelFlowAbTestData.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Kit;

namespace {

TEST(FlowGraph, IsNotBuiltBeforeItsValuesAreReady) {
    Runtime runtime;
    Tambrel::Services::CreateServiceSingleton<Tambrel::IAbTestService>(std::make_shared<Analytics::AbTestService>());
    FlowSequencer flow;
    EXPECT_THROW(FlowKitBuilder::BuildTambrel(flow), InvalidOperation);
    EXPECT_TRUE(flow.States().empty());
}

TEST(FlowGraph, AManifestChangesOneScheduleForThoseWhoHoldItAndLeavesThePreset) {
    TambrelFlowAbTestData data;
    const auto powerMeter = data.GetRewardsSettings().at(4);
    ValueReader().ReadFields(ClassOf<TambrelFlowAbTestData>(), &data, ParseJson(R"({"tambrelFlowRewardSettings": [
        {"PlacementName": "PowerMeterReward", "RvSettings": {"RewardedMain": [1], "RewardValue": 7}}]})"));
    EXPECT_EQ(data.GetRewardsSettings().size(), 6u);
    EXPECT_EQ(powerMeter.RvSettings->RewardValue, 7);
    EXPECT_EQ(powerMeter.RvSettings->RewardedMain.size(), 1u);
    EXPECT_EQ(TambrelFlowAbTestData().GetRewardsSettings().at(4).RvSettings->RewardValue, 1);
}

}  // namespace
