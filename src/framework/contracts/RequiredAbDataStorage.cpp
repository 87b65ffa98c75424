#include "framework/contracts/RequiredAbDataStorage.h"

#include "engine/core/Log.h"

using namespace Engine;

namespace Tambrel {

void RequiredAbDataStorage::Describe(Describer<RequiredAbDataStorage>& type) {
    type.Base<DataAsset>();
    type.Field("requiredAbDataClasses", &RequiredAbDataStorage::requiredAbDataClasses);
}
ENGINE_REGISTER(RequiredAbDataStorage);

std::vector<const Class*> RequiredAbDataStorage::GetAllTestDataTypes() const {
    std::vector<const Class*> types;
    for (const std::string& name : requiredAbDataClasses) {
        if (const Class* type = Class::Find(name)) types.push_back(type);
        else Log::Error("There is no A/B data " + name + ".", this);
    }
    return types;
}

}  // namespace Tambrel
