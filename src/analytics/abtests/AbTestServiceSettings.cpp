#include "analytics/abtests/AbTestServiceSettings.h"

#include "analytics/RegisteredClass.h"
#include "engine/core/Log.h"
#include "engine/resources/Resources.h"
#include "framework/contracts/RequiredAbDataStorage.h"

using namespace Engine;
using namespace Tambrel;

namespace Analytics {

AbTestServiceSettings::AbTestServiceSettings() {
    for (const Class* type : RequiredAbDataStorage::Instance().GetAllTestDataTypes()) {
        if (type->IsAbstract() || !type->Is(ClassOf<IAbTestData>())) {
            Log::Error(type->Name() + " is no A/B data.");
            continue;
        }
        const std::shared_ptr<void> object = type->Create();
        (*testsData)[type] = {object, static_cast<IAbTestData*>(type->Cast(object.get(), ClassOf<IAbTestData>()))};
    }
}

AbTestServiceSettings::AbTestServiceSettings(std::string assetPath) : AbTestServiceSettings() {
    testManifestAssetPath = std::move(assetPath);
}

std::vector<std::shared_ptr<IAbTestData>> AbTestServiceSettings::TestData() const {
    std::vector<std::shared_ptr<IAbTestData>> objects;
    for (const auto& [type, object] : *testsData) objects.push_back(object);
    return objects;
}

void AbTestServiceSettings::SetTestData(const std::vector<std::shared_ptr<IAbTestData>>& objects) {
    for (const auto& object : objects) (*testsData)[&RegisteredClassOf(*object)] = object;
}

}  // namespace Analytics
