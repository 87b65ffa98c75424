/*
 * Converts the player's manifest to the JSON that is stored and back. Reading gives null when
 * ApiClient can't make a manifest of that JSON.
 */
#include "analytics/abtests/AbTestServiceData.h"

#include "analytics/abtests/ApiClient.h"

using namespace Engine;

namespace Analytics {

// The modified mark isn't described, so it is no part of the stored form.
void AbTestServiceData::Describe(Describer<AbTestServiceData>& type) {
    type.Field("ManifestVersion", &AbTestServiceData::manifestVersion);
    type.Field("ManifestData", &AbTestServiceData::manifestData);
}

std::shared_ptr<Tambrel::IAbTestManifestInfo> AbTestServiceData::GetManifestInfo() const {
    const std::optional<AbTestManifest> manifest = ApiClient::CreateManifestFromJson(manifestData);
    return manifest ? std::make_shared<AbTestManifest>(*manifest) : nullptr;
}

void AbTestServiceData::SetManifest(const AbTestManifest& manifest) {
    manifestVersion = CurrentManifestVersion;
    manifestData = ToJson(manifest);
    SetModified();
}

}  // namespace Analytics
