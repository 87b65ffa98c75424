/*
 * Keeps a list of classes by name and looks the classes up anew whenever they are needed.
 */
#include "framework/contracts/RequiredAbDataStorage.h"

using namespace Engine;

namespace Tambrel {

void RequiredAbDataStorage::Describe(Describer<RequiredAbDataStorage>& type) {
    type.Base<AssetSingleton>();
    ENGINE_FIELDS(RequiredAbDataStorage, requiredAbDataClasses);
}
ENGINE_REGISTER(RequiredAbDataStorage);

void RequiredAbDataStorage::AddTestData(const Class& type) {
    // Compares the classes that the names lead to, not the names, so another spelling of the same
    // class also counts as present.
    if (std::ranges::find(requiredAbDataClasses, &type, &Class::Find) != requiredAbDataClasses.end()) return;
    requiredAbDataClasses.push_back(TypeNames::InContent(type.FullName()));
}

void RequiredAbDataStorage::RemoveTestData(const Class& type) {
    // Removes every entry that leads to this class, however it is spelt.
    std::erase_if(requiredAbDataClasses, [&](const std::string& name) { return Class::Find(name) == &type; });
}

std::vector<const Class*> RequiredAbDataStorage::GetAllTestDataTypes() const {
    std::vector<const Class*> types;
    for (const std::string& name : requiredAbDataClasses) types.push_back(Class::Find(name));
    return types;
}

}  // namespace Tambrel
