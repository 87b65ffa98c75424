#include "game/overrides/UaGraphicColor.h"

#include "engine/canvas/Graphic.h"
#include "engine/scene/SceneObject.h"
#include "services/ServicesHub.h"
#include "services/overrides/IUaService.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(UaGraphicColor);

void UaGraphicColor::OnWake() {
    Ua::IColors& wishes = ServicesHub::Instance().UaService().Colors();
    updated = wishes.OnUpdated.Subscribe({this, &UaGraphicColor::Follow});
    Follow(wishes);
}

void UaGraphicColor::OnDestroy() {
    updated.End();
    Paint({});
}

void UaGraphicColor::Follow(Ua::IColors& wishes) { Paint(wishes.TryGetUaGraphicColor()); }

void UaGraphicColor::Paint(const std::optional<Colour>& colour) {
    Graphic* graphic = Get<Graphic>();
    if (!graphic || (!colour && !colorBackup)) return;
    if (!colorBackup) colorBackup = graphic->colour;
    graphic->colour = colour.value_or(*colorBackup);
    if (!colour) colorBackup.reset();
}

}  // namespace Tambrel
