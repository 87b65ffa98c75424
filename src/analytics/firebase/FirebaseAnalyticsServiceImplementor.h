#pragma once
#include "analytics/events/OrderedWorker.h"
#include "analytics/firebase/AdRevenueTracker.h"
#include "framework/contracts/Analytics.h"

namespace Analytics {

class XqFirebaseSettings;

// Firebase as a back end. It takes every kind of report, and adds an event whenever the player's ads have earned
// another threshold. Its start ends with a warning when the SDK can't run.
class FirebaseAnalyticsServiceImplementor final : public Tambrel::IAnalyticsService {
public:
    using Text = const std::string&;

    static constexpr const char* InstallUidKey = "kc_uid";
    static constexpr const char* InstallDateKey = "kc_install_date";

    static void Describe(Engine::Describer<FirebaseAnalyticsServiceImplementor>& type);

    // Without settings it only says who the player is.
    explicit FirebaseAnalyticsServiceImplementor(const XqFirebaseSettings* settings) : settings(settings) {}

    Engine::Event<IInitializable&, Tambrel::InitializationStatus>& OnServiceInitialized() override {
        return initialized;
    }
    bool IsAsyncInitializationEnabled() const override { return false; }
    bool IsAsyncWorkAvailable() const override { return isAsyncWorkAvailable; }
    void SetIsAsyncWorkAvailable(bool isAvailable) { isAsyncWorkAvailable = isAvailable; }
    void SetDeviceId(Text id) override;  // these two are kept until the start has ended
    void SetInstallData(const Tambrel::InstallData& data) override;
    void SetUserConsent(bool isConsentAvailable) override;
    void PreInitialize() override {}
    void Initialize() override;

    void SendEvent(Text eventName, const Tambrel::EventParameters& parameters) override;
    void SendEvent(Text eventName, Tambrel::ConversionParameters parameters);  // every kind ends here
    void SendConversionEvent(Text eventName, const Tambrel::ConversionParameters& parameters) override;
    void SendImpressionEvent(Text eventName, Text impressionJsonData, Text adIdentifier, float revenue,
                             Text sessionId) override;
    void SetUserProperty(Text name, Text value) override;

    // FirebaseManager's, for those who only know the back end.
    void SetScreenName(Text /*screenName*/, Text /*screenClass*/) {}
    float GetRemoteSettingsFloat(Text key) const;
    int GetRemoteSettingsInt(Text key) const;
    bool GetRemoteSettingsBool(Text key) const;
    std::string GetRemoteSettingsString(Text key) const;
    bool IsLoggedIn() const;
    void SignIn(Text token, Engine::Delegate<bool> callback);
    void SetUserData(Text data, Engine::Delegate<bool> callback);
    void GetUserData(Engine::Delegate<Text> callback);
    void SetCrashlyticsUserMetadata(Text key, Text value);
    void SetCrashlyticsUserId(Text id);
    void LogException(const std::exception& error);
    void FetchInstanceId(Engine::Delegate<Text> callback);

private:
    void OnManagerInitialized();
    void SendRevenueEvent(Text impressionJsonData, float revenue);
    void OnRevenueReached(Text countryGroup, float threshold);

    const XqFirebaseSettings* settings;
    std::atomic<bool> isAsyncWorkAvailable = true;
    bool isInitialized = false;
    std::string savedDeviceId;
    Tambrel::InstallData savedInstallData;
    std::optional<AdRevenueTracker> adRevenueTracker;
    Engine::Event<IInitializable&, Tambrel::InitializationStatus> initialized;
    Engine::Subscription managerStarted;
    OrderedWorker worker;
};

}  // namespace Analytics
