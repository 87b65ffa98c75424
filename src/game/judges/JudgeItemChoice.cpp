#include "game/judges/JudgeItemChoice.h"

#include "framework/RandomPicks.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

namespace {

ItemType KindOf(const JudgesData& data, JudgeItemType item) {
    const auto found = std::ranges::find(data.Items, item, &JudgeItemData::JudgeItemType);
    return found == data.Items.end() ? ItemType::None : found->ItemType;
}

}  // namespace

JudgeItemType ChooseJudgeItem(const JudgesData& data, EnvironmentType environment, Random& random) {
    constexpr float smallestSillyChance = 0.01f;
    const JudgesEnvironmentData& place = data.GetEnvironment(environment);
    const ItemType kind =
        random.Unit() <= place.SillyItemChance + smallestSillyChance ? ItemType::Silly : ItemType::Regular;

    std::vector<JudgeItemType> choice;
    std::ranges::copy_if(place.JudgeItemTypes, std::back_inserter(choice),
                         [&](JudgeItemType item) { return KindOf(data, item) == kind; });
    // No judge stays with empty hands.
    if (choice.empty()) choice = place.JudgeItemTypes;
    if (choice.empty()) return JudgeItemType::ScoreTable;
    return RandomObject(choice, random);
}

JudgeItemType GetJudgeItem(const JudgesData& data, ItemType kind, int index) {
    JudgeItemType found = JudgeItemType::ScoreTable;
    for (const JudgeItemData& item : data.Items) {
        if (item.ItemType != kind) continue;
        found = item.JudgeItemType;
        if (index-- == 0) break;
    }
    return found;
}

}  // namespace Tambrel
