/*
 * Keeps one module for each contract and routes static calls to them. The state picks real modules
 * or dummies when it is created, depending on whether the SDK service exists. SetUserConsent has
 * to come before Initialize, which starts the modules by priority and raises an event when all are
 * done. The other calls look up their module by contract and forward to it.
 */
#include "analytics/firebase/FirebaseManager.h"

#include "analytics/Consent.h"
#include "analytics/firebase/FirebaseDummies.h"
#include "analytics/firebase/FirebaseImplementations.h"
#include "analytics/firebase/IFirebaseSdk.h"
#include "engine/core/Run.h"
#include "framework/contracts/ConsentApiClassAttribute.h"
#include "framework/diagnostics/CustomDebug.h"
#include "framework/services/Services.h"

#include <map>

using namespace Engine;
using namespace Tambrel;

namespace Analytics {

namespace {

// The members, sdk among them, are initialized before the constructor's body runs, so Use can
// already rely on the pointer. Authentication, database, remote config and messaging get a dummy
// even when there is an SDK.
struct FirebaseState {
    FirebaseState() {
        Use<IFirebaseAnalytics, FirebaseAnalyticsDummy, FirebaseAnalyticsImplementation>();
        Use<IFirebaseAuthentication, FirebaseAuthenticationDummy>();
        Use<IFirebaseCrashlytics, FirebaseCrashlyticsDummy, FirebaseCrashlyticsImplementation>();
        Use<IFirebaseDatabase, FirebaseDatabaseDummy>();
        Use<IFirebaseInitialization, FirebaseInitializationDummy, FirebaseInitializationImplementation>();
        Use<IFirebaseRemoteConfig, FirebaseRemoteConfigDummy>();
        Use<IFirebaseInstallations, FirebaseInstallationsDummy, FirebaseInstallationsImplementation>();
        Use<IFirebaseMessaging, FirebaseMessagingDummy>();
    }

    template <class Contract, class Dummy>
    void Use() {
        // Replaces and destroys a module already held for this contract. That must not happen
        // while StartModules runs, as it works with bare pointers to the modules.
        FirebaseModules[typeid(Contract)] = std::make_unique<Dummy>();
    }
    template <class Contract, class Dummy, class Real>
    void Use() {
        if (sdk) FirebaseModules[typeid(Contract)] = std::make_unique<Real>(*sdk);
        else Use<Contract, Dummy>();
    }

    Task<> StartModules(const XqFirebaseSettings* settings) {
        // Sorted from the highest priority to the lowest, so a module with 100 starts before one
        // with 0.
        std::map<int, std::vector<IFirebaseModule*>, std::greater<>> groups;
        for (const auto& [contract, module] : FirebaseModules)
            groups[module->InitializationPriority()].push_back(module.get());
        for (const auto& group : groups) {
            std::vector<Task<>> starts;
            // The whole group is started before the first wait, so its modules can run side by
            // side; the next group has to wait for all of them.
            for (IFirebaseModule* module : group.second) starts.push_back(module->Initialize(settings));
            for (const Task<>& start : starts) {
                try {
                    co_await start;
                } catch (const std::exception& error) {
                    // A failure is only noted. The rest of the group and the later groups still
                    // get their turn.
                    Log::Error(error.what());
                    hasModuleFailed = true;
                }
            }
        }
        // Raised after failures as well, so listeners have to ask HasModuleFailed for the outcome.
        initialized.Raise();
    }

