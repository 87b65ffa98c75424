#include "services/data/rewards/RewardItemTypesPicker.h"

#include "engine/core/Text.h"
#include "services/data/DataHub.h"
#include "services/data/TargetsData.h"
#include "services/player/Skins.h"

#include <algorithm>
#include <array>

using namespace Engine;

namespace Tambrel::RewardItemTypesPicker {

template <class T>
static std::vector<T> GetAvailableTypes() {
    static constexpr std::array leftOut = {"bonus", "kitchen", "pirates", "isles", "none"};
    std::vector<T> types = ValuesOf<T>();
    std::erase_if(types, [](T type) {
        const std::string name = ToLower(NameOf(type));
        const auto isIn = [&](const auto& items) { return std::ranges::count(items, InventoryItem(type)) > 0; };
        return std::ranges::any_of(leftOut, [&](const char* word) { return name.find(word) != std::string::npos; }) ||
               isIn(Skins::StartingInventoryItems()) || isIn(Skins::UnicornItems());
    });
    return types;
}

std::vector<CannonSkinType> GetCannonSkinTypes() { return GetAvailableTypes<CannonSkinType>(); }
std::vector<GrindableType> GetGrindableTypes() { return GetAvailableTypes<GrindableType>(); }
std::vector<GrinderSkinType> GetGrinderSkinTypes() { return GetAvailableTypes<GrinderSkinType>(); }

std::vector<TargetType> GetTargetTypes() {
    std::vector<TargetType> types = GetTypesBySet(TargetTypeSet::Common);
    for (const TargetType owned : DataHub::Targets().targetsUnlockedByDefault) std::erase(types, owned);
    return types;
}

}  // namespace Tambrel::RewardItemTypesPicker
