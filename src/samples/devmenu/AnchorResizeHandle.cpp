#include "samples/devmenu/AnchorResizeHandle.h"

#include "engine/app/Application.h"

using namespace Engine;

namespace DevMenu {

void AnchorResizeHandle::Describe(Describer<AnchorResizeHandle>& type) {
    type.Base<Component>();
    type.Field("RectTransform", &AnchorResizeHandle::panel);
}
ENGINE_REGISTER(AnchorResizeHandle);

void AnchorResizeHandle::OnDrag(const PointerEvent& event) {
    panel->SetAnchorMin({panel->AnchorMin().x, event.position.y / Application::ScreenSize().y});
}

}  // namespace DevMenu
