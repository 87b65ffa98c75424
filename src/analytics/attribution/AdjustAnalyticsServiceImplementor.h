/*
 * Declares the attribution service as a back end, with XqAdjustManager doing the work. Device id
 * and install data must be set first, since they are kept here and handed over only in Initialize.
 * Consent is different: it goes to the manager at once. Events and conversions run on the worker.
 */
#pragma once
#include "analytics/events/OrderedWorker.h"
#include "framework/contracts/Analytics.h"

namespace Analytics {

class XqAdjustSettings;

// The attribution service as a back end. It takes the events that have a token, and every conversion as ad revenue;
// it has no use for impressions and user properties.
class AdjustAnalyticsServiceImplementor final : public Tambrel::IAnalyticsService {
public:
    using Text = const std::string&;

    static void Describe(Engine::Describer<AdjustAnalyticsServiceImplementor>& type);

    // Keeps a reference, not a copy: the settings must live on at least until Initialize has
    // returned.
    explicit AdjustAnalyticsServiceImplementor(const XqAdjustSettings& settings) : adjustSettings(settings) {}

    Engine::Event<IInitializable&, Tambrel::InitializationStatus>& OnServiceInitialized() override {
        return initialized;
    }
    bool IsAsyncInitializationEnabled() const override { return false; }
    bool IsAsyncWorkAvailable() const override { return true; }
    void SetDeviceId(Text id) override { deviceId = id; }
    void SetInstallData(const Tambrel::InstallData& data) override { installData = data; }
    // Must have been called before Initialize, with yes or no, as the manager does not start the
    // SDK otherwise.
    void SetUserConsent(bool isConsentAvailable) override;
    void PreInitialize() override {}
    void Initialize() override;

    void SendEvent(Text eventName, const Tambrel::EventParameters& parameters) override;
    void SendConversionEvent(Text eventName, const Tambrel::ConversionParameters& parameters) override;
    void SendImpressionEvent(Text, Text, Text, float, Text) override {}
    void SetUserProperty(Text, Text) override {}

    std::string GetAdjustUID() const;

private:
    const XqAdjustSettings& adjustSettings;
    std::string deviceId;
    Tambrel::InstallData installData;
    Engine::Event<IInitializable&, Tambrel::InitializationStatus> initialized;
    Engine::Subscription managerStarted;
    OrderedWorker worker;
};

}  // namespace Analytics
