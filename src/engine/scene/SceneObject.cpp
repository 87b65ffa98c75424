/*
 * Holds a scene object's name, layer, active flag and components, and hands changes that wake or
 * silence components on to Scene. A new object is built detached by TreeCopy, with its transform
 * as the first component, and Join then puts it under its parent and into the scene. An object
 * counts as active only while its own flag and those of all its parents are set, so switching on
 * looks upwards before Scene is called.
 */
#include "engine/scene/SceneObject.h"

#include "engine/scene/TreeCopy.h"

namespace Engine {

const Enumeration& DescribeEnumeration(const Layer*) {
    // Numbers and names pair up by position, so 8 belongs to LateGeometry; both lists and the enum
    // have to change together.
    static constexpr int64_t numbers[] = {0, 2, 5, 8};
    static const Enumeration description(&TypeNames::FullNameOf<Layer>, sizeof(Layer), false, numbers,
                                         "Default, NoCast, UI, LateGeometry");
    return description;
}

SceneObject::SceneObject(std::string name, const Class& transformClass) : name(std::move(name)) {
    // Nothing wakes here, because isInScene is still false; the transform pointer stays null until
    // Add returns.
    transform = static_cast<Transform*>(&Add(transformClass));
}

SceneObject::~SceneObject() {
    for (Component* component : components) delete component;
}

SceneObject& SceneObject::Create(std::string name, Transform* parent) {
    SceneObject& object = TreeCopy::CreateDetached(std::move(name), ClassOf<Transform>());
    TreeCopy::Join(object, parent);
    return object;
}

SceneObject* SceneObject::Find(std::string_view name) {
    const auto search = [&](const auto& self, SceneObject& object) -> SceneObject* {
        // An inactive object hides everything below it from the search, even children whose own
        // flag is set.
        if (!object.isActive) return nullptr;
        if (object.name == name) return &object;
        for (Transform* child : object.transform->Children()) {
            if (SceneObject* found = self(self, child->Owner())) return found;
        }
        return nullptr;
    };
    for (SceneObject* root : Scene::Roots()) {
        if (SceneObject* found = search(search, *root)) return found;
    }
    return nullptr;
}

std::string SceneObject::Path() const {
    const Transform* parent = transform ? transform->Parent() : nullptr;
    return parent ? parent->Owner().Path() + "/" + name : name;
}

void SceneObject::SetActive(bool active) {
    if (isActive == active) return;
    isActive = active;
    // Outside a scene, or once destroyed, the flag changes but no component is told.
    if (!isInScene || isDestroyed) return;
    // A parent that is being switched off may not have reached this one yet.
    if (!active) Scene::Deactivate(*this);
    else if (IsActive()) Scene::Activate(*this);
}

bool SceneObject::IsActive() const {
    for (const Transform* level = transform; level; level = level->Parent()) {
        if (!level->Owner().isActive) return false;
    }
    return true;
}

void SceneObject::SetLayer(Engine::Layer newLayer, bool wholeTree) {
    layer = newLayer;
    if (!wholeTree) return;
    for (Transform* child : transform->Children()) child->Owner().SetLayer(newLayer, true);
}

Component& SceneObject::Add(const Class& componentClass) {
    if (isDestroyed) throw InvalidOperation("A destroyed object takes no components.");
    // AddDetached casts to Component without checking, so any other class has to be stopped here.
    if (!componentClass.Is(ClassOf<Component>())) {
        throw InvalidOperation("Class " + componentClass.FullName() +
                               " is no component, or doesn't describe its base.");
    }
    Component& component = TreeCopy::AddDetached(*this, componentClass);
    if (isInScene) Scene::WakeAndEnable(component);
    return component;
}

void Component::Describe(Describer<Component>&) {}

Transform& Component::Pose() const { return owner->Pose(); }
const std::string& Component::Name() const { return owner->Name(); }

void Component::SetEnabled(bool enable) {
    if (enabled == enable) return;
    enabled = enable;
    // Switching off needs no look at the parents; switching on below an inactive one only stores
    // the flag.
    if (!enable) Scene::SetLive(*this, false);
    else if (owner->IsActive()) Scene::SetLive(*this, true);
}

bool Component::IsActiveAndEnabled() const { return enabled && owner->IsActive(); }

std::string Component::DescribeForLog() const { return owner ? owner->Path() : GetClass().Name(); }

}  // namespace Engine
