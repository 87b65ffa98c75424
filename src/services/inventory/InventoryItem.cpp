#include "services/inventory/InventoryItem.h"

#include "engine/core/Errors.h"
#include "engine/core/Text.h"

using namespace Engine;

namespace Tambrel {

TargetTypeSet GetTypeSet(TargetType type) {
    const std::string name = Engine::NameOf(type);
    const std::string_view set = std::string_view(name).substr(0, name.find('_'));
    for (const Engine::Enumeration::Value& value : Engine::EnumOf<TargetTypeSet>().Values()) {
        if (value.name == set) return static_cast<TargetTypeSet>(value.number);
    }
    return TargetTypeSet::None;
}

std::vector<TargetType> GetTypesBySet(TargetTypeSet set) {
    std::vector<TargetType> types = Engine::ValuesOf<TargetType>();
    std::erase_if(types, [set](TargetType type) { return GetTypeSet(type) != set; });
    return types;
}

template <class E>
E InventoryItem::As() const {
    if (const std::optional<E> found = value.As<E>()) return *found;
    throw InvalidCast(ToString() + " is no " + EnumOf<E>().Name() + ".");
}
template CannonSkinType InventoryItem::As() const;
template GrindableType InventoryItem::As() const;
template GrinderSkinType InventoryItem::As() const;
template TargetType InventoryItem::As() const;

std::string InventoryItem::ToString() const { return NameOf(type) + "_" + value.Name(); }

std::string InventoryItem::ToStored() const {
    return std::to_string(static_cast<int>(type)) + "_" + std::to_string(value.number);
}

std::optional<InventoryItem> InventoryItem::FromStored(std::string_view text) {
    const size_t line = text.find('_');
    if (line == std::string_view::npos) return std::nullopt;
    const std::optional<InventoryItemType> type = ParseEnum<InventoryItemType>(text.substr(0, line));
    const std::optional<int64_t> number = ParseInteger(text.substr(line + 1));
    return type && number ? FromNumber(*type, *number) : std::nullopt;
}

AnyEnum InventoryItem::AsEnum(InventoryItemType itemType, int64_t number) {
    if (const std::optional<InventoryItem> item = FromNumber(itemType, number)) return item->value;
    throw ArgumentOutOfRange("itemType");
}

std::optional<InventoryItem> InventoryItem::FromNumber(InventoryItemType itemType, int64_t number) {
    switch (itemType) {
        case InventoryItemType::Cannon: return static_cast<CannonSkinType>(number);
        case InventoryItemType::Grindable: return static_cast<GrindableType>(number);
        case InventoryItemType::Grinder: return static_cast<GrinderSkinType>(number);
        case InventoryItemType::Target: return static_cast<TargetType>(number);
        default: return std::nullopt;
    }
}

}  // namespace Tambrel
