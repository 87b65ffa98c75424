#pragma once
#include "engine/scene/Transform.h"

#include <memory>
#include <string>
#include <vector>

namespace Engine {

// Decides what a camera draws, what a cast finds and what a light falls on.
enum class Layer : uint8_t {
    Default = 0,
    NoCast = 2,  // left out by casts that don't ask for it: approach zones
    UI = 5,
    LateGeometry = 8,  // 3D things drawn over the screens
};
const Enumeration& DescribeEnumeration(const Layer*);

// A thing in the scene: a name, a pose, children, and components that give it behaviour.
// The scene owns it. Keep a Ref<SceneObject>: it reads as none once the object is destroyed.
class SceneObject final : public Object {
public:
    // Makes an empty active object at the parent's origin, or at the scene's root.
    static SceneObject& Create(std::string name, Transform* parent = nullptr);

    // Active ones only, parents before their children. For set-up code, not for every frame.
    static SceneObject* Find(std::string_view name);
    template <class T>
    static T* FindFirst(bool withInactive = false);
    template <class T>
    static std::vector<T*> FindAll(bool withInactive = false);

    const std::string& Name() const { return name; }
    void SetName(std::string newName) { name = std::move(newName); }
    Transform& Pose() const { return *transform; }
    std::string Path() const;  // "Level/Cannon/Barrel"

    // Switches the whole tree: OnEnable or OnDisable of everything below runs before this returns.
    void SetActive(bool active);
    bool IsActiveSelf() const { return isActive; }
    bool IsActive() const;  // also all parents

    Engine::Layer Layer() const { return layer; }
    void SetLayer(Engine::Layer newLayer, bool wholeTree = false);

    // Survives loading another scene; only for objects at the root.
    void KeepAcrossScenes() { isKept = true; }
    bool IsKeptAcrossScenes() const { return isKept; }

    template <class T>
    T& Add() {
        return static_cast<T&>(Add(ClassOf<T>()));
    }
    Component& Add(const Class& componentClass);

    // The first, or all, of a class or interface; inactive ones of this object count.
    template <class T>
    T* Get() const;
    template <class T>
    std::vector<T*> GetAll() const;
    // On this object and below, depth first, itself first. Whether its parents are active doesn't matter.
    template <class T>
    T* GetBelow(bool withInactive = false) const;
    template <class T>
    std::vector<T*> GetAllBelow(bool withInactive = false) const;
    // On this object and above, nearest first.
    template <class T>
    T* GetAbove() const;
    template <class T>
    std::vector<T*> GetAllAbove() const;

    const std::vector<Component*>& Components() const { return components; }  // the pose comes first

    // Waits for the end of the frame, just before drawing. Until then the object is there in every way.
    void Destroy() { DestroyAfter(0); }
    void DestroyAfter(float seconds);
    // At once, with everything below.
    void DestroyNow();
    // Whether it goes at the end of this frame, by itself or with a parent.
    bool IsGoing() const;

    // A template's own objects are in no scene: they never wake, and serve only to be copied.
    bool IsTemplate() const { return !isInScene; }

    std::string DescribeForLog() const override { return Path(); }

    ~SceneObject() override;

private:
    friend class Component;
    friend class Scene;
    friend class Transform;
    friend class TreeCopy;

    SceneObject(std::string name, const Class& transformClass);

    std::string name;
    Transform* transform = nullptr;
    std::vector<Component*> components;  // owned
    Engine::Layer layer = Engine::Layer::Default;
    bool isActive = true;
    bool isKept = false;
    bool isInScene = false;
    bool isDestroyed = false;
};

// The same for a single component, while its object stays.
void Destroy(Component& component);
void DestroyNow(Component& component);

// Implementation of the searches.

template <class T>
T* SceneObject::Get() const {
    for (Component* component : components) {
        if (T* found = dynamic_cast<T*>(component)) return found;
    }
    return nullptr;
}

template <class T>
std::vector<T*> SceneObject::GetAll() const {
    std::vector<T*> all;
    for (Component* component : components) {
        if (T* found = dynamic_cast<T*>(component)) all.push_back(found);
    }
    return all;
}

template <class T>
T* SceneObject::GetBelow(bool withInactive) const {
    if (!withInactive && !isActive) return nullptr;
    if (T* found = Get<T>()) return found;
    for (Transform* child : transform->Children()) {
        if (T* found = child->Owner().GetBelow<T>(withInactive)) return found;
    }
    return nullptr;
}

template <class T>
std::vector<T*> SceneObject::GetAllBelow(bool withInactive) const {
    if (!withInactive && !isActive) return {};
    std::vector<T*> all = GetAll<T>();
    for (Transform* child : transform->Children()) {
        const std::vector<T*> below = child->Owner().GetAllBelow<T>(withInactive);
        all.insert(all.end(), below.begin(), below.end());
    }
    return all;
}

template <class T>
T* SceneObject::GetAbove() const {
    for (Transform* level = transform; level; level = level->Parent()) {
        if (T* found = level->Owner().Get<T>()) return found;
    }
    return nullptr;
}

template <class T>
std::vector<T*> SceneObject::GetAllAbove() const {
    std::vector<T*> all;
    for (Transform* level = transform; level; level = level->Parent()) {
        const std::vector<T*> here = level->Owner().GetAll<T>();
        all.insert(all.end(), here.begin(), here.end());
    }
    return all;
}

template <class T>
T* Component::Get() const {
    return owner->Get<T>();
}
template <class T>
T* Component::GetBelow(bool withInactive) const {
    return owner->GetBelow<T>(withInactive);
}
template <class T>
T* Component::GetAbove() const {
    return owner->GetAbove<T>();
}

}  // namespace Engine

#include "engine/scene/Scene.h"

namespace Engine {

template <class T>
T* SceneObject::FindFirst(bool withInactive) {
    for (SceneObject* root : Scene::Roots()) {
        if (T* found = root->GetBelow<T>(withInactive)) return found;
    }
    return nullptr;
}

template <class T>
std::vector<T*> SceneObject::FindAll(bool withInactive) {
    std::vector<T*> all;
    for (SceneObject* root : Scene::Roots()) {
        const std::vector<T*> below = root->GetAllBelow<T>(withInactive);
        all.insert(all.end(), below.begin(), below.end());
    }
    return all;
}

}  // namespace Engine
