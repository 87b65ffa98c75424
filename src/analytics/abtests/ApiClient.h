#pragma once
#include "analytics/abtests/AbTestManifestModel.h"
#include "analytics/abtests/AbTestServiceData.h"
#include "engine/tasks/Cancellation.h"
#include "engine/tasks/Task.h"

namespace Tambrel {
class IEventLogger;
}

namespace Analytics {

class IApiClient {
public:
    virtual ~IApiClient() = default;

    // The manifest to play with, whatever the network does: the stored one brought up to date, else as it was, else the
    // default. What is to be saved is put into the service data.
    virtual Engine::Task<std::shared_ptr<IAbTestManifest>> RequestAbTestManifestAsync(
        std::shared_ptr<AbTestServiceData> serviceData, Engine::CancellationSignal cancellation) = 0;
    virtual std::string LocalManifestGroup() const = 0;  // empty until then
};

ENGINE_ENUM(AbTestManifestErrorStatus, int, None = 0, NoInternet = 1, TimedOut = 2, Corrupted = 3)

// The one for A/B values; cross-promotion's is in ads/crosspromo/api/.
// Merges what a source offers into the player's manifest.
//
// The group is drawn once for life, at the first request, with or without an answer. Later manifests refresh the values
// for everybody, and end the player's test when they no longer offer the group.
class ApiClient : public IApiClient {
public:
    static constexpr const char* RemoteManifestPath = "ab_test_manifest_storage";

    struct Download {
        int httpResponseCode = 200;
        std::optional<AbTestManifest> manifest;
        std::optional<std::string> eTag;
    };

    explicit ApiClient(Tambrel::IEventLogger* eventLogger) : EventLogger(eventLogger) {}  // may be null

    Engine::Task<std::shared_ptr<IAbTestManifest>> RequestAbTestManifestAsync(
        std::shared_ptr<AbTestServiceData> serviceData, Engine::CancellationSignal cancellation) override;
    std::string LocalManifestGroup() const override { return localManifestGroup; }

    // What was downloaded last; null when this run has neither downloaded it nor heard that it still holds.
    std::shared_ptr<AbTestManifestModel> RemoteManifestModel() const { return remoteManifestModel; }
    void LoadRemoteManifest();
    void SaveRemoteManifest() const;

    // From a downloaded text: none when it is no JSON object, a FormatError when it is one of another form.
    std::optional<AbTestManifest> CreateManifestFromJson(const std::string& json);
    // From a stored manifest: none for null, the default when it can't be read.
    static std::optional<AbTestManifest> CreateManifestFromJson(const Engine::Json& json);

    // Whether the local one has changed.
    bool MergeManifests(std::optional<AbTestManifest>& localManifest,
                        const std::optional<AbTestManifest>& remoteManifest, int httpResponseCode,
                        const std::optional<std::string>& eTag) const;

protected:
    // The server or file, for the log. With an empty one nothing is asked, stored or reported, so the player can still
    // join a test later.
    virtual std::string Source() const = 0;
    virtual Engine::Task<Download> DownloadManifestAsync(std::optional<std::string> eTag,
                                                         Engine::CancellationSignal cancellation) = 0;

    Tambrel::IEventLogger* const EventLogger;

private:
    Engine::Task<Download> TryDownload(std::optional<std::string> eTag, Engine::CancellationSignal cancellation);
    bool IsOffered(const std::string& groupName) const;
    void SendJoinEvent(const AbTestManifest& manifest, AbTestManifestErrorStatus status) const;

    std::shared_ptr<AbTestManifestModel> remoteManifestModel;
    std::string localManifestGroup;
};

}  // namespace Analytics
