/*
 * Picks the objects behind the Play Games interfaces by the store that the build is for: working
 * ones for Google Play, dummies otherwise. One manager makes them in its constructor and serves
 * the static accessors. IsGpgsAvailable also looks at the settings asset, which the choice of
 * objects doesn't.
 */
#include "device/playgames/GpgsManager.h"

#include "device/playgames/GpgsDummies.h"
#include "device/playgames/LocalUserGpgs.h"
#include "device/playgames/SavedGamesGpgs.h"
#include "device/playgames/SocialGpgs.h"
#include "engine/core/Run.h"

using namespace Engine;

namespace Tambrel {

void XqGPGSSettings::Describe(Describer<XqGPGSSettings>& type) {
    type.Base<AssetSingleton>();
    ENGINE_FIELDS(XqGPGSSettings, isGpgsEnabled, appId, webClientId);
}
ENGINE_REGISTER(XqGPGSSettings);

bool GpgsManager::IsGpgsAvailable() {
    // The existence check comes first, so that Instance isn't asked for an asset that isn't there.
    return XqGPGSSettings::DoesInstanceExist() && XqGPGSSettings::Instance().IsGpgsEnabled();
}

GpgsManager& GpgsManager::Instance() {
    static PerRun<GpgsManager> instance;
    return *instance;
}

GpgsManager::GpgsManager() {
    if (PlatformInfo::AndroidTarget == AndroidTarget::GooglePlay) {
        // Null without the asset; the objects are made all the same.
        const IGpgsSettings* settings = XqGPGSSettings::DoesInstanceExist() ? &XqGPGSSettings::Instance() : nullptr;
        // The order matters, as each object is passed to the next. The names need Tambrel::
        // because inside the manager the plain ones mean its static accessors.
        localUserGpgs = std::make_shared<Tambrel::LocalUserGpgs>();
        socialGpgs = std::make_shared<Tambrel::SocialGpgs>(localUserGpgs, settings);
        savedGamesGpgs = std::make_shared<Tambrel::SavedGamesGpgs>(socialGpgs);
    } else {
        localUserGpgs = std::make_shared<LocalUserGpgsDummy>();
        socialGpgs = std::make_shared<SocialGpgsDummy>();
        savedGamesGpgs = std::make_shared<SavedGamesGpgsDummy>();
    }
}

}  // namespace Tambrel
