/*
 * Puts the level's cannon under canonRoot as soon as the component wakes, and keeps a reference to
 * it. The skin comes from the template or, failing that, from the player's own choice.
 */
#include "game/flow/levels/CannonSkinController.h"

#include "game/meta/gallery/Cannon.h"
#include "game/services/ServicesHub.h"
#include "game/services/assets/IAssetServices.h"
#include "game/services/assets/PlayAssets.h"
#include "game/services/player/IPlayerDataService.h"
#include "game/services/player/Skins.h"

using namespace Engine;

namespace Tambrel {

void CannonSkinController::Describe(Describer<CannonSkinController>& type) {
    type.Base<Component>();
    type.Field("canonRoot", &CannonSkinController::canonRoot);
    type.Field("defaultCannonSkin", &CannonSkinController::defaultCannonSkin);
}
ENGINE_REGISTER(CannonSkinController);

void CannonSkinController::OnWake() {
    ServicesHub& hub = ServicesHub::Instance();
    CannonSkinType skin = defaultCannonSkin;
    // None in the template means that the level does not insist on a skin.
    if (skin == CannonSkinType::None) skin = hub.PlayerDataService().Skins().CannonSkin();
    cannon = &hub.AssetServices().Cannon().InstantiateCannon(skin, canonRoot.Get());
}

}  // namespace Tambrel
