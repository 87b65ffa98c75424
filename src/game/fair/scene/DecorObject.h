#pragma once
#include "attractions/park/DecorObjectBase.h"
#include "services/data/FunFairData.h"

namespace Tambrel {

class FunFairFreeLookTarget;
class IFunFairDecorService;
class IFunFairUnlockService;
class IGameEventService;

// The game's own; the kit's is in kit_templates/builder/scene/.
// A decoration of the fun fair, which the player puts together piece by piece.
class DecorObject final : public Kit::DecorObjectBase {
public:
    static void Describe(Engine::Describer<DecorObject>& type) { type.Base<DecorObjectBase>(); }

    void Initialize(const std::string& newLocationId) override;
    FunFairFreeLookTarget* Target() const;

private:
    bool IsLocationUnlocked() const override;
    bool IsCompleted(const Kit::DecorItem& item) const override;
    void Complete(const Kit::DecorItem& item) override;
    void OnItemOpened(const Kit::DecorItem& item, const std::string& placement) override;

    IGameEventService* gameEventService = nullptr;
    IFunFairUnlockService* funFairUnlockService = nullptr;
    IFunFairDecorService* funFairDecorService = nullptr;
};

}  // namespace Tambrel
