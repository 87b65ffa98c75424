#pragma once
#include "engine/core/Event.h"
#include "engine/scene/SceneObject.h"

// The older pools, which stand in the scene: one stack of inactive copies for each template. Main thread only.
namespace Tambrel::StackPools {

// For components of a pooled copy. The first two reach all its children, the others only the copy itself.
class IPoolCallback {
public:
    virtual ~IPoolCallback() = default;
    virtual void OnCreateFromPool() = 0;
    virtual void OnReturnToPool() = 0;
    virtual void OnPop() = 0;
    virtual void OnPush() = 0;
};

class ObjectPool : public Engine::Component {
public:
    static void Describe(Engine::Describer<ObjectPool>& type);
    static constexpr Engine::Vector3 GO_POOL_POSITION{0, 0, -1000};

    using PreAction = Engine::Delegate<Engine::SceneObject&>;  // runs before the copy's own callbacks

    virtual void Push(Engine::SceneObject& copy);
    // The one that came last, active again. From an empty pool a new one, or null unless it extends itself.
    virtual Engine::SceneObject* Pop(const PreAction& preAction = {});
    Engine::SceneObject* PopObjectForUnload() { return PopObject(); }  // as it is; nobody is told
    int GetStackLength() const { return GetObjectsCount(); }

    Engine::Transform* Parent() const { return parent.Get(); }  // of those that wait; its own pose once it has started
    std::string MissingTemplateText() const;

    Engine::Ref<Engine::SceneObject> original;  // "template" in content
    int preInstantiateCount = 0;
    bool autoExtend = false;
    int currentCount = 0;  // of those that wait, after the last push or pop

protected:
    void OnStart() override;
    virtual int GetObjectsCount() const;
    virtual void PushObject(Engine::SceneObject& copy);
    virtual Engine::SceneObject* PopObject();
    virtual Engine::SceneObject& CreateNewObject();  // an error without a template

private:
    Engine::Ref<Engine::Transform> parent;
    std::vector<Engine::Ref<Engine::SceneObject>> stack;
};

// On every pooled copy: where it belongs.
class PoolableObjectInfo final : public Engine::Component {
public:
    static void Describe(Engine::Describer<PoolableObjectInfo>& type);

    ObjectPool* GetPool();  // on a template, the manager's pool for it
    void ReturnToPool();    // unless it is there, or has none

    Engine::Ref<ObjectPool> poolReference;
    bool inPool = false;

    // For owners that bring it back by distance or age; the pools don't.
    float distanceToPutToPoolX = 0, distanceToPutToPoolRightX = 0, distanceToPutToPoolY = 0, distanceToPutToPoolZ = -30;
    bool checkX = false, checkRightX = false, checkY = false, checkZ = true;
    bool isDisappearDistanceZFixed = false;
    bool checkLifeTime = false;
    float lifeTime = 0, lifeTimeCounter = 0;
};

// For callers that don't care whether there is a pool.
namespace ObjectPoolHelper {

// From the template's pool where that has one to give; else a plain copy, which the action doesn't see.
Engine::SceneObject& Clone(const Engine::SceneObject& original, bool autocreatepool = false,
                           const ObjectPool::PreAction& preAction = {});
void ReturnToPool(Engine::SceneObject& copy);  // destroys one that isn't poolable

}  // namespace ObjectPoolHelper

}  // namespace Tambrel::StackPools
