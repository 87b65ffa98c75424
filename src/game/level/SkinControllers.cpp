#include "game/level/SkinControllers.h"

#include "game/assets/PlayAssets.h"
#include "game/shooting/cannon/Cannon.h"
#include "services/ServicesHub.h"
#include "services/assets/IAssetServices.h"
#include "services/player/IPlayerDataService.h"
#include "services/player/Skins.h"

using namespace Engine;

namespace Tambrel {

void GrinderSkinController::Describe(Describer<GrinderSkinController>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(GrinderSkinController, grinderRoot, defaultGrinderSkin);
}
ENGINE_REGISTER(GrinderSkinController);

void GrinderSkinController::OnWake() {
    ServicesHub& hub = ServicesHub::Instance();
    GrinderSkinType skin = defaultGrinderSkin;
    if (skin == GrinderSkinType::None) skin = hub.PlayerDataService().Skins().GrinderSkin();
    hub.AssetServices().Grinder().InstantiateGrinder(skin, grinderRoot.Get());
}

void CannonSkinController::Describe(Describer<CannonSkinController>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(CannonSkinController, canonRoot, defaultCannonSkin);
}
ENGINE_REGISTER(CannonSkinController);

void CannonSkinController::OnWake() {
    ServicesHub& hub = ServicesHub::Instance();
    CannonSkinType skin = defaultCannonSkin;
    if (skin == CannonSkinType::None) skin = hub.PlayerDataService().Skins().CannonSkin();
    cannon = &hub.AssetServices().Cannon().InstantiateCannon(skin, canonRoot.Get());
}

}  // namespace Tambrel
