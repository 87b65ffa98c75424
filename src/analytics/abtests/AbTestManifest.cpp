#include "analytics/abtests/AbTestManifest.h"

#include "analytics/abtests/AbTestServiceUtils.h"

using namespace Engine;
using namespace Tambrel;

namespace Analytics {

void AbTestManifest::Describe(Describer<AbTestManifest>& type) {
    type.Field("ETag", &AbTestManifest::eTag);
    ENGINE_FIELDS(AbTestManifest, RemoteConfigVersion);
    DescribeJsonObject(type, "RemoteConfigData", &AbTestManifest::RemoteConfigData);
    type.Field("AbTestGroupName", &AbTestManifest::groupName);
    DescribeJsonObject(type, "AbTestData", &AbTestManifest::AbTestData);
}

void AbTestManifest::PopulateTestsData(const AbTestsData& testsData) const {
    const JsonSerializer serializer =
        AbTestServiceUtils::CreateDefaultJsonSerializer(AbTestServiceUtils::CreateAdvancedJsonSerializerSettings());
    for (const auto& [type, data] : testsData) {
        void* object = dynamic_cast<void*>(data.get());
        serializer.Populate(RemoteConfigData, *type, object);
        serializer.Populate(AbTestData, *type, object);
    }
}

void AbTestManifest::SetRemoteConfig(const IRemoteConfigModel* config) {
    RemoteConfigVersion = config ? config->Version() : std::nullopt;
    RemoteConfigData = config ? config->Data() : Json();
}

std::string AbTestManifest::RemoteConfigAlias() const {
    return RemoteConfigData.is_null() ? DefaultGroupName : RemoteConfigVersion.value_or("") + "_default";
}

}  // namespace Analytics
