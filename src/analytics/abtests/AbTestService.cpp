/*
 * Runs the A/B service from its start to its stored state. Start loads the stored data, lets the
 * API client request a manifest with it, fills the test objects and saves the data if it was
 * modified. A failed request is logged and the service still becomes ready, so the game goes on
 * with the values its objects have. SetManifest takes the place of a request: it saves a given
 * manifest and applies it at once.
 */
#include "analytics/abtests/AbTestService.h"

#include "analytics/RegisteredClass.h"
#include "analytics/abtests/ApiClient.h"
#include "engine/core/Log.h"
#include "engine/core/Run.h"
#include "engine/json/ValueWriter.h"
#include "engine/storage/Files.h"
#include "framework/services/Services.h"
#include "framework/startup/InitQueueService.h"
#include "framework/state/DataStateService.h"

using namespace Engine;
using namespace Tambrel;

namespace Analytics {

namespace {

constexpr const char* testUrlTogglePath = "test_url_toggle_state";

// Objects member by member, lists as their union; anything else replaces what was there.
void MergeJsonInto(Json& all, const Json& more) {
    if (all.is_object() && more.is_object()) {
        // A member that is new to the target starts as null and is then replaced by the value.
        for (const auto& [name, value] : more.items()) MergeJsonInto(all[name], value);
    } else if (all.is_array() && more.is_array()) {
        for (const Json& entry : more) {
            // Order is kept and equal entries appear once: [1, 2] with [2, 3] gives [1, 2, 3].
            if (std::find(all.begin(), all.end(), entry) == all.end()) all.push_back(entry);
        }
    } else {
        all = more;
    }
}

}  // namespace

void AbTestService::Describe(Describer<AbTestService>& type) { InitQueueService<IAbTestService>(type, -202); }
ENGINE_REGISTER(AbTestService);

AbTestService& AbTestService::Instance() {
    static PerRun<AbTestService> instance;
    return *instance;
}

Event<>& AbTestService::OnAbTestServiceInitialized() {
    static PerRun<Event<>> event;
    return *event;
}

// Only missing settings are reported through onError. A start that fails later still ends in
// onComplete, as Initialize calls back either way.
void AbTestService::InitializeService(IServiceContainer&, OnComplete onComplete, OnError onError) {
    if (auto* settings = Services::GetService<IAbTestServiceSettings>()) Initialize(*settings, std::move(onComplete));
    else onError(*this, InitializationStatus::Failed);
}

void AbTestService::Initialize(IAbTestServiceSettings& settings, Delegate<> callback) {
    const Task<> start = Start(settings);
    // Runs once, either right away or when the task ends. The error goes to the log and not to the
    // callback, which comes before the event.
    const auto finish = [start, callback] {
        if (start.Error()) Log::Error(MessageOf(start.Error()));
        callback();
        OnAbTestServiceInitialized().Raise();
    };
    if (start.IsOver()) finish();  // without a server not even a frame is lost
    else start.WhenOver(finish);
}

Task<> AbTestService::Start(IAbTestServiceSettings& settings) {
    // The status never returns to None, so an object can be started once. It changes before the
    // first wait, so a second call during the request is refused too.
    if (status != AbTestServiceStatus::None) throw InvalidOperation("Service is already running or starting.");
    status = AbTestServiceStatus::Starting;
    testsData = settings.TestsData();
    apiClient = settings.CreateApiClient();
    // The client gets this same object, so a change it makes and marks is seen by the IsModified
    // check below.
    const std::shared_ptr<AbTestServiceData> serviceData = StoredServiceData();

    const CancellationSource timeOut;
    if (const int seconds = settings.ManifestRequestingTimeout(); seconds > 0)
        timeOut.CancelAfter(static_cast<float>(seconds));
    try {
        const auto manifest = co_await apiClient->RequestAbTestManifestAsync(serviceData, timeOut.Signal());
        // Only an ApiClient has a remote model to offer; with another client the pointer stays as
        // it was.
        if (const auto* client = dynamic_cast<ApiClient*>(apiClient.get()))
            remoteManifestModel = client->RemoteManifestModel();
        // Without a manifest the objects keep the values they were created with or given.
        if (manifest) manifest->PopulateTestsData(*testsData);
    } catch (const std::exception& error) {
        Log::Error(std::string("The A/B manifest can't be used: ") + error.what());
    }
    // Stands after the catch, so that data modified before a failure is saved as well.
    if (serviceData->IsModified()) SaveServiceData(*serviceData);
    status = AbTestServiceStatus::Ready;
}

IAbTestData& AbTestService::GetTestData(const Class& wanted) {
    if (!IsReady()) throw InvalidOperation("The service is not ready.");
    for (const auto& [type, data] : *testsData) {
        // The wanted class may also be a base: the first entry that fits is returned.
        if (type->Is(wanted)) return *data;
    }
    throw KeyMissing("Test data of type '" + wanted.FullName() + "' does not exist in the collection.");
}

std::string AbTestService::CurrentGroupName() const { return apiClient ? apiClient->LocalManifestGroup() : ""; }
std::string AbTestService::GetDefaultGroupName() const { return AbTestManifest::DefaultGroupName; }

bool AbTestService::ShouldUseTestUrl() const { return DataStorage().Get(testUrlTogglePath, false); }
void AbTestService::SetShouldUseTestUrl(bool use) { DataStorage().Set(testUrlTogglePath, use); }

// Needs no finished start. Before one, testsData may still be empty; then nothing is filled, but
// the manifest is stored and Start will load it.
void AbTestService::SetManifest(const IAbTestManifestModel& model, const std::string& groupName, const Json& groupData,
                                std::optional<std::string> eTag) {
    AbTestManifest manifest;
    manifest.SetAbTestGroupName(groupName);
    manifest.SetRemoteConfig(model.RemoteConfig().get());
    manifest.SetETag(std::move(eTag));
    manifest.AbTestData = groupData;

    AbTestServiceData serviceData;
    serviceData.SetManifest(manifest);
    SaveServiceData(serviceData);
    manifest.PopulateTestsData(*testsData);
}

// Clears what is stored. The objects already filled and the status stay as they are.
void AbTestService::ResetAbTestData() {
    DataStorage().Remove(AbTestServiceData::StoragePath);
    DataStorage().Remove(ApiClient::RemoteManifestPath);
    CustomPrefs::DeleteAll();
}

IDataStateService& AbTestService::DataStorage() const { return DataStateService::Instance(); }

std::shared_ptr<IAbTestServiceData> AbTestService::LoadServiceData() { return StoredServiceData(); }

// Gives a new copy each time, empty when nothing is stored; changes to it last only through
// SaveServiceData.
std::shared_ptr<AbTestServiceData> AbTestService::StoredServiceData() const {
    return std::make_shared<AbTestServiceData>(DataStorage().Get(AbTestServiceData::StoragePath, AbTestServiceData()));
}

void AbTestService::SaveServiceData(const IAbTestServiceData& data) {
    AbTestServiceData saved;  // and so no longer modified
    saved.SetManifestVersion(data.ManifestVersion());
    saved.SetManifestData(data.ManifestData());
    DataStorage().Set(AbTestServiceData::StoragePath, saved);
}

void AbTestService::DumpTestsData(const std::string& path, const std::vector<std::shared_ptr<IAbTestData>>& data) {
    Json all = Json::object();
    for (const auto& object : data)
        MergeJsonInto(all, WriteFields(RegisteredClassOf(*object), dynamic_cast<void*>(object.get())));
    // The old text is kept in front, so two calls with one path leave two JSON objects in a row.
    Files::Write(path, (Files::Exists(path) ? Files::ReadText(path) : "") + PrintJson(all));
}

}  // namespace Analytics
