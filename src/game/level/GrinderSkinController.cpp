#include "game/level/GrinderSkinController.h"

#include "game/assets/PlayAssets.h"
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

}  // namespace Tambrel
