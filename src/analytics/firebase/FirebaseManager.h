#pragma once
#include "analytics/firebase/FirebaseModules.h"

namespace Analytics {

// Holds a module for each feature of Firebase, starts them, and hands each call to the one that it is meant for.
// On a platform without the SDK all of them are dummies. Events may be logged from any thread.
class FirebaseManager {
public:
    using Text = const std::string&;

    static void Describe(Engine::Describer<FirebaseManager>& type);

    static std::string GetVendorId() { return "229"; }
    static void SetUserConsent(bool isConsentAvailable);

    // A start before consent was given or refused quits the application. Without settings no event is logged.
    static void Initialize(const XqFirebaseSettings* settings);
    static Engine::Event<>& OnInitialize();  // the start of every module has ended, well or not
    static bool HasModuleFailed();
    static Engine::Event<bool>& OnRemoteConfigFetched();  // never raised, as no module fetches one

    // By its contract; null when there is none.
    template <class T>
    static T* GetModule() {
        return dynamic_cast<T*>(FindModule(typeid(T)));
    }

    static void LogEvent(Text name, const Tambrel::ConversionParameters& parameters);
    static void SetUserProperty(Text name, Text value);
    static void SetUserId(Text id);

    static bool IsLoggedIn();
    static void SignIn(Text token, Engine::Delegate<bool> callback);

    static bool IsRemoteConfigFetched();
    static float GetRemoteSettingsFloat(Text key);
    static int GetRemoteSettingsInt(Text key);
    static bool GetRemoteSettingsBool(Text key);
    static std::string GetRemoteSettingsString(Text key);

    static void SetUserData(Text data, Engine::Delegate<bool> callback);
    static void GetUserData(Engine::Delegate<Text> callback);

    static void SetCrashlyticsUserMetadata(Text key, Text value);
    static void SetCrashlyticsUserId(Text id);
    static void LogException(const std::exception& error);
    static void Log(Text text);

    static void FetchInstanceId(Engine::Delegate<Text> callback);

    static void SubscribeToMessages(Engine::Delegate<Text> callback);
    static void UnsubscribeFromMessages(const Engine::Delegate<Text>& callback);

private:
    static IFirebaseModule* FindModule(std::type_index contract);
};

}  // namespace Analytics
