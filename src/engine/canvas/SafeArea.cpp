#include "engine/canvas/SafeArea.h"

#include "engine/app/Application.h"
#include "engine/canvas/RectTransform.h"

namespace Engine {

ENGINE_REGISTER(SafeArea);

void SafeArea::OnEnable() { Apply(); }
void SafeArea::OnUpdate() { Apply(); }

void SafeArea::Apply() {
    const Rect safe = Application::SafeArea();
    const Vector2 screen = Application::ScreenSize();
    const Rect shares{safe.min / screen, safe.max / screen};
    if (applied == shares) return;
    applied = shares;
    RectTransform& rect = RectTransform::Of(*this);
    rect.SetAnchors(shares.min, shares.max);
    rect.SetOffsets(Vector2(0), Vector2(0));
}

}  // namespace Engine
