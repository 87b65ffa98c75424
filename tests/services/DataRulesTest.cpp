#include "TestFolder.h"
#include "engine/loop/Runtime.h"
#include "engine/resources/ContentCheck.h"

#include <gmock/gmock.h>

using namespace Engine;
using testing::Contains;
using testing::HasSubstr;

TEST(DataRules, WhatAPlayerShootsAtHasALineAndAColumn) {
    const TestFolder content;
    content.Write("Data/Targets/Weights.csv", "after,Common_Lamp,Common_Clock\nCommon_Lamp,1,1\nCommon_WC,1,1\n");
    content.Write("Data/Targets/Data_Targets.yaml",
                  "{class: TargetsData, targetsGenerationWeightsText: Data/Targets/Weights,"
                  " targetsUnlockedByDefault: [Common_Lamp, Common_WC]}");
    content.Write("Data/Shop/Data_Shop.yaml", "{class: ShopData, rewardItems: {Target: [Data/Shop/Clock]}}");
    content.Write("Data/Shop/Clock.yaml", "{class: TargetRewardItemAsset, targetType: Common_Clock}");

    Runtime runtime({.contentFolder = content});
    std::vector<std::string> faults;
    for (const ContentProblem& problem : ContentCheck::Run()) faults.push_back(problem.ToText());
    EXPECT_THAT(faults, Contains(HasSubstr("a line and a column for Common_WC")));
    EXPECT_THAT(faults, Contains(HasSubstr("a line and a column for Common_Clock")));
    EXPECT_THAT(faults, Not(Contains(HasSubstr("column for Common_Lamp"))));
}
