#pragma once
#include "analytics/abtests/ApiClient.h"
#include "device/http/WebRequestHttpClient.h"

namespace Analytics {

// Takes the manifest from a web server, which needn't send it again while it hasn't changed.
class WebApiClient final : public ApiClient {
public:
    WebApiClient(Tambrel::IEventLogger* eventLogger, const std::string& endpoint, std::string projectName)
        : ApiClient(eventLogger), httpClient(endpoint), projectName(std::move(projectName)) {}

    // On the endpoint: "/android/tambrel.json", below "/test" for testers. An error for a store that has no manifests.
    std::string ManifestUrl() const;

private:
    std::string Source() const override { return httpClient.Endpoint(); }
    Engine::Task<Download> DownloadManifestAsync(std::optional<std::string> eTag,
                                                 Engine::CancellationSignal cancellation) override;

    Tambrel::WebRequestHttpClient httpClient;
    std::string projectName;
};

}  // namespace Analytics
