#pragma once
#include "engine/scene/SceneObject.h"

namespace Engine {

// Copies of templates and of live objects. A copy has the described fields, names, layers, active and enabled flags
// of the original; references inside the copied tree point into the copy, all others stay. Subscriptions, tweens,
// routines and fields that aren't described are not copied; meshes and materials are shared.
//
// The copy's components wake before these return.

SceneObject& Instantiate(const SceneObject& original, Transform* parent = nullptr);  // keeps its local pose
SceneObject& Instantiate(const SceneObject& original, const Vector3& position, const Quaternion& rotation,
                         Transform* parent = nullptr);  // a pose in the world

// For a component, the whole object is copied and the copy's component comes back.
template <class T>
T& Instantiate(const T& original, Transform* parent = nullptr);
template <class T>
T& Instantiate(const T& original, const Vector3& position, const Quaternion& rotation, Transform* parent = nullptr);

// Builds trees that don't wake until they are done: copies, and what is read from template files.
class TreeCopy {
public:
    // A tree that belongs to no scene. Whoever keeps it as a template destroys it with `Discard`.
    static SceneObject& CreateDetached(std::string name, const Class& transformClass);
    static Component& AddDetached(SceneObject& object, const Class& componentClass);
    static void AttachDetached(SceneObject& child, SceneObject& parent);
    static void SetComponentEnabled(Component& component, bool enabled);
    static void Discard(SceneObject& tree);

    // Copies the tree without letting it join the scene.
    static SceneObject& Copy(const SceneObject& original);
    // Puts a finished tree under its parent and into the scene: its components wake.
    static void Join(SceneObject& tree, Transform* parent);

    // The copy's component that stands where `original` does in its own object.
    static Component& Counterpart(const Component& original, const SceneObject& copy);
};

template <class T>
T& Instantiate(const T& original, Transform* parent) {
    return dynamic_cast<T&>(TreeCopy::Counterpart(original, Instantiate(original.Owner(), parent)));
}

template <class T>
T& Instantiate(const T& original, const Vector3& position, const Quaternion& rotation, Transform* parent) {
    return dynamic_cast<T&>(TreeCopy::Counterpart(original, Instantiate(original.Owner(), position, rotation, parent)));
}

}  // namespace Engine
