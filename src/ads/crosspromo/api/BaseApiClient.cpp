/*
 * Runs the connection to the promotion server: a status with its events, a main cycle that fetches
 * the configuration, and a queue for downloads. Connect starts the cycle without waiting for it;
 * when a configuration arrives, the status becomes Connected and listeners receive it. Cancelling
 * one source stops both the cycle and the downloads. Disconnecting finishes only after the cycle
 * has ended, so the cycle itself calls Disconnect on its way out when it failed or was cancelled.
 */
#include "ads/crosspromo/api/BaseApiClient.h"

#include "ads/crosspromo/CrossPromoDebug.h"
#include "device/http/HttpExtensions.h"
#include "device/http/TaskExtensions.h"
#include "engine/core/Base64.h"
#include "engine/tasks/Waiting.h"
#include "engine/web/WebAddress.h"

using namespace Engine;
using Tambrel::DownloadFileResponse;

namespace CrossPromo {

// Call it only while an exception is being handled, as it reads the current one.
static void LogClientError() {
    CrossPromoDebug::Log(CrossPromoDebug::Tags::ApiClient, MessageOf(std::current_exception()));
}

BaseApiClient::BaseApiClient(const std::string& endpoint, const std::string& appId, const std::string& secretKey)
    : WaterfallHttpClient(endpoint) {
    CrossPromoDebug::Log(CrossPromoDebug::Tags::ApiClient, "AppId: " + appId);
    if (appId.empty() || secretKey.empty()) return;
    const std::string credentials = appId + ":" + secretKey;
    Tambrel::HttpClientExtensions::SetBasicAuthorizationToken(
        WaterfallHttpClient, ToBase64(std::vector<uint8_t>(credentials.begin(), credentials.end())));
}

void BaseApiClient::Connect() {
    if (status == ConnectionStatus::Disconnecting)
        throw InvalidOperation("Cannot perform connect while disconnecting.");
    if (status != ConnectionStatus::Disconnected) return;
    // A cancelled source stays cancelled, so each connection needs a new one.
    mainCycleCancellationTokenSource = {};
    // Must be set before listeners run. One that calls Disconnect leaves the status at
    // Disconnecting, and the cycle started below, already cancelled, brings it to Disconnected.
    isMainCycleRunning = true;
    Enter(ConnectionStatus::Connecting, Connecting);
    RunMainCycleAsync(mainCycleCancellationTokenSource.Signal());
}

void BaseApiClient::Disconnect() {
    BeginDisconnecting();
    if (status == ConnectionStatus::Disconnecting && !isMainCycleRunning) {
        Enter(ConnectionStatus::Disconnected, Disconnected);
    }
}

void BaseApiClient::BeginDisconnecting() {
    if (status != ConnectionStatus::Connecting && status != ConnectionStatus::Connected) return;
    mainCycleCancellationTokenSource.Cancel();
    Enter(ConnectionStatus::Disconnecting, Disconnecting);
}

void BaseApiClient::Enter(ConnectionStatus newStatus, const Event<IApiClient&>& event) {
    // The status changes first, so listeners that ask for it see the new one.
    status = newStatus;
    event.RaiseToEach(LogClientError, *this);
}

Task<> BaseApiClient::RunMainCycleAsync(CancellationSignal signal) {
    bool hasFailed = false;
    try {
        downloadingQueue.SetExecutionCancellationToken(signal);
        const Configuration configuration = co_await GetConfigurationWithRetriesAsync(signal);
        signal.ThrowIfCancelled();
        Enter(ConnectionStatus::Connected, Connected);
        // A listener of Connected may have disconnected by now; then the configuration is dropped.
        if (IsReady()) AdSourcesConfigurationReceived.Raise(*configuration);
    } catch (const Cancelled&) {
        hasFailed = true;
    } catch (...) {
        LogClientError();
        hasFailed = true;
    }
    // Cleared before the call below, or Disconnect would stop at Disconnecting and wait for a
    // cycle that is already over.
    isMainCycleRunning = false;
    if (hasFailed || signal.IsCancelled()) Disconnect();
}

Task<IApiClient::Configuration> BaseApiClient::GetConfigurationWithRetriesAsync(CancellationSignal signal) {
    constexpr float longestPauseSeconds = 60;
    // The pauses double up to the limit: 1, 2, 4, 8, 16, 32, then 60 seconds each time. A null
    // configuration counts as a failure just like an exception.
    for (float pauseSeconds = 1;; pauseSeconds = std::min(2 * pauseSeconds, longestPauseSeconds)) {
        co_await Tambrel::TaskExtensions::WaitForInternetReachableAsync(signal);
        try {
            const Configuration configuration = co_await GetAdSourcesConfigurationAsync(signal);
            if (configuration) co_return configuration;
        } catch (const Cancelled&) {
            // Must get past the handler below, which would log it and go on trying.
            throw;
        } catch (...) {
            LogClientError();
        }
        CrossPromoDebug::Log(CrossPromoDebug::Tags::ApiClient, "Failed to get cross-promo promotion data.");
        co_await Delay(pauseSeconds, signal);
    }
}

Task<DownloadFileResponse> BaseApiClient::DownloadFileAsync(const std::string& url, const std::string& path,
                                                            const std::optional<std::string>& eTag,
                                                            CancellationSignal signal) {
    if (!IsReady()) throw InvalidOperation("Connection is not ready.");
    // A web request would just as well copy a file of this machine.
    if (!IsServerAddress(url)) throw ArgumentError("This is no server's address: " + WithoutQuery(url), "url");

    return DownloadAsync(url, path, eTag, CancellationSource({mainCycleCancellationTokenSource.Signal(), signal}));
}

// The parameters are by value because DownloadFileAsync doesn't wait for the download, and its
// caller's strings may be gone before the end.
Task<DownloadFileResponse> BaseApiClient::DownloadAsync(std::string url, std::string path,
                                                        std::optional<std::string> eTag, CancellationSource stop) {
    Tambrel::DownloadFileRequest request(url, path, eTag, stop.Signal());
    // Taken before the request is moved into the queue, after which it must not be used here.
    const Task<DownloadFileResponse> download = request.Task();
    downloadingQueue.Enqueue(std::move(request));
    co_return co_await download;
}

}  // namespace CrossPromo
