#include "game/level/CannonSkinController.h"

#include "game/assets/PlayAssets.h"
#include "game/shooting/cannon/Cannon.h"
#include "services/ServicesHub.h"
#include "services/assets/IAssetServices.h"
#include "services/player/IPlayerDataService.h"
#include "services/player/Skins.h"

using namespace Engine;

namespace Tambrel {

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
