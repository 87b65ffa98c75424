#pragma once
#include "attractions/prizes/ChestItemBase.h"
#include "engine/core/Event.h"

namespace Kit {

// The kit's; the game's own is in ui/screens/chests/.
// One of the room's nine chests.
class ChestItem final : public ChestItemBase {
public:
    static void Describe(Engine::Describer<ChestItem>& type);

    void Initialize();

    // Calls back after a second and shows the prize: so many of it, or with an amount of 0 its picture alone.
    void Open(std::shared_ptr<Engine::Picture> prize, Engine::Delegate<> onAnimationOpened, int amount);
    bool IsOpening() const { return isOpening; }

private:
    void ShowPrize(const std::shared_ptr<Engine::Picture>& prize, int amount);

    // Set in the template
    Engine::Ref<Engine::Transform> prizeTransform;
    float prizeShowDuration = 1;

    bool isOpening = false;
};

}  // namespace Kit
