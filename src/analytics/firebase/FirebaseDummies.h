/*
 * Provides do-nothing modules, which FirebaseManager registers for features it has no real module
 * for and, without the SDK, for all of them. Setters and log calls are dropped, queries give zero,
 * false or empty text, and a callback is called before the method returns, so that no caller is
 * left waiting. The exception is LogException, which throws.
 */
#pragma once
#include "analytics/firebase/FirebaseModules.h"

namespace Analytics {

// The modules of a game that does without a feature. They answer at once, with nothing.

class FirebaseInitializationDummy final : public IFirebaseInitialization {};

class FirebaseAnalyticsDummy final : public IFirebaseAnalytics {
public:
    void SetUserConsent(bool) override {}
    void LogEvent(Text, const Tambrel::ConversionParameters&) override {}
    void SetUserProperty(Text, Text) override {}
    void SetScreenName(Text, Text) override {}
    void SetUserId(Text) override {}
};

class FirebaseCrashlyticsDummy final : public IFirebaseCrashlytics {
public:
    void SetUserMetadata(Text, Text) override {}
    void SetUserId(Text) override {}
    // With nobody to report it to, an error must not go unheard.
    void LogException(const std::exception& error) override { throw Engine::Error(error.what()); }
    void Log(Text) override {}
};

class FirebaseInstallationsDummy final : public IFirebaseInstallations {
public:
    // Empty text is also what the real module gives after a failed fetch, so callers need only one
    // check.
    void FetchInstanceId(Engine::Delegate<Text> callback) override { callback(""); }
};

class FirebaseRemoteConfigDummy final : public IFirebaseRemoteConfig {
public:
    Engine::Task<> Initialize(const XqFirebaseSettings*) override {
        // Raised during the start itself, so only those who subscribed earlier hear that nothing
        // was fetched.
        fetched.Raise(false);
        return Engine::Task<>::From();
    }
    Engine::Event<bool>& OnRemoteConfigFetch() override { return fetched; }
    bool IsDataFetched() const override { return false; }
    // A 0 from here looks like a setting that really is 0; IsDataFetched tells them apart.
    float GetRemoteSettingsFloat(Text) const override { return 0; }
    int GetRemoteSettingsInt(Text) const override { return 0; }
    bool GetRemoteSettingsBool(Text) const override { return false; }
    std::string GetRemoteSettingsString(Text) const override { return {}; }

private:
    Engine::Event<bool> fetched;
};

class FirebaseMessagingDummy final : public IFirebaseMessaging {
public:
    // Subscribers can be added and removed as usual, but nothing raises this event.
    Engine::Event<Text>& OnReceiveMessage() override { return received; }
    bool IsInitialized() const override { return false; }
    bool IsSubscribed() const override { return false; }

private:
    Engine::Event<Text> received;
};

class FirebaseDatabaseDummy final : public IFirebaseDatabase {
public:
    // The data is dropped, and false tells the caller so.
    void SetUserData(Text, Engine::Delegate<bool> callback) override { callback(false); }
    void GetUserData(Engine::Delegate<Text> callback) override { callback(""); }
};

class FirebaseAuthenticationDummy final : public IFirebaseAuthentication {
public:
    bool IsLoggedIn() const override { return false; }
    void SignIn(Text, Engine::Delegate<bool> callback) override { callback(false); }
};

}  // namespace Analytics
