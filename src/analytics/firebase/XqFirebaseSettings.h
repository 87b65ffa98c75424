/*
 * Holds the settings as private fields with defaults, which callers can only read through const
 * getters; the static Describe functions give the engine its way to the fields.
 */
#pragma once
#include "framework/singletons/AssetSingleton.h"

namespace Analytics {

// The file XqFirebaseSettings.yaml. All but the delay serve modules that this game doesn't have.
class XqFirebaseSettings final : public Tambrel::AssetSingleton<XqFirebaseSettings> {
public:
    // The value is kept as text, whatever type its reader wants.
    struct DefaultValueStruct {
        static void Describe(Engine::Describer<DefaultValueStruct>& type);
        std::string key, value, description;
    };

    static void Describe(Engine::Describer<XqFirebaseSettings>& type);

    int64_t CacheExpiration() const { return cacheExpiration; }
    // Returned by reference, so it lives no longer than the settings object.
    const std::vector<DefaultValueStruct>& DefaultValues() const { return defaultValues; }
    int FirebaseIdFetchRetryDelay() const { return firebaseIdFetchRetryDelay; }  // milliseconds
    const std::string& FirebaseMessagingTopic() const { return firebaseMessagingTopic; }

private:
    int64_t cacheExpiration = 3600;
    std::vector<DefaultValueStruct> defaultValues;
    // A quarter of a second.
    int firebaseIdFetchRetryDelay = 250;
    std::string firebaseMessagingTopic = "default";
};

}  // namespace Analytics
