#pragma once
#include "engine/canvas/PointerEvents.h"
#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Tambrel {

// Stands beside a scroll view and tells when the player takes hold of it and lets go.
class ScrollRectHandler final : public Engine::Component, public Engine::IDragBegin, public Engine::IDragEnd {
public:
    static void Describe(Engine::Describer<ScrollRectHandler>& type) { type.Base<Component>(); }

    bool IsDragging() const { return isDragging; }
    void SetIsDragging(bool dragging);

    float LastTouchDuration = 0;  // seconds
    Engine::Event<bool> OnDragStateChanged;

private:
    void OnDragBegin(const Engine::PointerEvent& event) override;
    void OnDragEnd(const Engine::PointerEvent&) override { SetIsDragging(false); }
    void OnUpdate() override;

    bool isDragging = false;
};

}  // namespace Tambrel
