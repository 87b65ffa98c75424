/*
 * Gathers what the A/B service starts with: one object for each usable required class, and the
 * client that fetches the manifest. The map of objects is shared with the service, so values
 * filled there show up here.
 */
#include "analytics/abtests/AbTestServiceSettings.h"

#include "analytics/RegisteredClass.h"
#include "analytics/abtests/AbTestServiceUtils.h"
#include "analytics/abtests/TestApiClient.h"
#include "analytics/abtests/WebApiClient.h"
#include "device/ServerSettings.h"
#include "engine/core/Log.h"
#include "framework/contracts/Analytics.h"
#include "framework/contracts/RequiredAbDataStorage.h"
#include "framework/services/Services.h"

using namespace Engine;
using namespace Tambrel;

namespace Analytics {

AbTestServiceSettings::AbTestServiceSettings() : Endpoint(ServerSettings::Instance().abTestEndpoint) {
    const RequiredAbDataStorage& required = RequiredAbDataStorage::Instance();
    const std::vector<const Class*> types = required.GetAllTestDataTypes();
    for (size_t i = 0; i < types.size(); ++i) {
        const Class* type = types[i];
        // A null entry has no class to ask, so that test comes first. The index leads to the name
        // for the message.
        if (!type || type->IsAbstract() || !type->Is(ClassOf<IAbTestData>())) {
            Log::Error(required.requiredAbDataClasses[i] + " is no A/B data.", &required);
            continue;
        }
        // The stored pointer shares ownership of the whole object but points to its IAbTestData
        // part, which may lie at another address.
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

// An unregistered class throws; objects before it in the list have been added by then.
void AbTestServiceSettings::SetTestData(const std::vector<std::shared_ptr<IAbTestData>>& objects) {
    for (const auto& object : objects) (*testsData)[&RegisteredClassOf(*object)] = object;
}

std::shared_ptr<IApiClient> AbTestServiceSettings::CreateApiClient() {
    // Looked up at the first call and not at construction, so a manager added in between is found.
    if (!eventLogger) eventLogger = Services::AnalyticsManager();
    if (!eventLogger)
        Log::Warning("A/B test service requires analytics service. Please set it up before build release.");
    // A test path, even an empty one, takes precedence over Endpoint.
    if (testManifestAssetPath) return std::make_shared<TestApiClient>(eventLogger, *testManifestAssetPath);
    return std::make_shared<WebApiClient>(eventLogger, Endpoint, AbTestServiceUtils::FormatProjectName(ProjectName));
}

}  // namespace Analytics
