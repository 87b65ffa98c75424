#pragma once
#include "ads/crosspromo/AdImpression.h"
#include "ads/crosspromo/EngineCancellationTokenSource.h"
#include "ads/crosspromo/api/IApiClient.h"
#include "engine/core/Subscriptions.h"

namespace Tambrel {
class IAdvertisingNecessaryInfo;
}

namespace CrossPromo {

class AdSourceDirector;
class ContentProvider;
class IAdSource;
class ICrossPromoSettings;

// Promotes the maker's other games. Its client asks the server what to promote, its two sources each keep one ad ready
// in the cache, and views show them. There is one for the whole run, on the main thread.
class CrossPromoService final {
public:
    static CrossPromoService& Instance();  // the one in `Services`, else one of its own
    static std::string GetCachePath();

    CrossPromoService();
    ~CrossPromoService();

    std::shared_ptr<Tambrel::IAdvertisingNecessaryInfo> GameData;
    std::shared_ptr<ICrossPromoAbTestData> AbTestData;

    // Never inside the call that caused them, but later in the frame loop.
    Engine::Event<AdType> AdAvailable, AdStarted;
    Engine::Event<AdType, const AdImpressionResult&> AdClosed;

    // Works once, and connects. When the cache can't be made ready there are no sources, and nothing is promoted.
    void Initialize(ICrossPromoSettings& settings, std::shared_ptr<Tambrel::IAdvertisingNecessaryInfo> gameData,
                    std::shared_ptr<ICrossPromoAbTestData> abTestData);
    bool IsInitialized() const { return apiClient != nullptr; }

    void Connect();
    void Disconnect();
    CrossPromo::ConnectionStatus ConnectionStatus() const;
    void ReloadWaterfall();  // asks the server once more; when that fails, all stays as it is

    bool IsAdAvailable(AdType adType) const;
    void ShowAd(AdType adType, const std::string& placement, ImpressionCallback callback);
    void ShowAd(AdType adType, ImpressionCallback callback);  // the placement is the type's name

    // Null when there is none.
    IAdSource* GetAdSource(AdType adType) const;
    AdSourceDirector* GetAdSourceDirector(AdType adType) const;
    AdSourceDirector* GetAdSourceDirector(std::string_view identifier) const;  // in any case

    // For the sources and views; from any thread.
    void RaiseAdAvailableEvent(AdType adType);
    void RaiseAdStartedEvent(AdType adType);
    void RaiseAdClosedEvent(AdType adType, const AdImpressionResult& result);

private:
    void OnAdSourcesConfigurationReceived(const IAdSourcesConfigurationContext& context);
    void OnDisconnecting(IApiClient& client);
    Engine::Task<> ReloadWaterfallAsync(Engine::CancellationSignal signal);

    std::unique_ptr<IApiClient> apiClient;
    std::unique_ptr<ContentProvider> contentProvider;
    std::vector<std::unique_ptr<AdSourceDirector>> adSourceDirectors;
    EngineCancellationTokenSource cancellationTokenSource;  // of the reloads; cancelled when it disconnects
    Engine::Subscriptions clientEvents;
};

}  // namespace CrossPromo
