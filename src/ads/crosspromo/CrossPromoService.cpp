#include "ads/crosspromo/CrossPromoService.h"

#include "ads/crosspromo/CrossPromoDebug.h"
#include "ads/crosspromo/CrossPromoSettings.h"
#include "ads/crosspromo/cache/ContentProvider.h"
#include "ads/crosspromo/sources/AdSourceDirector.h"
#include "ads/crosspromo/sources/InGameVideoAdSource.h"
#include "ads/crosspromo/sources/InterstitialAdSource.h"
#include "engine/core/Run.h"
#include "engine/core/Text.h"
#include "engine/storage/Files.h"
#include "engine/tasks/MainThread.h"
#include "engine/text/Format.h"
#include "framework/services/Services.h"

using namespace Engine;

namespace CrossPromo {

namespace {

struct ChosenService {
    CrossPromoService* registered = Tambrel::Services::GetService<CrossPromoService>();
    std::unique_ptr<CrossPromoService> own = registered ? nullptr : std::make_unique<CrossPromoService>();
};
PerRun<ChosenService> chosenService;

}  // namespace

CrossPromoService& CrossPromoService::Instance() {
    return chosenService->registered ? *chosenService->registered : *chosenService->own;
}

std::string CrossPromoService::GetCachePath() { return Files::PersistentFolder() + "/xpromo-cache"; }

CrossPromoService::CrossPromoService() = default;
CrossPromoService::~CrossPromoService() = default;

void CrossPromoService::Initialize(ICrossPromoSettings& settings,
                                   std::shared_ptr<Tambrel::IAdvertisingNecessaryInfo> gameData,
                                   std::shared_ptr<ICrossPromoAbTestData> abTestData) {
    if (IsInitialized()) return CrossPromoDebug::Log("Cross-promo service is already initialized.");

    GameData = std::move(gameData);
    if (!GameData) {
        throw InvalidOperation("Failed to initialize cross-promo service due to IAdvertisingNecessaryInfo is null.");
    }
    AbTestData = std::move(abTestData);
    if (!AbTestData) {
        throw InvalidOperation("Failed to initialize cross-promo service due to ICrossPromoAbTestData is null.");
    }
    apiClient = settings.CreateApiClient();
    if (!apiClient) throw InvalidOperation("Failed to initialize cross-promo service due ApiClient is null.");
    apiClient->SetAbTest(AbTestData);

    contentProvider = std::make_unique<ContentProvider>(GetCachePath(), *apiClient);
    if (!contentProvider->IsReady()) return CrossPromoDebug::Log("Content provider is not ready.");

    clientEvents.Add(apiClient->AdSourcesConfigurationReceived,
                     {this, &CrossPromoService::OnAdSourcesConfigurationReceived});
    clientEvents.Add(apiClient->Disconnecting, {this, &CrossPromoService::OnDisconnecting});
    adSourceDirectors.push_back(std::make_unique<AdSourceDirector>(std::make_unique<InterstitialAdSource>()));
    adSourceDirectors.push_back(std::make_unique<AdSourceDirector>(std::make_unique<InGameVideoAdSource>()));
    Connect();
}

void CrossPromoService::Connect() {
    if (!apiClient) return;
    apiClient->Connect();
    if (cancellationTokenSource.Signal().IsCancelled()) cancellationTokenSource = {};
}

void CrossPromoService::Disconnect() {
    if (apiClient) apiClient->Disconnect();
}

ConnectionStatus CrossPromoService::ConnectionStatus() const {
    return apiClient ? apiClient->Status() : CrossPromo::ConnectionStatus::Disconnected;
}

void CrossPromoService::OnAdSourcesConfigurationReceived(const IAdSourcesConfigurationContext& context) {
    CrossPromoDebug::Log("[CrossPromoService] Ad sources configuration data received.");
    for (const AdType type : context.AffectedAdTypes) {
        AdSourceDirector* director = GetAdSourceDirector(type);
        if (!director) {
            CrossPromoDebug::Log(Format("Missing ad source with type '{0}'", NameOf(type)));
            continue;
        }
        CrossPromoDebug::Log(Format("[CrossPromoService] Received data for ad source of type: {0}", NameOf(type)));
        director->AdSource().Configure(context);
        director->StartLoadingCycle(*contentProvider);
    }
}

void CrossPromoService::OnDisconnecting(IApiClient&) {
    CrossPromoDebug::Log("[CrossPromoService] Disconnecting.");
    cancellationTokenSource.Cancel();
    for (const auto& director : adSourceDirectors) director->ShutdownLoadingCycle();
    contentProvider->SaveContext(true);  // last, because a full disk must not keep the cycles running
}

void CrossPromoService::ReloadWaterfall() {
    if (!apiClient) return;
    ReloadWaterfallAsync(cancellationTokenSource.Signal());
    CrossPromoDebug::Log(CrossPromoDebug::Tags::CrossPromoService, "ReloadWaterfall.");
}

Task<> CrossPromoService::ReloadWaterfallAsync(CancellationSignal signal) {
    try {
        const auto configuration = co_await apiClient->GetAdSourcesConfigurationAsync(signal);
        if (!configuration || signal.IsCancelled()) co_return;
        for (const auto& director : adSourceDirectors) {
            director->AdSource().Refresh(*configuration);
            director->StartLoadingCycle(*contentProvider);
        }
    } catch (...) {
        CrossPromoDebug::Log(CrossPromoDebug::Tags::CrossPromoService, MessageOf(std::current_exception()));
    }
}

bool CrossPromoService::IsAdAvailable(AdType adType) const {
    const IAdSource* source = GetAdSource(adType);
    return source && source->IsAdAvailable();
}

void CrossPromoService::ShowAd(AdType adType, const std::string& placement, ImpressionCallback callback) {
    if (IAdSource* source = GetAdSource(adType)) source->ShowAd(placement, std::move(callback));
    else callback({AdImpressionStatus::NotSupported, placement});
}

void CrossPromoService::ShowAd(AdType adType, ImpressionCallback callback) {
    ShowAd(adType, NameOf(adType), std::move(callback));
}

IAdSource* CrossPromoService::GetAdSource(AdType adType) const {
    AdSourceDirector* director = GetAdSourceDirector(adType);
    return director ? &director->AdSource() : nullptr;
}

AdSourceDirector* CrossPromoService::GetAdSourceDirector(AdType adType) const {
    for (const auto& director : adSourceDirectors) {
        if (director->AdSource().AdType() == adType) return director.get();
    }
    return nullptr;
}

AdSourceDirector* CrossPromoService::GetAdSourceDirector(std::string_view identifier) const {
    for (const auto& director : adSourceDirectors) {
        if (EqualsIgnoringCase(director->AdSource().Identifier(), identifier)) return director.get();
    }
    return nullptr;
}

void CrossPromoService::RaiseAdAvailableEvent(AdType adType) {
    if (!AdAvailable.IsEmpty()) MainThread::Post([this, adType] { AdAvailable.Raise(adType); });
}

void CrossPromoService::RaiseAdStartedEvent(AdType adType) {
    if (!AdStarted.IsEmpty()) MainThread::Post([this, adType] { AdStarted.Raise(adType); });
}

void CrossPromoService::RaiseAdClosedEvent(AdType adType, const AdImpressionResult& result) {
    if (!AdClosed.IsEmpty()) MainThread::Post([this, adType, result] { AdClosed.Raise(adType, result); });
}

}  // namespace CrossPromo
