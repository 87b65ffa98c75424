/*
 * Holds the Play Games settings and gives static access to one shared set of user, social and
 * saved-games objects. Callers get them through their interfaces and needn't know whether they are
 * the working ones or dummies.
 */
#pragma once
#include "framework/PlatformInfo.h"
#include "framework/contracts/PlayGames.h"
#include "framework/singletons/AssetSingleton.h"

namespace Tambrel {

class XqGPGSSettings final : public AssetSingleton<XqGPGSSettings>, public IGpgsSettings {
public:
    static void Describe(Engine::Describer<XqGPGSSettings>& type);

    bool IsGpgsEnabled() const override {
        // The switch in the asset counts only in a Google Play build; for another store the answer
        // is false even when it is on.
        return isGpgsEnabled && PlatformInfo::AndroidTarget == AndroidTarget::GooglePlay;
    }
    const std::string& AppId() const override { return appId; }
    const std::string& WebClientId() const override { return webClientId; }

private:
    bool isGpgsEnabled = false;
    std::string appId, webClientId;
};

// The way to Play Games; the first time on the main thread. Builds for other stores get objects that do nothing.
class GpgsManager {
public:
    static bool IsGpgsAvailable();

    // The manager owns the object, here and in the two accessors below, so the reference mustn't
    // outlive it.
    static ISocialGpgs& SocialGpgs() { return *Instance().socialGpgs; }
    static ILocalUserGpgs& LocalUserGpgs() { return *Instance().localUserGpgs; }
    static ISavedGamesGpgs& SavedGamesGpgs() { return *Instance().savedGamesGpgs; }

    GpgsManager();

private:
    static GpgsManager& Instance();

    std::shared_ptr<ILocalUserGpgs> localUserGpgs;
    std::shared_ptr<ISocialGpgs> socialGpgs;
    std::shared_ptr<ISavedGamesGpgs> savedGamesGpgs;
};

}  // namespace Tambrel
