/*
 * Writes the name of an object's class into its JSON and uses that name to rebuild the right
 * subclass. Read looks the class up, makes a new object of it and only then fills in the members.
 */
#include "services/rewards/PolymorphicObject.h"

#include "engine/json/Json.h"

using namespace Engine;

namespace Tambrel {

static constexpr const char* storedClassMember = "AssemblyQualifiedName";

void PolymorphicObject::Describe(Describer<PolymorphicObject>& type) {
    // The setter does nothing: Read has already made an object of the named class.
    type.Property<std::string>(storedClassMember, &PolymorphicObject::AssemblyQualifiedName,
                               [](PolymorphicObject&, const std::string&) {});
}

std::string PolymorphicObject::AssemblyQualifiedName() const {
    for (const Class* type : Class::AllThatAre<PolymorphicObject>()) {
        // Compares the exact class, so an unregistered subclass of a registered one isn't stored
        // as its parent.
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
    if (!type || !type->Is(wanted)) throw InvalidCast(name + " is no " + wanted.Name() + ".");

    const std::shared_ptr<void> made = type->Create();
    auto* part = static_cast<PolymorphicObject*>(type->Cast(made.get(), ClassOf<PolymorphicObject>()));
    FillFromJson(*part, members);
    // Shares ownership with made, but points at the PolymorphicObject inside it.
    return {made, part};
}

}  // namespace Tambrel
