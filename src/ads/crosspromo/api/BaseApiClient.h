/*
 * Holds what an ad server client needs whatever the protocol: the connection status, the A/B test
 * data, and two HTTP clients, one for requests with credentials and one for files. The class stays
 * abstract, because `GetAdSourcesConfigurationAsync` isn't overridden here: a derived class
 * supplies that single try, and can reach the protected client and test data for it.
 */
#pragma once
#include "ads/crosspromo/EngineCancellationTokenSource.h"
#include "ads/crosspromo/api/IApiClient.h"
#include "device/http/WebRequestHttpClient.h"

namespace CrossPromo {

// What doesn't depend on the version of the server's protocol: connecting, trying again, downloading.
class BaseApiClient : public IApiClient {
public:
    BaseApiClient(const std::string& endpoint, const std::string& appId, const std::string& secretKey);

    ConnectionStatus Status() const override { return status; }
    void Connect() override;
    void Disconnect() override;
    void SetAbTest(std::shared_ptr<ICrossPromoAbTestData> data) override { AbTestData = std::move(data); }
    Engine::Task<Tambrel::DownloadFileResponse> DownloadFileAsync(const std::string& url, const std::string& path,
                                                                  const std::optional<std::string>& eTag,
                                                                  Engine::CancellationSignal signal) override;

protected:
    Tambrel::WebRequestHttpClient WaterfallHttpClient;  // only its requests carry the credentials
    std::shared_ptr<ICrossPromoAbTestData> AbTestData;

private:
    Engine::Task<> RunMainCycleAsync(Engine::CancellationSignal signal);
    Engine::Task<Configuration> GetConfigurationWithRetriesAsync(Engine::CancellationSignal signal);
    // Takes its strings by value, where `DownloadFileAsync` takes references: a task may still run
    // when the caller's strings are gone.
    Engine::Task<Tambrel::DownloadFileResponse> DownloadAsync(std::string url, std::string path,
                                                              std::optional<std::string> eTag,
                                                              Engine::CancellationSource stop);
    void BeginDisconnecting();
    void Enter(ConnectionStatus newStatus, const Engine::Event<IApiClient&>& event);

    ConnectionStatus status = ConnectionStatus::Disconnected;
    EngineCancellationTokenSource mainCycleCancellationTokenSource;
    bool isMainCycleRunning = false;
    Tambrel::WebRequestHttpClient downloadingClient{""};
    // Must stay below `downloadingClient`: members are built in the order of their declaration,
    // and the queue is built from that client.
    Tambrel::DownloadingQueue downloadingQueue{downloadingClient};
};

}  // namespace CrossPromo
