#pragma once
#include "attractions/prizes/ChestItemBase.h"
#include "engine/core/Event.h"

namespace Engine {
class CanvasGroup;
}

namespace Tambrel {

class IRewardItem;

// The game's own; the kit's is in kit_templates/chests/.
// One of the nine chests.
class ChestItem final : public Kit::ChestItemBase {
public:
    static void Describe(Engine::Describer<ChestItem>& type);

    // It shakes and waits, then bursts, calls back and shows the prize.
    void Open(std::shared_ptr<const IRewardItem> item, Engine::Delegate<> onAnimationOpened);

private:
    void OnWake() override;

    Engine::Ref<Engine::CanvasGroup> iconsRootCanvasGroup;  // the prize; set in the template
};

}  // namespace Tambrel
