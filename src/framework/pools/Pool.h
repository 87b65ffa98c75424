#pragma once
#include "engine/scene/TreeCopy.h"

#include <map>
#include <typeindex>

namespace Tambrel {

class PoolManager;

// A component that resets itself when its object goes back to its pool.
class IPoolRestorable {
public:
    virtual ~IPoolRestorable() = default;
    virtual void Restore() = 0;
};

// For owners that tell an object when it is in use again; the pool itself never does.
class IPoolRespawnable {
public:
    virtual ~IPoolRespawnable() = default;
    virtual void Respawn() = 0;
};

enum class PoolUnitStateType { None = 0, Idle = 1, Work = 2 };

// Uses things again instead of making new ones: copies of a scene object, or of a component with its object, or plain
// objects of the template's class. Whoever takes one brings it back; the pool keeps owning it. Main thread only.
//
//     Spark* spark = PoolManager::Instance().Pool().TakeObject(sparkTemplate);
//     PoolManager::Instance().Pool().Restore(spark);
class Pool {
public:
    explicit Pool(PoolManager& poolManager);
    ~Pool();

    // The one that has waited longest, or a new one; null without a template.
    template <class T>
    T* TakeObject(const T* original) {
        return original ? static_cast<T*>(Take(TemplateOf(*original))) : nullptr;
    }
    Engine::SceneObject* TakeSceneObject(const Engine::SceneObject* original) { return TakeObject(original); }
    // False when this pool didn't make it. One that is back already stays as it is.
    template <class T>
    bool Restore(const T* target) {
        if constexpr (std::is_polymorphic_v<T>) return RestoreAt(dynamic_cast<const void*>(target));
        else return RestoreAt(target);
    }

    // Whether the IPoolRestorables of an object are told when it comes back. They are unless these say otherwise.
    void SetRestoreComponentsByDefault(bool value, bool applyForAlreadyCreatedGroups = true);
    template <class T>
    void SetRestoreComponentsForObject(const T& original, bool value) {
        SetRestoreComponents(TemplateOf(original), value);
    }

    // Destroys those that wait, and perhaps those in use as well: of one template, or of all. True when none is left.
    template <class T>
    void ClearGroup(const T& original, bool clearWorkList = false) {
        ClearGroupAt(TemplateOf(original).key, clearWorkList);
    }
    bool Clear(bool clearWorkList = false);

    int CreatedCount() const;  // of those that are still there

private:
    struct PoolUnit;
    struct UnitGroup;

    // Templates of plain objects share a group when their hashes are equal; without a hash, when their classes are.
    using TemplateKey = std::pair<std::type_index, uint64_t>;
    struct Target {
        std::shared_ptr<void> asTaken;  // owns plain objects only
        const void* whole = nullptr;
        Engine::Ref<Engine::Object> watched;  // set when the scene owns it
        Engine::Ref<Engine::SceneObject> sceneObject;
    };
    struct UnitTemplate {
        TemplateKey key;
        const void* original;
        Target (*create)(const void* original);
    };

    template <class T>
    static UnitTemplate TemplateOf(const T& original);
    void* Take(const UnitTemplate& original);
    bool RestoreAt(const void* target);
    UnitGroup& GroupOf(const TemplateKey& key);
    void SetRestoreComponents(const UnitTemplate& original, bool value);
    bool ClearGroupAt(TemplateKey key, bool clearWorkList);

    PoolManager& poolManager;
    std::map<TemplateKey, std::unique_ptr<UnitGroup>> poolCache;
    std::map<const void*, std::shared_ptr<PoolUnit>> unitGroupMark;
    bool restoreComponentsByDefault = true;
};

template <class T>
Pool::UnitTemplate Pool::TemplateOf(const T& original) {
    uint64_t number = 0;
    if constexpr (std::is_base_of_v<Engine::Object, T>) number = static_cast<uint64_t>(original.InstanceId());
    else if constexpr (requires { std::hash<T>()(original); }) number = std::hash<T>()(original);

    const auto create = []([[maybe_unused]] const void* from) -> Target {
        if constexpr (std::is_same_v<T, Engine::SceneObject> || std::is_base_of_v<Engine::Component, T>) {
            T& copy = Engine::Instantiate(*static_cast<const T*>(from));
            Target target{std::shared_ptr<void>(std::shared_ptr<void>(), &copy), dynamic_cast<const void*>(&copy)};
            target.watched = &copy;
            target.sceneObject = &copy.Pose().Owner();
            return target;
        } else {
            const auto made = std::make_shared<T>();
            return {made, made.get()};
        }
    };
    return {{typeid(T), number}, &original, create};
}

}  // namespace Tambrel
