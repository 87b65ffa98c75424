#include "ui/framework/CanvasFit.h"

#include "engine/app/Application.h"
#include "engine/canvas/Canvas.h"
#include "engine/scene/Need.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(CanvasFit);

void CanvasFit::Fit() {
    auto& scaler = Need<CanvasScaler>(*this);
    const Vector2 room = Application::ScreenSize() / scaler.referenceSize;
    scaler.match = room.x > room.y ? 1 : 0;
}

}  // namespace Tambrel
