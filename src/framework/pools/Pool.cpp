/*
 * Hands out and takes back objects through two lists for each template, idle and in use. Take
 * moves a unit from the front of the idle list to the work list, creating one when none is left;
 * RestoreAt finds the unit by its object's address in unitGroupMark and moves it back. The scene
 * can destroy objects in the meantime, so units are tested with IsGone before they are used again.
 */
#include "framework/pools/Pool.h"

#include "framework/pools/PoolManager.h"

#include <deque>

using namespace Engine;

namespace Tambrel {

struct Pool::PoolUnit {
    // The scene may destroy an object behind the pool's back.
    bool IsGone() const { return target.watched.IsSet() && !target.watched; }

    Target target;
    // Points into poolCache. ClearGroupAt erases a group only once its units have left
    // unitGroupMark, so RestoreAt finds no unit without its group.
    UnitGroup* parentList;
    PoolUnitStateType State = PoolUnitStateType::Idle;
};

struct Pool::UnitGroup {
    std::deque<std::shared_ptr<PoolUnit>> idleList, workList;
    bool restoreComponents = true;
};

Pool::Pool(PoolManager& poolManager) : poolManager(poolManager) {}
Pool::~Pool() = default;

int Pool::CreatedCount() const {
    return static_cast<int>(
        std::ranges::count_if(unitGroupMark, [](const auto& mark) { return !mark.second->IsGone(); }));
}

Pool::UnitGroup& Pool::GroupOf(const TemplateKey& key) {
    std::unique_ptr<UnitGroup>& group = poolCache[key];
    if (!group) {
        group = std::make_unique<UnitGroup>();
        group->restoreComponents = restoreComponentsByDefault;
    }
    return *group;
}

void* Pool::Take(const UnitTemplate& original) {
    std::shared_ptr<PoolUnit> unit;
    for (auto& idleList = GroupOf(original.key).idleList; !unit && !idleList.empty(); idleList.pop_front()) {
        if (!idleList.front()->IsGone()) unit = idleList.front();
    }
    if (!unit) {
        Target made = original.create(original.original);
        unit = std::make_shared<PoolUnit>(PoolUnit{std::move(made), &GroupOf(original.key)});
        // The key is the address of the complete object, which Restore also works out from a base
        // pointer. This replaces the mark of a destroyed object whose address is used anew.
        unitGroupMark[unit->target.whole] = unit;
    }
    unit->parentList->workList.push_back(unit);
    unit->State = PoolUnitStateType::Work;
    if (SceneObject* object = unit->target.sceneObject.Get()) object->Pose().SetParent(&poolManager.WorkAnchor());
    return unit->target.asTaken.get();
}

bool Pool::RestoreAt(const void* target) {
    const auto found = unitGroupMark.find(target);
    if (found == unitGroupMark.end() || found->second->IsGone()) return false;
    const std::shared_ptr<PoolUnit> unit = found->second;
    // Without this, a second Restore would list the unit as idle twice, and two takers would get
    // the same object.
    if (unit->State != PoolUnitStateType::Work) return true;

    UnitGroup& group = *unit->parentList;
    std::erase(group.workList, unit);
    group.idleList.push_back(unit);
    unit->State = PoolUnitStateType::Idle;
    // A component's Restore may destroy the object, so it is held as a reference and tested again
    // before it moves.
    const Ref<SceneObject> object = unit->target.sceneObject;
    if (object && group.restoreComponents) {
        for (IPoolRestorable* component : object->GetAll<IPoolRestorable>()) component->Restore();
    }
    if (object) object->Pose().SetParent(&poolManager.IdleAnchor());
    return true;
}

void Pool::SetRestoreComponentsByDefault(bool value, bool applyForAlreadyCreatedGroups) {
    restoreComponentsByDefault = value;
    if (!applyForAlreadyCreatedGroups) return;
    for (const auto& [key, group] : poolCache) group->restoreComponents = value;
}

void Pool::SetRestoreComponents(const UnitTemplate& original, bool value) {
    GroupOf(original.key).restoreComponents = value;
}

bool Pool::ClearGroupAt(TemplateKey key, bool clearWorkList) {
    UnitGroup& group = GroupOf(key);
    // Otherwise destroyed objects would count as in use and keep the group from being erased.
    std::erase_if(group.workList, [](const auto& unit) { return unit->IsGone(); });
    const auto clear = [this](auto& list) {
        for (; !list.empty(); list.pop_back()) {
            const PoolUnit& unit = *list.back();
            if (unit.IsGone()) continue;  // its address may be another's by now
            unitGroupMark.erase(unit.target.whole);
            if (SceneObject* object = unit.target.sceneObject.Get()) object->Destroy();
        }
    };
    clear(group.idleList);
    if (clearWorkList) clear(group.workList);
    std::erase_if(unitGroupMark, [](const auto& mark) { return mark.second->IsGone(); });
    if (!group.workList.empty()) return false;
    poolCache.erase(key);
    return true;
}

bool Pool::Clear(bool clearWorkList) {
    // ClearGroupAt may erase the entry, so the iterator moves on first. It takes the key by value
    // because this one lives in that entry.
    for (auto next = poolCache.begin(); next != poolCache.end();) ClearGroupAt((next++)->first, clearWorkList);
    return poolCache.empty();
}

}  // namespace Tambrel
