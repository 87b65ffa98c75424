/*
 * Brings the player's stored A/B manifest up to date with what a source offers, and reports
 * joining, leaving and new values as events. A request reads the stored manifest, downloads
 * through the subclass, merges, and puts the result into the service data. The player's own
 * manifest travels as a local variable, the whole downloaded one in remoteManifestModel. Parsing a
 * download fills that member and merging looks the player's group up in it, so parsing must come
 * first.
 */
#include "analytics/abtests/ApiClient.h"

#include "engine/app/Application.h"
#include "engine/core/Log.h"
#include "engine/web/WebAddress.h"
#include "framework/contracts/Analytics.h"
#include "framework/diagnostics/CustomDebug.h"
#include "framework/state/DataStateService.h"

using namespace Engine;
using namespace Tambrel;

namespace Analytics {

namespace {

constexpr int httpOk = 200, httpNotModified = 304, httpNoAnswer = -1;
// A manifest is stored inside other objects, must still be readable then, and is read at every start.
constexpr int mostManifestLevels = 32;
constexpr size_t mostManifestBytes = 1 << 18;

using StoredManifestModel = std::optional<AbTestManifestModel>;

// The outermost value counts as a level: with 1, {"a": 1} passes, but {"a": {}} is too deep. The
// count also ends the recursion, which goes no further down than it allows.
bool IsNestedDeeperThan(int levels, const Json& json) {
    if (!json.is_structured()) return false;
    return levels == 0 ||
           std::ranges::any_of(json, [levels](const Json& inner) { return IsNestedDeeperThan(levels - 1, inner); });
}

void LogUnreadableManifest(const std::exception& error) {
    Log::Error(std::string("Failed to parse AB Test manifest. Return default manifest. ") + error.what());
}

// Neither a 5xx nor the -1 of a missing answer is a refusal, so an outage leaves the stored tag
// alone.
bool IsRefusal(int httpResponseCode) { return httpResponseCode >= 400 && httpResponseCode < 500; }

// Asked when there was nothing to merge. A 200 without a manifest counts as Corrupted; another
// code, a 404 too, is TimedOut as long as a network is reachable.
AbTestManifestErrorStatus ErrorStatusOf(const ApiClient::Download& download) {
    using enum AbTestManifestErrorStatus;
    if (download.httpResponseCode == httpOk) return download.manifest ? None : Corrupted;
    return Application::Reachability() == Reachability::None ? NoInternet : TimedOut;
}

const char* DescriptionOf(AbTestManifestErrorStatus status) {
    using enum AbTestManifestErrorStatus;
    switch (status) {
        case NoInternet: return "Failed to receive remote manifest due to lack of internet connection.";
        case TimedOut: return "Failed to receive remote manifest due to timeout.";
        case Corrupted: return "Failed to parse AB Test manifest.";
        default: return "";
    }
}

}  // namespace

Task<std::shared_ptr<IAbTestManifest>> ApiClient::RequestAbTestManifestAsync(
    std::shared_ptr<AbTestServiceData> serviceData, CancellationSignal cancellation) {
    std::optional<AbTestManifest> local;
    if (serviceData->ManifestVersion() == AbTestServiceData::CurrentManifestVersion) {
        local = CreateManifestFromJson(serviceData->ManifestData());
    }

    if (!Source().empty()) {
        // "Not modified" only helps who still has the whole manifest: a tester chooses among all of its groups.
        LoadRemoteManifest();
        // Taken out of the member, so that whatever is in there after the download comes from this
        // very answer.
        const std::shared_ptr<AbTestManifestModel> known = std::exchange(remoteManifestModel, nullptr);
        const std::optional<std::string> knownTag = local && known ? local->ETag() : std::nullopt;
        const Download download = co_await TryDownload(knownTag, cancellation);
        if (MergeManifests(local, download.manifest, download.httpResponseCode, download.eTag)) {
            serviceData->SetManifest(*local);
            SaveRemoteManifest();
        } else if (!local) {
            // Stored like a real one, so the next start finds a local manifest and a later
            // download brings values but no group.
            local = AbTestManifest::CreateDefault();
            SendJoinEvent(*local, ErrorStatusOf(download));
            serviceData->SetManifest(*local);
        } else if (local->ETag() && IsRefusal(download.httpResponseCode)) {
            local->SetETag(std::nullopt);  // it may be what the server doesn't like
            serviceData->SetManifest(*local);
        }
        // After other failures the member stays null, while the copy in DataStateService is
        // untouched.
        if (download.httpResponseCode == httpNotModified) remoteManifestModel = known;
    }

    // Still empty only when there is no source; the default handed out then is not put into the
    // service data.
    const auto manifest = std::make_shared<AbTestManifest>(local.value_or(AbTestManifest::CreateDefault()));
    localManifestGroup = manifest->AbTestGroupName();
    co_return manifest;
}

// Turns failures into results, so the request goes on with what it has. Cancelling gives -1; after
// another exception the assignment never happened, which leaves the initial 200 without a
// manifest, and ErrorStatusOf calls that Corrupted.
Task<ApiClient::Download> ApiClient::TryDownload(std::optional<std::string> eTag, CancellationSignal cancellation) {
    Download download;
    try {
        download = co_await DownloadManifestAsync(eTag, cancellation);
    } catch (const Cancelled&) {
        Log::Warning("Failed to request AB Test manifest due to timeout. Return default manifest.");
        download.httpResponseCode = httpNoAnswer;
    } catch (const std::exception& error) {
        LogUnreadableManifest(error);
    }
    co_return download;
}

// The first manifest is taken over with its group. Later ones hand on only version, config data
// and tag, and the group they carry is ignored.
bool ApiClient::MergeManifests(std::optional<AbTestManifest>& localManifest,
                               const std::optional<AbTestManifest>& remoteManifest, int httpResponseCode,
                               const std::optional<std::string>& eTag) const {
    if (!remoteManifest || httpResponseCode != httpOk) return false;
    if (!localManifest) {
        localManifest = remoteManifest;
        localManifest->SetETag(eTag);
        SendJoinEvent(*localManifest, AbTestManifestErrorStatus::None);
        return true;
    }

    AbTestManifest& local = *localManifest;
    if (local.AbTestGroupName() != AbTestManifest::DefaultGroupName && !IsOffered(local.AbTestGroupName())) {
        local = AbTestManifest::CreateDefault();
        if (EventLogger) EventLogger->SendEvent("ab_test_exit");
    }
    const bool isNewVersion = local.RemoteConfigVersion != remoteManifest->RemoteConfigVersion;
    local.RemoteConfigVersion = remoteManifest->RemoteConfigVersion;
    local.RemoteConfigData = remoteManifest->RemoteConfigData;
    local.SetETag(eTag);
    if (isNewVersion && EventLogger) EventLogger->SendEvent("config_change", {{"version", local.RemoteConfigAlias()}});
    return true;
}

// Looks into remoteManifestModel, not into the manifest being merged; while that is null nothing
// is offered, and merging would end the player's test.
bool ApiClient::IsOffered(const std::string& groupName) const {
    const auto test = remoteManifestModel ? remoteManifestModel->AbTest() : nullptr;
    return test && test->Data().contains(groupName);
}

void ApiClient::SendJoinEvent(const AbTestManifest& manifest, AbTestManifestErrorStatus status) const {
    if (!EventLogger) return;
    const bool hasFailed = status != AbTestManifestErrorStatus::None;
    // A manifest without test data is reported under its config alias. After a failure the group
    // name is sent instead, with "af_param_hc" as "1".
    const bool hasOnlyConfig = !hasFailed && manifest.AbTestData.is_null();
    const EventParameters parameters = {
        {"af_param_test", ""},
        {"af_param_group", hasOnlyConfig ? manifest.RemoteConfigAlias() : manifest.AbTestGroupName()},
        {"af_param_hc", hasFailed ? "1" : "0"},
        {"af_error_description", DescriptionOf(status)},
    };
    EventLogger->SendEvent("ab_test_join", parameters);
}

std::optional<AbTestManifest> ApiClient::CreateManifestFromJson(const std::string& json) {
    // Cleared first, so a text that fails leaves no older model to be saved or searched.
    remoteManifestModel = nullptr;
    Json document;
    try {
        if (json.size() > mostManifestBytes) throw FormatError("It is too long.");
        document = ParseJson(json);
        if (!document.is_object()) throw FormatError("It is no JSON object.");
        if (IsNestedDeeperThan(mostManifestLevels, document)) throw FormatError("It is nested too deep.");
    } catch (const FormatError& error) {
        CustomDebug::Log(std::string("[ABTest] An error has occured while parsing ABTest manifest: ") + error.what());
        Log::Warning("The A/B manifest of " + WithoutQuery(Source()) + " can't be read: " + error.what());
        return std::nullopt;
    }
    // Outside the try, so an object of another form throws on to TryDownload; the member is still
    // null then.
    remoteManifestModel = std::make_shared<AbTestManifestModel>(FromJson<AbTestManifestModel>(document));
    return remoteManifestModel->ToManifest();
}

std::optional<AbTestManifest> ApiClient::CreateManifestFromJson(const Json& json) {
    if (json.is_null()) return std::nullopt;
    try {
        return FromJson<AbTestManifest>(json);
    } catch (const FormatError& error) {
        LogUnreadableManifest(error);
        // A default rather than none: the player still counts as having a manifest, so the next
        // download brings no new group.
        return AbTestManifest::CreateDefault();
    }
}

void ApiClient::LoadRemoteManifest() {
    const auto stored = DataStateService::Instance().Get(RemoteManifestPath, StoredManifestModel());
    if (stored) remoteManifestModel = std::make_shared<AbTestManifestModel>(*stored);
}

void ApiClient::SaveRemoteManifest() const {
    if (remoteManifestModel)
        DataStateService::Instance().Set(RemoteManifestPath, StoredManifestModel(*remoteManifestModel));
}

}  // namespace Analytics
