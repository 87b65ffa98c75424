#pragma once
#include "analytics/attribution/IAttributionSdk.h"
#include "desktop/analytics/Journal.h"

namespace Desktop {

// Writes what it is given to analytics/attribution.jsonl, once it has started and while the player consents. No
// campaign brings anybody to a desktop, so the record names one called "organic". Nothing leaves the machine.
class JournalAttributionSdk final : public Analytics::IAttributionSdk {
public:
    using Text = const std::string&;

    void SetMeasurementConsent(bool isGiven) override { hasConsent = isGiven; }
    void AddSessionCallbackParameter(Text key, Text value) override;
    void Start(const Configuration& configuration) override;
    void Pause() override;
    void Resume() override;

    void TrackEvent(Text token, const Tambrel::EventParameters& callbackParameters) override;
    void TrackAdRevenue(const AdRevenue& revenue) override;

    std::string DeviceId() override;
    std::optional<Analytics::AdjustAttribution> Attribution() override;

private:
    void Write(std::string_view kind, const Engine::Json& members);

    std::atomic<bool> hasConsent = false, hasStarted = false;
    std::mutex mutex;  // of the parameters
    Tambrel::EventParameters sessionParameters;
    Journal journal{"attribution.jsonl"};
};

}  // namespace Desktop
