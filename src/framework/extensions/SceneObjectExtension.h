#pragma once
#include "engine/scene/SceneObject.h"

// Searches and changes over an object's tree. Where a pointer is taken, null finds and changes nothing.
namespace Tambrel::SceneObjectExtension {

// The object itself first, then its children in order; inactive ones count.
template <class T>
T* FindComponentInChildren(const Engine::SceneObject* object) {
    return object ? object->GetBelow<T>(true) : nullptr;
}
template <class T>
void FindComponentsInChildren(const Engine::SceneObject* object, std::vector<T*>& appendTo) {
    if (!object) return;
    for (T* component : object->GetAllBelow<T>(true)) appendTo.push_back(component);
}
// Among active objects only.
template <class T>
bool TryGetComponentInChildren(const Engine::SceneObject& object, T*& component) {
    component = object.GetBelow<T>();
    return component != nullptr;
}

// On the object itself or the nearest one above.
template <class T>
T* FindComponentInParent(const Engine::SceneObject* object) {
    return object ? object->GetAbove<T>() : nullptr;
}
// On the nearest active object above, never on the object itself.
Engine::Component* GetComponentOnlyInParent(const Engine::SceneObject& object, const Engine::Class& type);
template <class T>
T* GetComponentOnlyInParent(const Engine::SceneObject& object) {
    return dynamic_cast<T*>(GetComponentOnlyInParent(object, Engine::ClassOf<T>()));
}

// The cached one while it lives; else the object's own, which is added when it has none.
template <class T>
T& GetRequiredComponent(Engine::SceneObject& object, Engine::Ref<T>& cached) {
    if (!cached) cached = object.Get<T>();
    if (!cached) cached = &object.Add<T>();
    return *cached;
}

void SetLayerRecursively(Engine::SceneObject* object, Engine::Layer layer);
// Sets it for all that is drawn and for all canvases. Without an order each keeps its own.
void SetSortingLayerRecursively(Engine::SceneObject* object, int sortingLayerId, std::optional<int> order = {});

// Finds nothing in the game: only an editor looks at a scene this way. SceneObject::FindAll searches the living one.
template <class T>
std::vector<T*> GetAllObjectsInScene() {
    return {};
}
inline std::vector<Engine::Component*> GetAllObjectsInScene(const Engine::Class&) { return {}; }

// For previews: shows the meshes of an object or template at another place, in the next picture only.
void Render(const Engine::SceneObject& object, const Engine::Vector3& position, const Engine::Quaternion& rotation,
            const Engine::Vector3& scale = Engine::Vector3(1));
inline std::string replaceShader;  // when set, `Render` draws everything with this one

}  // namespace Tambrel::SceneObjectExtension
