/*
 * Keeps copies of a scene object's position, rotation and scale, and moves the object when a copy
 * takes a new value. Each setter compares with its copy, writes to the object, stores the value
 * and lets ShowChange refresh the view and raise the events. SetTransform comes before new values,
 * as the setters write through its pointer.
 */
#include "devmenu/models/TransformModel.h"

#include "devmenu/views/TransformView.h"

using namespace Engine;

namespace DevMenu {

void TransformModel::Describe(Describer<TransformModel>& type) {
    type.Base<LabelledModel>();
    type.Property<Vector3>("LocalPosition", &TransformModel::LocalPosition, &TransformModel::SetLocalPosition);
    type.Property<Vector3>("LocalRotation", &TransformModel::LocalRotation, &TransformModel::SetLocalRotation);
    type.Property<Vector3>("LocalScale", &TransformModel::LocalScale, &TransformModel::SetLocalScale);
}
const Class& TransformModel::GetClass() const { return ClassOf<TransformModel>(); }

// The pointer is set first because the setters use it. On a fresh model, whose copies are 0, a
// pose with position (1, 2, 3), no rotation and scale 1 runs ShowChange twice: the rotation
// matches already.
void TransformModel::SetTransform(Engine::Transform& pose) {
    transform = &pose;
    SetLocalPosition(pose.LocalPosition());
    SetLocalRotation(pose.LocalAngles());
    SetLocalScale(pose.LocalScale());
}

void TransformModel::SetLocalPosition(const Vector3& position) {
    if (AboutEqual(localPosition, position)) return;
    transform->SetLocalPosition(position);
    localPosition = position;
    ShowChange();
}

void TransformModel::SetLocalRotation(const Vector3& degrees) {
    if (AboutEqual(localRotation, degrees)) return;
    transform->SetLocalAngles(degrees);
    localRotation = degrees;
    ShowChange();
}

void TransformModel::SetLocalScale(const Vector3& scale) {
    if (AboutEqual(localScale, scale)) return;
    transform->SetLocalScale(scale);
    localScale = scale;
    ShowChange();
}

// Runs after the copy is stored, so a handler that sets the same value again stops at AboutEqual.
void TransformModel::ShowChange() {
    auto* view = Bound<TransformView>();
    if (!view) return;
    view->SetPosition(localPosition);
    view->SetRotation(localRotation);
    view->SetScale(localScale);
    onChange();
    onWidgetValueChanged.Raise();
}

}  // namespace DevMenu
