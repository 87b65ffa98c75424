/*
 * Turns the sectors of the wheel into JSON and back, so that they can be kept as text. ToJson
 * writes what the Describe methods list, the class name among it; FromJson finds the class by that
 * name, creates it and fills it in. What Read throws ends in RouletteRewardInfo::FromJson, which
 * logs it and gives null.
 */
#include "services/rewards/RouletteRewardInfo.h"

#include "engine/core/Log.h"
#include "engine/json/Json.h"
#include "services/shop/IShopService.h"

using namespace Engine;

namespace Tambrel {

static constexpr const char* storedClassMember = "AssemblyQualifiedName";

void PolymorphicObject::Describe(Describer<PolymorphicObject>& type) {
    // The name is written but ignored when read, as the object's class is settled by then.
    type.Property<std::string>(storedClassMember, &PolymorphicObject::AssemblyQualifiedName,
                               [](PolymorphicObject&, const std::string&) {});
}

std::string PolymorphicObject::AssemblyQualifiedName() const {
    for (const Class* type : Class::AllThatAre<PolymorphicObject>()) {
        if (type->Type() == typeid(*this)) return type->FullName();
    }
    throw InvalidOperation("A class that isn't registered can't be stored.");
}

std::shared_ptr<PolymorphicObject> PolymorphicObject::Read(const std::string& json, const Class& wanted) {
    const Json members = ParseJson(json);
    if (!members.is_object() || !members.contains(storedClassMember) || !members[storedClassMember].is_string()) {
        throw FormatError("The text names no class.");
    }
    const std::string name = members[storedClassMember].get<std::string>();
    const Class* type = Class::Find(name);
    // This check is what makes the static cast in the template FromJson valid.
    if (!type || !type->Is(wanted)) throw InvalidCast(name + " is no " + wanted.Name() + ".");

    const std::shared_ptr<void> made = type->Create();
    // Create gives an untyped pointer, so the class itself has to find the base part; a plain cast
    // from void would assume that it lies at the very start.
    auto* part = static_cast<PolymorphicObject*>(type->Cast(made.get(), ClassOf<PolymorphicObject>()));
    FillFromJson(*part, members);
    return {made, part};
}

void RouletteRewardInfo::Describe(Describer<RouletteRewardInfo>& type) {
    type.Base<PolymorphicObject>();
    ENGINE_FIELDS(RouletteRewardInfo, WeightFromPack);
}

void CurrencyRouletteRewardInfo::Describe(Describer<CurrencyRouletteRewardInfo>& type) {
    type.Base<RouletteRewardInfo>();
    ENGINE_FIELDS(CurrencyRouletteRewardInfo, value);
}
// AssemblyQualifiedName searches the registered classes alone, so a new kind of reward needs such
// a line before it can be stored.
ENGINE_REGISTER(CurrencyRouletteRewardInfo);

void CannonRouletteRewardInfo::Describe(Describer<CannonRouletteRewardInfo>& type) {
    type.Base<RouletteRewardInfo>();
    // The field starts with a small letter here because SkinType is a method in this class, unlike
    // in the three below.
    ENGINE_FIELDS(CannonRouletteRewardInfo, skinType);
}
ENGINE_REGISTER(CannonRouletteRewardInfo);

void GrindableRouletteRewardInfo::Describe(Describer<GrindableRouletteRewardInfo>& type) {
    // ItemRouletteRewardInfo, which lies between the two, adds no fields and is passed over.
    type.Base<RouletteRewardInfo>();
    ENGINE_FIELDS(GrindableRouletteRewardInfo, SkinType);
}
ENGINE_REGISTER(GrindableRouletteRewardInfo);

void GrinderRouletteRewardInfo::Describe(Describer<GrinderRouletteRewardInfo>& type) {
    type.Base<RouletteRewardInfo>();
    ENGINE_FIELDS(GrinderRouletteRewardInfo, SkinType);
}
ENGINE_REGISTER(GrinderRouletteRewardInfo);

void TargetRouletteRewardInfo::Describe(Describer<TargetRouletteRewardInfo>& type) {
    type.Base<RouletteRewardInfo>();
    ENGINE_FIELDS(TargetRouletteRewardInfo, SkinType);
}
ENGINE_REGISTER(TargetRouletteRewardInfo);

bool ItemRouletteRewardInfo::IsAvailable(const IShopService& shop) const {
    // There must be an item: the four subclasses return their skin, and the currency, which has
    // none, doesn't derive from ItemRouletteRewardInfo.
    return shop.IsLocked(*CreateInventoryItem());
}

std::string RouletteRewardInfo::ToJson() const { return ToJsonText(*this, {.hasEnumerationNumbers = true}); }

std::shared_ptr<RouletteRewardInfo> RouletteRewardInfo::FromJson(const std::string& json) {
    try {
        return PolymorphicObject::FromJson<RouletteRewardInfo>(json);
    } catch (const std::exception& error) {
        Log::Warning("A stored reward of the wheel of fortune is left out: " + std::string(error.what()));
        return nullptr;
    }
}

}  // namespace Tambrel
