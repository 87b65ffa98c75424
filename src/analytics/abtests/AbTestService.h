#pragma once
#include "analytics/abtests/AbTestServiceSettings.h"
#include "engine/tasks/Task.h"
#include "framework/startup/IInitializableService.h"

namespace Tambrel {
class IDataStateService;
}

namespace Analytics {

class AbTestServiceData;

ENGINE_ENUM(AbTestServiceStatus, int, None = 0, Starting = 1, Ready = 2)

// Asks for the manifest while the game starts, and fills all A/B data from it. The start-up waits for that, at most
// for the time-out of the settings, so whatever starts later sees the final values. For the main thread.
class AbTestService final : public Tambrel::IAbTestService, public Tambrel::IInitializableService {
public:
    static void Describe(Engine::Describer<AbTestService>& type);

    // One that nobody starts: enough to read the test switch. The game's own is in `Services`.
    static AbTestService& Instance();
    static Engine::Event<>& OnAbTestServiceInitialized();  // after every start, however it went

    // Appends all values of the objects to a file as one JSON object: what a manifest may contain.
    static void DumpTestsData(const std::string& path, const std::vector<std::shared_ptr<Tambrel::IAbTestData>>& data);

    void InitializeService(Tambrel::IServiceContainer& container, OnComplete onComplete, OnError onError) override;
    // Calls back when the start has ended, also when it was refused because it is the second.
    void Initialize(IAbTestServiceSettings& settings, Engine::Delegate<> callback);
    AbTestServiceStatus Status() const { return status; }
    bool IsReady() const override { return status == AbTestServiceStatus::Ready; }

    using IAbTestService::GetTestData;
    Tambrel::IAbTestData& GetTestData(const Engine::Class& type) override;
    Tambrel::AbTestsData& TestsData() override { return *testsData; }
    void SetTestsData(std::shared_ptr<Tambrel::AbTestsData> data) override { testsData = std::move(data); }

    std::string CurrentGroupName() const override;
    std::string GetDefaultGroupName() const override;

    bool ShouldUseTestUrl() const override;
    void SetShouldUseTestUrl(bool use) override;
    std::shared_ptr<Tambrel::IAbTestManifestModel> RemoteManifestModel() const override { return remoteManifestModel; }
    void SetManifest(const Tambrel::IAbTestManifestModel& model, const std::string& groupName,
                     const Engine::Json& groupData, std::optional<std::string> eTag) override;
    void ResetAbTestData() override;

    Tambrel::IDataStateService& DataStorage() const;
    std::shared_ptr<Tambrel::IAbTestServiceData> LoadServiceData() override;
    void SaveServiceData(const Tambrel::IAbTestServiceData& data);

private:
    Engine::Task<> Start(IAbTestServiceSettings& settings);
    std::shared_ptr<AbTestServiceData> StoredServiceData() const;

    AbTestServiceStatus status = AbTestServiceStatus::None;
    std::shared_ptr<Tambrel::AbTestsData> testsData = std::make_shared<Tambrel::AbTestsData>();
    std::shared_ptr<IApiClient> apiClient;
    std::shared_ptr<Tambrel::IAbTestManifestModel> remoteManifestModel;
};

}  // namespace Analytics
