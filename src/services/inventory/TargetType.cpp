#include "services/inventory/TargetType.h"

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

}  // namespace Tambrel
