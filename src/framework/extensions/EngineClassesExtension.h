#pragma once
#include "engine/resources/Resources.h"
#include "engine/scene/TreeCopy.h"

namespace Tambrel {

// Puts objects into place.
namespace EngineClassesExtension {

// To (0, 0, z), not turned and of scale 1: in the parent's space, or in the world.
void LocalReset(Engine::Transform& pose, float z = 0);
void GlobalReset(Engine::Transform& pose, float z = 0);
void SetGlobalScale(Engine::Transform& pose, const Engine::Vector3& scale);
void FillParent(Engine::Transform& pose);  // leaves alone what is no rectangle

inline void SafeDestroy(Engine::SceneObject& object) { object.Destroy(); }
inline void SafeDestroy(Engine::Component& component) { Engine::Destroy(component); }

// A copy of the template at the path, as a SceneObject or as its component; null when there is no such thing.
template <class T>
T* Instantiate(std::string_view path, Engine::Transform* parent = nullptr) {
    const auto original = Engine::Resources::Load<Engine::Template>(path);
    if (!original) return nullptr;
    if constexpr (std::is_same_v<T, Engine::SceneObject>) {
        return &Engine::Instantiate(original->Root(), parent);
    } else {
        const T* component = original->Root().template Get<T>();
        return component ? &Engine::Instantiate(*component, parent) : nullptr;
    }
}

// The scene's first active one, or else its first inactive one. What is kept across scenes belongs to none.
template <class T>
T* GetRootComponent() {
    for (const bool withInactive : {false, true}) {
        for (const Engine::SceneObject* root : Engine::Scene::Roots()) {
            if (root->IsKeptAcrossScenes()) continue;
            if (T* found = root->GetBelow<T>(withInactive)) return found;
        }
    }
    return nullptr;
}

}  // namespace EngineClassesExtension

namespace TransformExtension {

void SetLocalPositionX(Engine::Transform& pose, float value);
void SetLocalPositionY(Engine::Transform& pose, float value);
void SetLocalPositionZ(Engine::Transform& pose, float value);
void SetGlobalPositionX(Engine::Transform& pose, float value);
void SetGlobalPositionY(Engine::Transform& pose, float value);
void SetGlobalPositionZ(Engine::Transform& pose, float value);

std::string FullTransformName(const Engine::Transform* pose);  // "/Level/Cannon"; empty for null

}  // namespace TransformExtension

}  // namespace Tambrel
