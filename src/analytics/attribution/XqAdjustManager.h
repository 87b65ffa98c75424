#pragma once
#include "analytics/attribution/IAttributionSdk.h"

namespace Analytics {

class XqAdjustSettings;

// The attribution service: which campaign brought the player, and what the player has done and earned since.
// Events and revenue may be reported from any thread. On a platform without the SDK nothing is sent.
class XqAdjustManager {
public:
    static constexpr const char* AdjustIdKey = "adjustIdKey";

    static void Describe(Engine::Describer<XqAdjustManager>& type);

    static std::string GetVendorId() { return "2822"; }
    static void SetUserConsent(bool isConsentAvailable);

    // Once a run. A start before consent was given or refused quits the application.
    static void Initialize();
    static void Initialize(const XqAdjustSettings& settings, const std::string& deviceId);
    static Engine::Event<bool>& OnAdjustInit();
    static void SetInstallData(const std::string& uid, const std::string& date);

    // Only an event that has a token in the settings is sent.
    static void LogRichEvent(const std::string& eventName, const Tambrel::EventParameters& parameters = {});
    static void LogEvent(const std::string& eventName, const std::string& value);
    static std::optional<std::string> GetEventTokenByEventName(const std::string& eventName);
    // Takes the parameters of "ad_impression", whatever the event is called.
    static void TrackAdRevenue(const std::string& eventName, const Tambrel::ConversionParameters& parameters);

    // Who the device is to the service; the last known id while the SDK has none.
    static std::string GetAdjustUID();
    static void SetAjIdToFirebase();
    static std::optional<AdjustAttribution> GetConversionData();
    static std::string GetCampaignName();  // empty until `GetConversionData` has found a record
};

}  // namespace Analytics
