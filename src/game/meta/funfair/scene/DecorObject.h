#pragma once
#include "engine/scene/Component.h"
#include "game/meta/funfair/FunFairTypes.h"

#include <memory>
#include <optional>

namespace Engine {
class Picture;
}
namespace Kit {
class DecorItem;
}

namespace Tambrel {

class FunFairFreeLookTarget;
class IFunFairDecorService;
class IFunFairUnlockService;
class IGameEventService;

// A decoration of the fun fair, which the player puts together piece by piece.
class DecorObject final : public Engine::Component {
public:
    static void Describe(Engine::Describer<DecorObject>& type);

    void Initialize(const std::string& newLocationId);  // by its location
    void UpdateStatus();
    // Adds the next piece, if there is one. The placement is that of the video that paid for it; empty when it was
    // free.
    void OpenItem(const std::string& placement);

    const std::string& LocationId() const { return locationId; }
    DecorObjectStatus Status() const { return status; }
    const std::shared_ptr<Engine::Picture>& Icon() const { return icon; }
    FunFairFreeLookTarget* Target() const;

    const std::vector<Engine::Ref<Kit::DecorItem>>& DecorItems() const;
    int ItemCount() const { return static_cast<int>(DecorItems().size()); }
    int ItemCompletedCount() const;

private:
    void UpdateDecorItems();
    bool IsObjectCompleted() const { return ItemCompletedCount() == ItemCount(); }
    bool IsCompleted(const Kit::DecorItem& item) const;

    std::shared_ptr<Engine::Picture> icon;  // set in the template

    IGameEventService* gameEventService = nullptr;
    IFunFairUnlockService* funFairUnlockService = nullptr;
    IFunFairDecorService* funFairDecorService = nullptr;
    std::string locationId;
    DecorObjectStatus status = DecorObjectStatus::None;
    mutable std::optional<std::vector<Engine::Ref<Kit::DecorItem>>> decorItems;
};

}  // namespace Tambrel
