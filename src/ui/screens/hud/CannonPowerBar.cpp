#include "ui/screens/hud/CannonPowerBar.h"

#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "engine/scene/SceneObject.h"
#include "game/flow/levels/LevelController.h"
#include "game/meta/gallery/CannonPower.h"
#include "game/meta/gallery/ShootingGalleryController.h"
#include "game/services/ServicesHub.h"
#include "game/services/levels/ILevelService.h"

using namespace Engine;

namespace Tambrel {

void CannonPowerBar::Describe(Describer<CannonPowerBar>& type) {
    type.Base<Component>();
    type.Field("arrowRoot", &CannonPowerBar::arrowRoot);
    type.Field("fillImage", &CannonPowerBar::fillImage);
}
ENGINE_REGISTER(CannonPowerBar);

void CannonPowerBar::OnUpdate() {
    const LevelController* level = ServicesHub::Instance().LevelService().ActiveLevel();
    const auto* bar = level ? level->ShootingGalleryController().Get<CannonPower>() : nullptr;
    if (!bar) return;
    const Vector2 place(arrowRoot->AnchorMin().x, bar->Power());
    arrowRoot->SetAnchors(place, place);
    fillImage->SetFillAmount(bar->Power());
}

}  // namespace Tambrel
