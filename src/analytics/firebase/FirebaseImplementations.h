/*
 * Declares the modules that pass their calls to one shared IFirebaseSdk. They hold it by
 * reference, so it has to outlive them. Analytics comes in two steps: the base class sends consent
 * and user id only, and the derived one adds events and user properties.
 */
#pragma once
#include "analytics/firebase/FirebaseModules.h"

namespace Analytics {

class IFirebaseSdk;

// The modules that really talk to the SDK.

// Goes first. Its start fails when the SDK can't run on this device.
class FirebaseInitializationImplementation final : public IFirebaseInitialization {
public:
    explicit FirebaseInitializationImplementation(IFirebaseSdk& sdk) : sdk(sdk) {}
    // Higher numbers start earlier and are waited for, so modules with a lower one find the app
    // already opened.
    int InitializationPriority() const override { return 100; }
    Engine::Task<> Initialize(const XqFirebaseSettings* settings) override;

private:
    IFirebaseSdk& sdk;
};

// Says who the player is, and nothing of what the player does.
class FirebaseAnalyticsAttribution : public IFirebaseAnalytics {
public:
    explicit FirebaseAnalyticsAttribution(IFirebaseSdk& sdk) : sdk(sdk) {}
    void SetUserConsent(bool isConsentAvailable) override;
    void SetUserId(Text id) override;
    void LogEvent(Text, const Tambrel::ConversionParameters&) override {}
    void SetUserProperty(Text, Text) override {}
    void SetScreenName(Text, Text) override {}

protected:
    IFirebaseSdk& sdk;
};

// Consent and user id are inherited, and so is the empty SetScreenName. FirebaseManager replaces
// this module with its base class when there are no settings.
class FirebaseAnalyticsImplementation final : public FirebaseAnalyticsAttribution {
public:
    using FirebaseAnalyticsAttribution::FirebaseAnalyticsAttribution;
    void LogEvent(Text name, const Tambrel::ConversionParameters& parameters) override;
    void SetUserProperty(Text name, Text value) override;
};

class FirebaseCrashlyticsImplementation final : public IFirebaseCrashlytics {
public:
    explicit FirebaseCrashlyticsImplementation(IFirebaseSdk& sdk) : sdk(sdk) {}
    void SetUserMetadata(Text key, Text value) override;
    void SetUserId(Text id) override;
    // Only the message is reported, not the type of the exception.
    void LogException(const std::exception& error) override;
    void Log(Text text) override;

private:
    IFirebaseSdk& sdk;
};

class FirebaseInstallationsImplementation final : public IFirebaseInstallations {
public:
    explicit FirebaseInstallationsImplementation(IFirebaseSdk& sdk) : sdk(sdk) {}
    // The callback comes once the request is over, with empty text if it failed.
    void FetchInstanceId(Engine::Delegate<Text> callback) override;

private:
    IFirebaseSdk& sdk;
};

}  // namespace Analytics
