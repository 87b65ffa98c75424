#include "game/level/LevelFinisher.h"

#include "engine/tweens/Tweens.h"
#include "game/GameManager.h"
#include "services/ServicesHub.h"
#include "services/events/GameEvents.h"

using namespace Engine;

namespace Tambrel {

LevelFinisher::LevelFinisher() : events(ServicesHub::Instance().GameEventService()) {}

void LevelFinisher::Run(float delaySeconds) {
    Tweens::DelayedCall(delaySeconds, [this] {
        events.ResultEvents.PreparingResultEnter.Raise();
        GameManager::Instance()->RequestGameState(GameStateType::Result);
    }).Tagged(this);
}

void LevelFinisher::Clear() { Tweens::Kill(this); }

}  // namespace Tambrel