    IFirebaseSdk* const sdk = Services::GetService<IFirebaseSdk>();
    Dictionary<std::type_index, std::unique_ptr<IFirebaseModule>> FirebaseModules;
    bool isConsentSpecified = false;
    bool hasModuleFailed = false;
    Event<> initialized;
    Event<bool> remoteConfigFetched;
};
PerRun<FirebaseState> firebase;

}  // namespace

void FirebaseManager::Describe(Describer<FirebaseManager>& type) {
    // Lets the consent code find this class's vendor id and the function that takes the player's
    // choice.
    type.Mark(ConsentApiClassAttribute{&GetVendorId, &SetUserConsent});
}
ENGINE_REGISTER(FirebaseManager);

void FirebaseManager::SetUserConsent(bool isConsentAvailable) {
    CustomDebug::Log("[SetUserConsent] FirebaseManager isConsentAvailable: " + ConsentText(isConsentAvailable));
    GetModule<IFirebaseAnalytics>()->SetUserConsent(isConsentAvailable);
    // A refusal counts as well: what matters is that the question was answered.
    firebase->isConsentSpecified = true;
}

void FirebaseManager::Initialize(const XqFirebaseSettings* settings) {
    // No module is started in this case, and OnInitialize isn't raised.
    if (!firebase->isConsentSpecified) return QuitForMissingConsent();
    // Has to come before StartModules, which collects the modules to start. The consent given
    // earlier isn't lost with the old module, as it has already been passed to the SDK, which both
    // share. Without an SDK this puts in a new dummy.
    if (!settings) firebase->Use<IFirebaseAnalytics, FirebaseAnalyticsDummy, FirebaseAnalyticsAttribution>();
    // Not waited for: this call may return while modules are still starting, and OnInitialize
    // tells the end.
    firebase->StartModules(settings);
}

Event<>& FirebaseManager::OnInitialize() { return firebase->initialized; }
bool FirebaseManager::HasModuleFailed() { return firebase->hasModuleFailed; }
Event<bool>& FirebaseManager::OnRemoteConfigFetched() { return firebase->remoteConfigFetched; }

// Gives null for an unknown contract. The calls below don't check for that, because the
// constructor registers each contract they ask for; keep the two in step when adding a feature.
IFirebaseModule* FirebaseManager::FindModule(std::type_index contract) {
    const auto* module = firebase->FirebaseModules.Find(contract);
    return module ? module->get() : nullptr;
}

void FirebaseManager::LogEvent(Text name, const ConversionParameters& parameters) {
    GetModule<IFirebaseAnalytics>()->LogEvent(name, parameters);
}
void FirebaseManager::SetUserProperty(Text name, Text value) {
    GetModule<IFirebaseAnalytics>()->SetUserProperty(name, value);
}
void FirebaseManager::SetUserId(Text id) { GetModule<IFirebaseAnalytics>()->SetUserId(id); }

bool FirebaseManager::IsLoggedIn() { return GetModule<IFirebaseAuthentication>()->IsLoggedIn(); }
void FirebaseManager::SignIn(Text token, Delegate<bool> callback) {
    GetModule<IFirebaseAuthentication>()->SignIn(token, std::move(callback));
}

bool FirebaseManager::IsRemoteConfigFetched() { return GetModule<IFirebaseRemoteConfig>()->IsDataFetched(); }
// Without a fetched config the getters give the dummy's 0, false or empty text, so ask
// IsRemoteConfigFetched before relying on a value.
float FirebaseManager::GetRemoteSettingsFloat(Text key) {
    return GetModule<IFirebaseRemoteConfig>()->GetRemoteSettingsFloat(key);
}
int FirebaseManager::GetRemoteSettingsInt(Text key) {
    return GetModule<IFirebaseRemoteConfig>()->GetRemoteSettingsInt(key);
}
bool FirebaseManager::GetRemoteSettingsBool(Text key) {
    return GetModule<IFirebaseRemoteConfig>()->GetRemoteSettingsBool(key);
}
std::string FirebaseManager::GetRemoteSettingsString(Text key) {
    return GetModule<IFirebaseRemoteConfig>()->GetRemoteSettingsString(key);
}

void FirebaseManager::SetUserData(Text data, Delegate<bool> callback) {
    GetModule<IFirebaseDatabase>()->SetUserData(data, std::move(callback));
}
void FirebaseManager::GetUserData(Delegate<Text> callback) {
    GetModule<IFirebaseDatabase>()->GetUserData(std::move(callback));
}

void FirebaseManager::SetCrashlyticsUserMetadata(Text key, Text value) {
    GetModule<IFirebaseCrashlytics>()->SetUserMetadata(key, value);
}
void FirebaseManager::SetCrashlyticsUserId(Text id) { GetModule<IFirebaseCrashlytics>()->SetUserId(id); }
// With an SDK the message is reported and the call returns; with the dummy it throws, so callers
// must be ready for both.
void FirebaseManager::LogException(const std::exception& error) {
    GetModule<IFirebaseCrashlytics>()->LogException(error);
}
void FirebaseManager::Log(Text text) { GetModule<IFirebaseCrashlytics>()->Log(text); }

// The callback may run within this call, as it does with the dummy, or later, when the SDK has
// answered.
void FirebaseManager::FetchInstanceId(Delegate<Text> callback) {
    GetModule<IFirebaseInstallations>()->FetchInstanceId(std::move(callback));
}

void FirebaseManager::SubscribeToMessages(Delegate<Text> callback) {
    GetModule<IFirebaseMessaging>()->OnReceiveMessage().Add(std::move(callback));
}
// Needs a delegate equal to the one that was added, so subscribers have to be able to produce it
// again.
void FirebaseManager::UnsubscribeFromMessages(const Delegate<Text>& callback) {
    GetModule<IFirebaseMessaging>()->OnReceiveMessage().Remove(callback);
}

}  // namespace Analytics
