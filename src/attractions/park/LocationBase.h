#pragma once
#include "attractions/park/InitialRoots.h"
#include "attractions/park/LockVisual.h"
#include "engine/core/Event.h"

#include <functional>
#include <optional>

namespace Kit {

// One part of a park, with its items and decorations. It opens once and stays open. `Group` is the park's item group.
template <class Group>
class LocationBase : public Engine::Component {
public:
    static void Describe(Engine::Describer<LocationBase>& type) {
        type.template Base<Engine::Component>();
        ENGINE_FIELDS(LocationBase, locationId, cameraAnchor, decorRoot);
    }

    const std::string& LocationId() const { return locationId; }
    Engine::Transform& CameraAnchor() const { return *cameraAnchor; }

    void InitializeLockedState(bool isLocked) {
        if (auto* lock = Get<LockVisual>()) lock->SetLockedImmediately(isLocked);
        initialRoots.SetActive(!isLocked);
    }

    using VariantProvider = std::function<std::optional<std::string>(const std::string& itemId)>;
    void ShowUnlockedItemsImmediately(const VariantProvider& provider) {
        for (const auto& group : itemGroups) {
            if (const auto variantId = provider(group->ItemId())) group->TryShowVariantImmediately(*variantId);
        }
    }

    Group* FindItemGroup(const std::string& itemId) const {
        for (const auto& group : itemGroups) {
            if (group->ItemId() == itemId) return group.Get();
        }
        return nullptr;
    }
    std::vector<std::string> GetItemGroupIds() const {
        std::vector<std::string> ids;
        for (const auto& group : itemGroups) ids.push_back(group->ItemId());
        return ids;
    }

protected:
    // When it wakes: finds what is below it, and hands its decorations to the park's service for them.
    template <class Decor, class DecorService>
    void Collect(DecorService& decorService) {
        const std::vector<Group*> groups = Owner().template GetAllBelow<Group>(true);
        itemGroups.assign(groups.begin(), groups.end());
        initialRoots.Collect(Owner());

        if (!decorRoot) return;
        const std::vector<Decor*> objects = decorRoot->Owner().template GetAllBelow<Decor>(true);
        for (Decor* object : objects) object->Initialize(locationId);
        if (!objects.empty()) decorService.SetObjects(objects);
    }

    // For OnEnable: its scenery drops in when its id is called, and it answers when all has landed.
    using IdEvent = Engine::Event<const std::string&>;
    void ListenForOpening(IdEvent& started, IdEvent& finished) {
        ListenTo(started, [this, &finished](const std::string& id) {
            if (id != locationId) return;
            const auto finish = [this, &finished] { finished.Raise(locationId); };
            if (initialRoots.IsEmpty()) finish();
            else initialRoots.DropIn().AppendCallback(finish);
        });
    }
    void OnDisable() override { initialRoots.Rest(); }

private:
    // Set in the template
    std::string locationId;
    Engine::Ref<Engine::Transform> cameraAnchor;
    Engine::Ref<Engine::Transform> decorRoot;  // may be missing

    std::vector<Engine::Ref<Group>> itemGroups;
    InitialRoots initialRoots;
};

}  // namespace Kit
