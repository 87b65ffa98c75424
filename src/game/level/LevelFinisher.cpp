#include "game/level/LevelFinisher.h"

#include "engine/canvas/Canvas.h"
#include "engine/tweens/Tweens.h"
#include "game/GameManager.h"
#include "services/ServicesHub.h"
#include "services/assets/CopyOfTemplate.h"
#include "services/assets/Paths.h"
#include "services/events/GameEvents.h"
#include "services/time/TimeService.h"

using namespace Engine;

namespace Tambrel {

SlowMotionHelper::SlowMotionHelper() : time(ServicesHub::Instance().TimeService()) {}

void SlowMotionHelper::Run(float setSeconds) {
    constexpr float slow = 0.3f, slowSeconds = 0.3f;
    const auto changeTo = [&](float scale) {
        return Tweens::To([this] { return time.TimeScale(); }, [this](float now) { SetTimeScale(now); }, scale,
                          setSeconds);
    };
    Tweens::Sequence().Append(changeTo(slow)).AppendInterval(slowSeconds).Append(changeTo(1)).Tagged(this);
}

void SlowMotionHelper::Clear() {
    if (!Tweens::IsTweening(this)) return;  // somebody else may have stopped the game
    Tweens::Kill(this);
    SetTimeScale(1);
}

void SlowMotionHelper::SetTimeScale(float scale) {
    time.SetTimeScale(scale);
    time.SetFixedDeltaTime(scale * 0.02f);  // slow motion gets as many physics steps as full speed, so it stays smooth
}

void ShowConfetti() {
    CopyOfTemplate(Paths::Vfx::ConfettiTargets, &GameManager::Instance()->GuiRoot().Pose()).DestroyAfter(4);
}

LevelFinisher::LevelFinisher() : events(ServicesHub::Instance().GameEventService()) {}

void LevelFinisher::Run(float delaySeconds) {
    Tweens::DelayedCall(delaySeconds, [this] {
        events.ResultEvents.PreparingResultEnter.Raise();
        GameManager::Instance()->RequestGameState(GameStateType::Result);
    }).Tagged(this);
}

void LevelFinisher::Clear() { Tweens::Kill(this); }

}  // namespace Tambrel
