#pragma once
#include "analytics/abtests/ApiClient.h"

namespace Analytics {

// Takes the manifest from a text in the content, after a second, as a slow server would give it.
class TestApiClient final : public ApiClient {
public:
    // Without a path it is the sample, "ab_manifest_test".
    TestApiClient(Tambrel::IEventLogger* eventLogger, const std::string& assetPath)
        : ApiClient(eventLogger), assetPath(assetPath.empty() ? "ab_manifest_test" : assetPath) {}

private:
    std::string Source() const override { return assetPath; }
    Engine::Task<Download> DownloadManifestAsync(std::optional<std::string> eTag,
                                                 Engine::CancellationSignal cancellation) override;

    std::string assetPath;
};

}  // namespace Analytics
