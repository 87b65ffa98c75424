/*
 * Holds the stored manifest as JSON, together with a mark that tells AbTestService whether to save
 * it after the start.
 */
#pragma once
#include "analytics/abtests/AbTestManifest.h"

namespace Analytics {

// The player's manifest with the version of its stored form.
class AbTestServiceData final : public Tambrel::IAbTestServiceData {
public:
    // AbTestService loads, saves and removes the data under this one key; with another key, data
    // stored earlier would no longer be found.
    static constexpr const char* StoragePath = "ab_service_data_storage";
    static constexpr const char* CurrentManifestVersion = "2.0";

    static void Describe(Engine::Describer<AbTestServiceData>& type);

    const std::string& ManifestVersion() const override { return manifestVersion; }
    // The plain setters don't set the mark. Whoever changes data through them must call
    // SetModified, or Start won't save it.
    void SetManifestVersion(std::string version) override { manifestVersion = std::move(version); }
    const Engine::Json& ManifestData() const override { return manifestData; }
    void SetManifestData(const Engine::Json& data) override { manifestData = data; }
    bool IsModified() const override { return isModified; }
    void SetModified() override { isModified = true; }
    std::shared_ptr<Tambrel::IAbTestManifestInfo> GetManifestInfo() const override;

    // In the current form, to be saved.
    void SetManifest(const AbTestManifest& manifest);

private:
    std::string manifestVersion;
    Engine::Json manifestData;
    bool isModified = false;
};

}  // namespace Analytics
