/*
 * Interfaces that the game talks to for each Firebase feature, over a common base with a start-up
 * order and an Initialize step. Answers come back in three ways: through a delegate passed in, as
 * for the instance id, user data and sign-in; through an event to subscribe to, as for fetched
 * settings and messages; or at once from const getters.
 */
#pragma once
#include "engine/tasks/Task.h"
#include "framework/contracts/Analytics.h"

namespace Analytics {

// A forward declaration is enough here, since only a pointer is passed; a module that reads the
// settings includes their header.
class XqFirebaseSettings;

// One feature of Firebase. A game has the real module for those that it uses, and a dummy for each of the others.
class IFirebaseModule {
public:
    using Text = const std::string&;

    virtual ~IFirebaseModule() = default;
    // Modules that don't override this share priority 0, so neither may count on the other having
    // ended.
    virtual int InitializationPriority() const { return 0; }  // higher ones have ended before lower ones start
    virtual Engine::Task<> Initialize(const XqFirebaseSettings* /*settings*/) { return Engine::Task<>::From(); }
};

// Adds nothing of its own: the separate type sets this step apart, and its work lies in
// Initialize.
class IFirebaseInitialization : public IFirebaseModule {};

class IFirebaseAnalytics : public IFirebaseModule {
public:
    virtual void SetUserConsent(bool isConsentAvailable) = 0;
    virtual void LogEvent(Text name, const Tambrel::ConversionParameters& parameters) = 0;
    virtual void SetUserProperty(Text name, Text value) = 0;
    virtual void SetScreenName(Text screenName, Text screenClass) = 0;
    virtual void SetUserId(Text id) = 0;
};

class IFirebaseCrashlytics : public IFirebaseModule {
public:
    virtual void SetUserMetadata(Text key, Text value) = 0;
    virtual void SetUserId(Text id) = 0;
    virtual void LogException(const std::exception& error) = 0;
    virtual void Log(Text text) = 0;
};

class IFirebaseInstallations : public IFirebaseModule {
public:
    // The text comes by reference, so a callback that needs it later must copy it.
    virtual void FetchInstanceId(Engine::Delegate<Text> callback) = 0;  // empty when there is none to be had
};

class IFirebaseRemoteConfig : public IFirebaseModule {
public:
    virtual Engine::Event<bool>& OnRemoteConfigFetch() = 0;
    virtual bool IsDataFetched() const = 0;
    // A plain value can't say that the key is missing.
    virtual float GetRemoteSettingsFloat(Text key) const = 0;
    virtual int GetRemoteSettingsInt(Text key) const = 0;
    virtual bool GetRemoteSettingsBool(Text key) const = 0;
    virtual std::string GetRemoteSettingsString(Text key) const = 0;
};

class IFirebaseMessaging : public IFirebaseModule {
public:
    virtual Engine::Event<Text>& OnReceiveMessage() = 0;
    virtual bool IsInitialized() const = 0;
    virtual bool IsSubscribed() const = 0;
};

class IFirebaseDatabase : public IFirebaseModule {
public:
    virtual void SetUserData(Text data, Engine::Delegate<bool> callback) = 0;
    virtual void GetUserData(Engine::Delegate<Text> callback) = 0;
};

class IFirebaseAuthentication : public IFirebaseModule {
public:
    virtual bool IsLoggedIn() const = 0;
    virtual void SignIn(Text token, Engine::Delegate<bool> callback) = 0;
};

}  // namespace Analytics
