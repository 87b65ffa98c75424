#pragma once
#include "engine/maths/Rect.h"
#include "engine/scene/SceneObject.h"

namespace Engine {

class Canvas;
class CanvasGroup;
class ClipArea;
class Graphic;
class LayoutPart;

// The pose of a thing on a canvas: a rectangle that is tied to its parent's.
//
// The anchors are shares of the parent's rectangle, from (0, 0) at its lower left to (1, 1). With both at one point the
// rectangle has a size of its own and keeps its distance from there; with the anchors apart it stretches with the
// parent. Below something that is no rectangle the anchors mean nothing, and positions count from the parent's origin.
class RectTransform final : public Transform {
public:
    static void Describe(Describer<RectTransform>& type);

    // A new active object with a rectangle of 100 by 100 in the middle of its parent.
    static SceneObject& Create(std::string name, Transform* parent = nullptr);
    // The same pose as a rectangle; null when it is a plain one.
    static RectTransform* From(Transform* pose) {
        return pose && &pose->GetClass() == &ClassOf<RectTransform>() ? static_cast<RectTransform*>(pose) : nullptr;
    }
    static const RectTransform* From(const Transform* pose) { return From(const_cast<Transform*>(pose)); }
    // The rectangle of a component's object; an error when it has a plain pose.
    static RectTransform& Of(const Component& component);

    const Vector2& AnchorMin() const { return anchorMin; }
    const Vector2& AnchorMax() const { return anchorMax; }
    void SetAnchorMin(const Vector2& share);
    void SetAnchorMax(const Vector2& share);
    void SetAnchors(const Vector2& min, const Vector2& max);  // the distances to them stay
    void Stretch();                                           // fills the parent

    // The point that positions, turns and scales refer to, as a share of the own rectangle.
    const Vector2& Pivot() const { return pivot; }
    void SetPivot(const Vector2& share);

    // From the anchors to the pivot. Tweens may as well move the local or the world position.
    Vector2 AnchoredPosition() const { return Vector2(localPosition) - anchorPoint; }
    void SetAnchoredPosition(const Vector2& position);

    // How much larger it is than the space between its anchors: its own size when they are at one point.
    const Vector2& ExtraSize() const { return extraSize; }
    void SetExtraSize(const Vector2& size);

    // From the lower anchor to the lower left corner, and from the upper anchor to the upper right one.
    void SetOffsets(const Vector2& min, const Vector2& max);

    const Vector2& Size() const { return size; }
    void SetSize(const Vector2& newSize);                                 // whatever the anchors are
    Rect Area() const { return {-size * pivot, size * (1.0f - pivot)}; }  // around its own pivot

    // Goes up whenever the size or the pivot changed.
    uint32_t ShapeVersion() const { return shapeVersion; }

private:
    friend class Canvas;
    friend class CanvasGroup;
    friend class CanvasOrder;
    friend class ChildLayout;
    friend class ClipArea;
    friend class Graphic;
    friend class LayoutPart;

    void OnParentChanged() override;
    Rect ParentArea() const;
    void Refit();  // takes the place that the anchors give it, and tells what is below when that changed
    static void RefitTree(Transform& tree);

    Vector2 anchorMin{0.5f}, anchorMax{0.5f}, pivot{0.5f}, extraSize{100}, size{100};
    Vector2 anchorPoint{0};  // in the parent's space: where the anchored position counts from
    uint32_t shapeVersion = 0;
    uint32_t parentVersion = 0;  // goes up with every change of parent

    // What is on the same object, so that drawing need not search for it. All but the canvas are enabled.
    Canvas* canvas = nullptr;
    CanvasGroup* group = nullptr;
    ClipArea* clip = nullptr;
    Graphic* graphic = nullptr;
    std::vector<LayoutPart*> layoutParts;
};

}  // namespace Engine
