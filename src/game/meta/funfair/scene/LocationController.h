#pragma once
#include "engine/core/Event.h"
#include "ui/kit/park/InitialRoots.h"

#include <functional>
#include <optional>

namespace Tambrel {

class IFunFairDecorService;
class IGameEventService;
class ItemGroup;
class LocationLockVisual;

// One island of the fun fair, with its rides and decorations. It opens once and stays open.
class LocationController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<LocationController>& type);

    const std::string& LocationId() const { return locationId; }
    Engine::Transform& CameraAnchor() const { return *cameraAnchor; }
    LocationLockVisual* GetLockVisual() const;  // null for one that is never locked

    void InitializeLockedState(bool isLocked);
    using VariantProvider = std::function<std::optional<std::string>(const std::string& itemId)>;
    void ShowUnlockedItemsImmediately(const VariantProvider& provider);

    ItemGroup* FindItemGroup(const std::string& itemId) const;
    std::vector<std::string> GetItemGroupIds() const;
    static std::vector<std::string> GetAllLocationIds();

private:
    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override;
    void InitializeDecorObjects(const Engine::Transform* root);
    void ShowOpening(const std::string& id);

    // Set in the template
    std::string locationId;
    Engine::Ref<Engine::Transform> cameraAnchor;
    Engine::Ref<Engine::Transform> decorRoot;  // may be missing

    IGameEventService* gameEventService = nullptr;
    IFunFairDecorService* fairDecorService = nullptr;
    std::vector<Engine::Ref<ItemGroup>> itemGroups;
    Kit::InitialRoots initialRoots;
    Engine::Subscription unlockStarted;
};

}  // namespace Tambrel
