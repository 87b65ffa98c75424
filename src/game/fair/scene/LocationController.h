#pragma once
#include "attractions/park/LocationBase.h"
#include "game/fair/scene/ItemGroup.h"
#include "game/fair/scene/LocationLockVisual.h"

namespace Tambrel {

class IGameEventService;

// One island of the fun fair, with its rides and decorations.
class LocationController final : public Kit::LocationBase<ItemGroup> {
public:
    static void Describe(Engine::Describer<LocationController>& type) { type.Base<LocationBase>(); }

    LocationLockVisual* GetLockVisual() const;  // null for one that is never locked
    static std::vector<std::string> GetAllLocationIds();

private:
    void OnWake() override;
    void OnEnable() override;

    IGameEventService* gameEventService = nullptr;
};

}  // namespace Tambrel
