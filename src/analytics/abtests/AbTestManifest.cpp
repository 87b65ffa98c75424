/*
 * Carries a manifest's values into the game's A/B objects. PopulateTestsData applies the values
 * for everybody and then the group's to each object, and afterwards warns of names that no object
 * has a field for.
 */
#include "analytics/abtests/AbTestManifest.h"

#include "analytics/abtests/AbTestServiceUtils.h"
#include "engine/core/Log.h"

#include <algorithm>

using namespace Engine;
using namespace Tambrel;

namespace Analytics {

// Without the warning nobody would notice a slip in a name: it changes nothing.
static void WarnOfUnknownNames(const Json& members, const AbTestsData& testsData) {
    // Either half may be null, and then there are no names to check.
    if (!members.is_object()) return;
    for (const auto& [name, value] : members.items()) {
        // The group's share stands among its values but is meant for the draw, so it needs no
        // field.
        const bool isKnown =
            name == AbTestManifest::GroupShareName ||
            std::ranges::any_of(testsData, [&](const auto& entry) { return entry.first->FindField(name, true); });
        if (!isKnown) Log::Warning("The A/B value " + name + " is skipped: There is none of this name.");
    }
}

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
        // The address of the whole object, which can differ from that of its IAbTestData part.
        void* object = dynamic_cast<void*>(data.get());
        serializer.Populate(RemoteConfigData, *type, object);
        serializer.Populate(AbTestData, *type, object);
    }
    WarnOfUnknownNames(RemoteConfigData, testsData);
    WarnOfUnknownNames(AbTestData, testsData);
}

void AbTestManifest::SetRemoteConfig(const IRemoteConfigModel* config) {
    RemoteConfigVersion = config ? config->Version() : std::nullopt;
    RemoteConfigData = config ? config->Data() : Json();
}

// Version "12" gives "12_default", data without a version "_default", and no data "hardcoded".
std::string AbTestManifest::RemoteConfigAlias() const {
    return RemoteConfigData.is_null() ? DefaultGroupName : RemoteConfigVersion.value_or("") + "_default";
}

}  // namespace Analytics
