#pragma once
#include "framework/contracts/Analytics.h"

namespace Analytics {

// What brought the player to the game.
struct AdjustAttribution {
    std::string campaign, adgroup, adid, trackerName, trackerToken, fbInstallReferrer, network;
};

// The attribution service's SDK, as far as we use it. The platform adds one to `Services`; any thread may call it.
class IAttributionSdk {
public:
    struct Configuration {
        std::string appToken;
        bool isSandbox = false;
        bool allowsSuppressingLog = false;
        bool hasVerboseLog = false;
        std::string urlStrategy;
        bool sendsInBackground = false;
    };
    struct AdRevenue {
        std::string source;
        double amount = 0;
        std::string currency, network, unit, placement;
        Tambrel::EventParameters callbackParameters;
    };

    virtual ~IAttributionSdk() = default;

    virtual void SetMeasurementConsent(bool isGiven) = 0;
    virtual void AddSessionCallbackParameter(const std::string& key, const std::string& value) = 0;
    virtual void Start(const Configuration& configuration) = 0;
    virtual void Pause() = 0;
    virtual void Resume() = 0;

    virtual void TrackEvent(const std::string& token, const Tambrel::EventParameters& callbackParameters) = 0;
    virtual void TrackAdRevenue(const AdRevenue& revenue) = 0;

    // Empty, and none, until the service has told them.
    virtual std::string DeviceId() = 0;
    virtual std::optional<AdjustAttribution> Attribution() = 0;
};

}  // namespace Analytics
