#pragma once
#include "framework/contracts/AbTests.h"

namespace Tambrel {
class IEventLogger;
}

namespace Analytics {

class IApiClient;

// What the A/B service starts with. The game adds one to `Services` before the start-up.
class IAbTestServiceSettings {
public:
    virtual ~IAbTestServiceSettings() = default;
    virtual std::shared_ptr<Tambrel::AbTestsData> TestsData() const = 0;
    virtual int ManifestRequestingTimeout() const = 0;  // seconds; with 0 or less the start waits however long
    virtual std::shared_ptr<IApiClient> CreateApiClient() = 0;
};

class AbTestServiceSettings final : public IAbTestServiceSettings {
public:
    // Both begin with one object of each class that RequiredAbDataStorage lists.
    AbTestServiceSettings();
    // The manifest comes from a text in the content instead of a server.
    explicit AbTestServiceSettings(std::string testManifestAssetPath);

    std::string Endpoint;  // as ServerSettings has it; empty: no server is asked
    std::string ProjectName;

    int ManifestRequestingTimeout() const override { return manifestRequestingTimeout; }
    void SetManifestRequestingTimeout(int seconds) { manifestRequestingTimeout = seconds; }

    // The objects to fill, of registered classes. Setting adds to them; one of a class that is there takes its place.
    std::vector<std::shared_ptr<Tambrel::IAbTestData>> TestData() const;
    void SetTestData(const std::vector<std::shared_ptr<Tambrel::IAbTestData>>& objects);
    std::shared_ptr<Tambrel::AbTestsData> TestsData() const override { return testsData; }

    std::shared_ptr<IApiClient> CreateApiClient() override;

private:
    int manifestRequestingTimeout = 3;
    std::shared_ptr<Tambrel::AbTestsData> testsData = std::make_shared<Tambrel::AbTestsData>();
    std::optional<std::string> testManifestAssetPath;
    Tambrel::IEventLogger* eventLogger = nullptr;
};

}  // namespace Analytics
