#pragma once
#include "game/meta/funfair/scene/ItemGroup.h"
#include "game/meta/funfair/scene/LocationLockVisual.h"
#include "ui/kit/park/LocationBase.h"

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
