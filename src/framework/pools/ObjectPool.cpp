/*
 * Keeps deactivated copies of a template on a stack and hands them out again instead of
 * instantiating new ones. CreateNewObject points each copy's PoolableObjectInfo at its pool, so
 * ReturnToPool needs only the copy to lead it back to Push. ObjectPoolHelper sits on top: it finds
 * a pool through that info or the PoolManager, and falls back to plain copying and destroying.
 */
#include "framework/pools/ObjectPool.h"

#include "engine/scene/TreeCopy.h"
#include "framework/pools/ObjectPoolManager.h"

using namespace Engine;

namespace Tambrel::StackPools {

namespace {

SceneObject& NamedCopyOf(const SceneObject& original) {
    SceneObject& copy = Instantiate(original);
    copy.SetName(original.Name());
    return copy;
}

void MarkInPool(SceneObject& copy, bool inPool) {
    if (auto* info = copy.Get<PoolableObjectInfo>()) info->inPool = inPool;
}

}  // namespace

void ObjectPool::Describe(Describer<ObjectPool>& type) {
    type.Base<Component>();
    type.Field("template", &ObjectPool::original);
    ENGINE_FIELDS(ObjectPool, preInstantiateCount, autoExtend);
}
ENGINE_REGISTER(ObjectPool);

void ObjectPool::OnStart() {
    // Set before the loop, since Push puts copies under the manager's root while parent is null.
    parent = &Pose();
    for (int i = 0; i < preInstantiateCount; ++i) Push(CreateNewObject());
}

// Expects a copy that isn't waiting yet, which PoolableObjectInfo::ReturnToPool checks through
// inPool. The callbacks run before the copy is moved away and deactivated.
void ObjectPool::Push(SceneObject& copy) {
    MarkInPool(copy, true);
    PushObject(copy);
    for (IPoolCallback* callback : copy.GetAllBelow<IPoolCallback>(true)) callback->OnReturnToPool();
    for (IPoolCallback* callback : copy.GetAll<IPoolCallback>()) callback->OnPush();
    copy.Pose().SetPosition(GO_POOL_POSITION);
    copy.Pose().SetParent(parent ? parent.Get() : &PoolManager::Instance().PoolObjectsRoot());
    copy.SetActive(false);
    currentCount = GetObjectsCount();
}

// A reused copy isn't moved: it comes out at GO_POOL_POSITION under the pool's parent unless
// preAction or a callback places it. The callbacks can rely on what preAction has set up.
SceneObject* ObjectPool::Pop(const PreAction& preAction) {
    SceneObject* copy = PopObject();
    if (!copy && autoExtend) copy = &CreateNewObject();
    if (!copy) return nullptr;
    copy->SetActive(true);
    MarkInPool(*copy, false);
    preAction(*copy);
    for (IPoolCallback* callback : copy->GetAllBelow<IPoolCallback>(true)) callback->OnCreateFromPool();
    for (IPoolCallback* callback : copy->GetAll<IPoolCallback>()) callback->OnPop();
    currentCount = GetObjectsCount();
    return copy;
}

// The scene may have destroyed some of those that wait.
int ObjectPool::GetObjectsCount() const {
    return static_cast<int>(std::ranges::count_if(stack, [](const Ref<SceneObject>& copy) { return copy != nullptr; }));
}

void ObjectPool::PushObject(SceneObject& copy) { stack.emplace_back(&copy); }

SceneObject* ObjectPool::PopObject() {
    SceneObject* top = nullptr;
    // The step also runs after a live copy is found, so that one leaves the stack along with the
    // destroyed ones above it.
    for (; !top && !stack.empty(); stack.pop_back()) top = stack.back().Get();
    return top;
}

SceneObject& ObjectPool::CreateNewObject() {
    if (!original) throw InvalidOperation(MissingTemplateText());
    SceneObject& copy = NamedCopyOf(*original);
    // A template may bring this component along; its copy's reference is then redirected to this
    // pool.
    auto* info = copy.Get<PoolableObjectInfo>();
    (info ? *info : copy.Add<PoolableObjectInfo>()).poolReference = this;
    return copy;
}

std::string ObjectPool::MissingTemplateText() const { return "The template of the pool " + Name() + " is missing."; }

void PoolableObjectInfo::Describe(Describer<PoolableObjectInfo>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(PoolableObjectInfo, distanceToPutToPoolX, distanceToPutToPoolRightX, distanceToPutToPoolY,
                  distanceToPutToPoolZ, checkX, checkRightX, checkY, checkZ, isDisappearDistanceZFixed, checkLifeTime,
                  lifeTime, lifeTimeCounter);
}
ENGINE_REGISTER(PoolableObjectInfo);

ObjectPool* PoolableObjectInfo::GetPool() {
    if (!poolReference) poolReference = PoolManager::Instance().FindPool(Owner());
    return poolReference.Get();
}

void PoolableObjectInfo::ReturnToPool() {
    if (!inPool && poolReference) poolReference->Push(Owner());
}

// Cloning a pooled copy draws on the pool that the copy came from. A pool that is empty and
// doesn't extend itself gives null, which ends in a plain copy too.
SceneObject& ObjectPoolHelper::Clone(const SceneObject& original, bool autocreatepool,
                                     const ObjectPool::PreAction& preAction) {
    auto* info = original.Get<PoolableObjectInfo>();
    ObjectPool* pool = info ? info->GetPool() : nullptr;
    if (!pool && autocreatepool) pool = &PoolManager::Instance().PoolForObject(original);
    SceneObject* pooled = pool ? pool->Pop(preAction) : nullptr;
    return pooled ? *pooled : NamedCopyOf(original);
}

void ObjectPoolHelper::ReturnToPool(SceneObject& copy) {
    if (auto* info = copy.Get<PoolableObjectInfo>()) info->ReturnToPool();
    else copy.Destroy();
}

}  // namespace Tambrel::StackPools
