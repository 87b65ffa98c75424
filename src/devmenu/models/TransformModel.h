#pragma once
#include "devmenu/models/WidgetModel.h"
#include "engine/scene/Transform.h"

namespace DevMenu {

// Edits the pose of an object of the scene. Which object that is, isn't saved.
class TransformModel : public LabelledModel {
public:
    static void Describe(Engine::Describer<TransformModel>& type);
    const Engine::Class& GetClass() const override;
    TransformModel() : LabelledModel(Saved::Yes) {}

    Engine::Delegate<> onChange;

    Engine::Ref<Engine::Transform> Transform() const { return transform; }
    void SetTransform(Engine::Transform& pose);  // takes over its values

    // These move the object, with or without a view. An error when there is no object.
    const Engine::Vector3& LocalPosition() const { return localPosition; }
    void SetLocalPosition(const Engine::Vector3& position);
    const Engine::Vector3& LocalRotation() const { return localRotation; }
    void SetLocalRotation(const Engine::Vector3& degrees);
    const Engine::Vector3& LocalScale() const { return localScale; }
    void SetLocalScale(const Engine::Vector3& scale);

private:
    void ShowChange();

    Engine::Ref<Engine::Transform> transform;
    Engine::Vector3 localPosition{0}, localRotation{0}, localScale{0};
};

}  // namespace DevMenu
