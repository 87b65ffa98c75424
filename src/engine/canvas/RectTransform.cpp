#include "engine/canvas/RectTransform.h"

#include "engine/scene/TreeCopy.h"

namespace Engine {

void RectTransform::Describe(Describer<RectTransform>& type) {
    type.Base<Transform>();
    type.Property<Vector2>("anchorMin", &RectTransform::AnchorMin, &RectTransform::SetAnchorMin);
    type.Property<Vector2>("anchorMax", &RectTransform::AnchorMax, &RectTransform::SetAnchorMax);
    type.Property<Vector2>("pivot", &RectTransform::Pivot, &RectTransform::SetPivot);
    type.Property<Vector2>("size", &RectTransform::ExtraSize, &RectTransform::SetExtraSize);
    type.Property<Vector2>("anchoredPosition", &RectTransform::AnchoredPosition, &RectTransform::SetAnchoredPosition);
}
ENGINE_REGISTER(RectTransform);

SceneObject& RectTransform::Create(std::string name, Transform* parent) {
    SceneObject& object = TreeCopy::CreateDetached(std::move(name), ClassOf<RectTransform>());
    TreeCopy::Join(object, parent);
    return object;
}

RectTransform& RectTransform::Of(const Component& component) {
    if (auto* rect = RectTransform::From(&component.Pose())) return *rect;
    throw InvalidOperation(component.GetClass().Name() + " needs an object with a rectangle: " + component.Name());
}

void RectTransform::SetAnchorMin(const Vector2& share) { SetAnchors(share, anchorMax); }
void RectTransform::SetAnchorMax(const Vector2& share) { SetAnchors(anchorMin, share); }
void RectTransform::SetAnchors(const Vector2& min, const Vector2& max) {
    anchorMin = min;
    anchorMax = max;
    Refit();
}

void RectTransform::Stretch() {
    anchorMin = Vector2(0);
    anchorMax = Vector2(1);
    SetOffsets(Vector2(0), Vector2(0));
}

void RectTransform::SetPivot(const Vector2& share) {
    if (pivot == share) return;
    pivot = share;
    ++shapeVersion;
    Refit();
    // The children's anchors count from the corners, which lie elsewhere around the new pivot.
    for (Transform* child : Children()) {
        if (auto* rect = RectTransform::From(child)) rect->Refit();
    }
}

void RectTransform::SetAnchoredPosition(const Vector2& position) {
    SetLocalPosition({anchorPoint + position, localPosition.z});
}

void RectTransform::SetExtraSize(const Vector2& newSize) {
    extraSize = newSize;
    Refit();
}

void RectTransform::SetOffsets(const Vector2& min, const Vector2& max) {
    extraSize = max - min;
    Refit();
    SetAnchoredPosition(min + extraSize * pivot);
}

// Counted from the parent, not from the size so far: whoever fits it in each frame must get the same each time.
void RectTransform::SetSize(const Vector2& newSize) {
    if (newSize != size) SetExtraSize(newSize - (anchorMax - anchorMin) * ParentArea().Size());
}

Rect RectTransform::ParentArea() const {
    const auto* parent = RectTransform::From(Parent());
    return parent ? parent->Area() : Rect();
}

void RectTransform::OnParentChanged() {
    ++parentVersion;
    RefitTree(*this);
}

void RectTransform::RefitTree(Transform& tree) {
    if (auto* rect = RectTransform::From(&tree)) rect->Refit();
    for (Transform* child : tree.Children()) RefitTree(*child);
}

void RectTransform::Refit() {
    const Rect parentArea = ParentArea();
    const Vector2 newPoint = parentArea.At(glm::mix(anchorMin, anchorMax, pivot));
    if (newPoint != anchorPoint) {
        const Vector2 position = AnchoredPosition();
        anchorPoint = newPoint;
        SetAnchoredPosition(position);
    }
    const Vector2 newSize = (anchorMax - anchorMin) * parentArea.Size() + extraSize;
    if (newSize == size) return;
    size = newSize;
    ++shapeVersion;
    for (Transform* child : Children()) {
        if (auto* rect = RectTransform::From(child)) rect->Refit();
    }
}

}  // namespace Engine
