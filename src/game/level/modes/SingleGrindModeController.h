#pragma once
#include "engine/core/Event.h"
#include "game/level/modes/GrindableInCannonMotion.h"
#include "game/shooting/targets/TargetsInfo.h"

#include <memory>

namespace Tambrel {

class IGameEventService;
class ILevelData;

// The first half of a level with one toy: it is made, ground, shown off for a moment and flown into the cannon.
// A tap skips the show.
class SingleGrindModeController {
public:
    SingleGrindModeController(const ILevelData& levelData, std::unique_ptr<ITargetsInfoFactory> targetsFactory);
    SingleGrindModeController(const SingleGrindModeController&) = delete;
    ~SingleGrindModeController() { Clear(); }

    void Clear();  // stops whatever it is doing, and hears no more

    ITargetsInfoFactory& TargetsFactory() const { return *targetsFactory; }

private:
    void StartDemonstration();
    void WaitForSkip();
    void Skip();
    void MoveToCannon();

    IGameEventService& events;
    std::unique_ptr<ITargetsInfoFactory> targetsFactory;
    GrindableInCannonMotion cannonMotion;
    Engine::Subscription grindFinished, loadedInCannon;
    Engine::Subscription touchBegan, touchEnded;  // only during the demonstration
};

}  // namespace Tambrel
