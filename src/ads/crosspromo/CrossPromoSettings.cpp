/*
 * Says which fields the promotion settings have and turns them into a client for the maker's
 * server. CreateApiClient takes the address from InternalSettings and the credentials from
 * Settings, which chooses by the Android store the build targets and keeps its choice. Anything
 * missing stops it with an exception, so a client made here has an address and both credentials.
 */
#include "ads/crosspromo/CrossPromoSettings.h"

#include "ads/crosspromo/api/ApiClient.h"
#include "ads/crosspromo/views/InterstitialViewControllerBase.h"
#include "engine/web/WebAddress.h"
#include "framework/PlatformInfo.h"

using namespace Engine;

namespace CrossPromo {

void CrossPromoSettings::PlatformSettings::Describe(Describer<PlatformSettings>& type) {
    ENGINE_FIELDS(PlatformSettings, AppId, SecretKey);
}

void CrossPromoSettings::Describe(Describer<CrossPromoSettings>& type) {
    type.Base<AssetSingleton>();
    ENGINE_FIELDS(CrossPromoSettings, version, isDebug, androidSettings, iosSettings, amazonSettings, huaweiSettings);
}
ENGINE_REGISTER(CrossPromoSettings);

// Once both parts of the chosen pair are filled, later calls return it without looking at the
// store or its settings again. A pair with an empty part is copied anew at the next call. The
// cases assign the member and return a reference to it.
const CrossPromoSettings::PlatformSettings& CrossPromoSettings::Settings() {
    if (!platformSettings.AppId.empty() && !platformSettings.SecretKey.empty()) return platformSettings;
    switch (Tambrel::PlatformInfo::AndroidTarget) {
        case Tambrel::AndroidTarget::Huawei: return platformSettings = huaweiSettings;
        case Tambrel::AndroidTarget::Amazon: return platformSettings = amazonSettings;
        case Tambrel::AndroidTarget::GooglePlay: return platformSettings = androidSettings;
        default: throw NotImplemented("There is no cross-promotion for this store.");
    }
}

std::unique_ptr<IApiClient> CrossPromoSettings::CreateApiClient() {
    const std::string& endpoint = InternalSettings::Instance().Endpoint();
    if (endpoint.empty()) throw InvalidOperation("Endpoint is null or empty.");
    if (!IsServerAddress(endpoint))
        throw InvalidOperation("Endpoint is no server's address: " + WithoutQuery(endpoint));
    // Settings throws by itself for a store without promotion, so the checks below see a pair that
    // was really chosen.
    const PlatformSettings& credentials = Settings();
    if (credentials.AppId.empty()) throw InvalidOperation("AppId is null or empty.");
    if (credentials.SecretKey.empty()) throw InvalidOperation("SecretKey is null or empty.");
    return std::make_unique<V2::ApiClient>(endpoint, credentials.AppId, credentials.SecretKey);
}

void InternalSettings::Describe(Describer<InternalSettings>& type) {
    type.Base<AssetSingleton>();
    ENGINE_FIELDS(InternalSettings, endpoint, configurationUrl, viewController);
}
ENGINE_REGISTER(InternalSettings);

const InterstitialViewControllerBase* InternalSettings::Controller() const {
    if (!viewController.IsSet()) return nullptr;
    return Resources::LoadTemplate<InterstitialViewControllerBase>(viewController.Path());
}

}  // namespace CrossPromo
