#pragma once
#include "device/http/DownloadingQueue.h"
#include "engine/describe/Enumeration.h"

namespace CrossPromo {

struct IAdSourcesConfigurationContext;
struct ICrossPromoAbTestData;

ENGINE_ENUM(ConnectionStatus, int, Disconnected = 0, Connecting = 1, Connected = 2, Disconnecting = 3)

// Asks the maker's server what to promote, and fetches the files that the answer names. Connected means that an answer
// has come. On the main thread; it must stay until its tasks are over, or the run is.
class IApiClient {
public:
    using Configuration = std::shared_ptr<IAdSourcesConfigurationContext>;

    virtual ~IApiClient() = default;

    Engine::Event<const IAdSourcesConfigurationContext&> AdSourcesConfigurationReceived;  // once for each `Connect`
    Engine::Event<IApiClient&> Connected, Connecting, Disconnected, Disconnecting;

    virtual ConnectionStatus Status() const = 0;
    bool IsReady() const { return Status() == ConnectionStatus::Connected; }

    virtual void Connect() = 0;  // tries until it works; an error while it disconnects
    virtual void Disconnect() = 0;
    virtual void SetAbTest(std::shared_ptr<ICrossPromoAbTestData> data) = 0;

    // One after the other, and only while connected.
    virtual Engine::Task<Tambrel::DownloadFileResponse> DownloadFileAsync(const std::string& url,
                                                                          const std::string& path,
                                                                          const std::optional<std::string>& eTag,
                                                                          Engine::CancellationSignal signal) = 0;
    // One try. Null when the server doesn't say 200.
    virtual Engine::Task<Configuration> GetAdSourcesConfigurationAsync(Engine::CancellationSignal signal) = 0;
};

}  // namespace CrossPromo
