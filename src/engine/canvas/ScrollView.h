#pragma once
#include "engine/canvas/PointerEvents.h"
#include "engine/canvas/RectTransform.h"
#include "engine/core/Event.h"

namespace Engine {

// What happens when the content is pulled past its end.
ENGINE_ENUM(ScrollEnd, int, Elastic = 0, Hard, None)

// Lets a finger move a content that is larger than its own rectangle. The content hangs directly below it; a ClipArea
// on the same object hides what doesn't fit.
class ScrollView final : public Component, public IPointerDown, public IDragBegin, public IDrag, public IDragEnd {
public:
    static void Describe(Describer<ScrollView>& type);

    Ref<RectTransform> content;
    bool scrollsHorizontally = true, scrollsVertically = true;  // for fingers; code may always scroll
    ScrollEnd end = ScrollEnd::Elastic;
    bool hasInertia = true;
    float keptSpeed = 0.135f;  // the share of its speed that a flung content still has after a second

    // From (0, 0) at the content's lower left end to (1, 1) at its upper right one, and beyond when it is pulled on.
    Vector2 Position() const;
    void SetPosition(const Vector2& position);
    float HorizontalPosition() const { return Position().x; }
    void SetHorizontalPosition(float position) { SetPosition({position, Position().y}); }
    float VerticalPosition() const { return Position().y; }
    void SetVerticalPosition(float position) { SetPosition({Position().x, position}); }

    bool IsDragged() const { return isDragged; }
    void StopMoving() { speed = Vector2(0); }

    Event<const Vector2&> Scrolled;  // the new position, at most once a frame

private:
    void OnPointerDown(const PointerEvent& event) override;
    void OnDragBegin(const PointerEvent& event) override;
    void OnDrag(const PointerEvent& event) override;
    void OnDragEnd(const PointerEvent& event) override;
    void OnLateUpdate() override;
    void OnDisable() override;

    Rect ContentArea() const;   // in the own rectangle's space
    Vector2 Hidden() const;     // how much of the content doesn't fit
    Vector2 Overshoot() const;  // how far it would have to move back
    void MoveContent(const Vector2& by);
    void Glide(float seconds);

    bool isDragged = false;
    Vector2 grip{0};  // where the finger took hold, in the own space
    Vector2 contentAtGrip{0};
    Vector2 speed{0};
    Vector2 lastPlace{0};         // of the content, for its speed
    std::optional<Vector2> told;  // the position that listeners know
};

}  // namespace Engine
