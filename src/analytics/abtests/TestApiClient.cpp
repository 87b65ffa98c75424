/*
 * Plays the server's part with a text asset, parsed by the same method as a real download.
 */
#include "analytics/abtests/TestApiClient.h"

#include "engine/resources/Resources.h"
#include "engine/resources/TextAsset.h"
#include "engine/tasks/Waiting.h"

using namespace Engine;

namespace Analytics {

Task<ApiClient::Download> TestApiClient::DownloadManifestAsync(std::optional<std::string>,
                                                               CancellationSignal cancellation) {
    co_await Delay(1, cancellation);
    Download download;
    if (const auto text = Resources::Load<TextAsset>(assetPath))
        download.manifest = CreateManifestFromJson(text->Text());
    // Merging takes a manifest only with 200; a missing or unreadable text counts as refused.
    download.httpResponseCode = download.manifest ? 200 : 400;
    co_return download;
}

}  // namespace Analytics
