/*
 * Gathers what the SDK and the ad tell about a paid impression into one flat JSON record. The app
 * version is stored once by Initialize, and the country and user segment are asked of the SDK at
 * each call.
 */
#include "ads/mediation/MaxUtils.h"

#include "ads/mediation/IMediationSdk.h"
#include "engine/app/Application.h"
#include "engine/core/Run.h"
#include "engine/core/Text.h"
#include "framework/json/LiteJson.h"
#include "framework/services/Services.h"

namespace Ads {

namespace {
Engine::PerRun<std::optional<std::string>> appVersion;
}

// Has to run before the first revenue report, since GetRevenueInfo reads the stored version and
// doesn't look it up itself.
void MaxUtils::Initialize() { *appVersion = Engine::Application::Info().version; }

std::string MaxUtils::GetRevenueInfo(AdModule adModule, const MediationAd& adInfo) {
    const auto& sdk = Tambrel::Services::GetRequiredService<IMediationSdk>();
    // The values are optional texts, so details that an ad lacks can stay empty under their key,
    // and the revenue number is turned into text to fit.
    const Engine::Dictionary<std::string, std::optional<std::string>> record = {
        {"ad_format", Engine::NameOf(adModule)},
        {"country_code", sdk.Configuration().countryCode},
        {"id", adInfo.creativeId},
        {"max_ad_unit_id", adInfo.unitId},
        {"network_name", adInfo.networkName},
        {"revenue", Engine::ToText(adInfo.revenue)},
        {"placement", adInfo.placement},
        {"network_placement", adInfo.networkPlacement},
        {"app_version", *appVersion},
        {"user_segment", sdk.UserSegmentName()},
        {"waterfall_info_name", adInfo.waterfallName},
        {"waterfall_info_test_name", adInfo.waterfallTestName},
    };
    return Tambrel::LiteJson::Serialize(record);
}

}  // namespace Ads
