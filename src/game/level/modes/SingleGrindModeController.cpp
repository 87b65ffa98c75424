#include "game/level/modes/SingleGrindModeController.h"

#include "engine/tweens/Tweens.h"
#include "game/GameManager.h"
#include "game/grinding/GrindingController.h"
#include "game/level/LevelAnchors.h"
#include "game/level/LevelController.h"
#include "services/ServicesHub.h"
#include "services/data/levels/LevelDataInterfaces.h"
#include "services/events/GameEvents.h"
#include "services/levels/ILevelService.h"
#include "services/overrides/IUaService.h"
#include "services/player/IPlayerDataService.h"
#include "services/player/Skins.h"

using namespace Engine;

namespace Tambrel {

namespace {

LevelController& Level() { return *ServicesHub::Instance().LevelService().ActiveLevel(); }

// A level's own toy goes before the player's, and a developer's wish before both.
GrindableType ToyFor(const ILevelData& level) {
    ServicesHub& hub = ServicesHub::Instance();
    if (const auto wanted = hub.UaService().Levels().TryGetUaGrindableType()) return *wanted;
    const auto* provider = dynamic_cast<const ILevelGrindableTypeProvider*>(&level);
    if (provider && provider->LevelGrindableType() != GrindableType::None) return provider->LevelGrindableType();
    return hub.PlayerDataService().Skins().GrindableSkin();
}

}  // namespace

SingleGrindModeController::SingleGrindModeController(const ILevelData& levelData,
                                                     std::unique_ptr<ITargetsInfoFactory> targetsFactory)
    : events(ServicesHub::Instance().GameEventService()), targetsFactory(std::move(targetsFactory)) {
    Level().GrindingController().CreateGrindable(ToyFor(levelData));
    grindFinished =
        events.GrindEvents.GrindFinished.Subscribe([this](const GrindFinishEventInfo&) { StartDemonstration(); });
    loadedInCannon = events.GrindEvents.GrindableLoadedInCannon.Subscribe(
        [] { GameManager::Instance()->RequestGameState(GameStateType::ShootingGallery); });
}

void SingleGrindModeController::Clear() {
    for (Subscription* heard : {&grindFinished, &loadedInCannon, &touchBegan, &touchEnded}) heard->End();
    Tweens::Kill(this);
    cannonMotion.Clear();
}

void SingleGrindModeController::StartDemonstration() {
    constexpr float moveSeconds = 0.25f, turnSeconds = 0.4f;
    GrindableRoot* toy = Level().GrindingController().ActiveGrindable();
    const Transform& place = Level().GetAnchors().GrindableDemoRoot();
    const auto turn = [toy](Ease ease) {
        return Tweens::For(toy).RotateBy(Direction::Up, 360, turnSeconds, Transform::Space::World).Eased(ease);
    };

    events.GrindEvents.GrindableMovingToDemo.Raise(moveSeconds, defaultEase);
    Tweens::Sequence()
        .Append(Tweens::For(toy).MoveTo(place.Position(), moveSeconds))
        .Join(Tweens::For(toy).RotateTo(place.Rotation(), moveSeconds))
        .AppendCallback([this] { events.GrindEvents.GrindableDemoStarted.Raise(); })
        .Append(turn(Ease::InSine))
        .Append(turn(Ease::OutSine))
        .AppendCallback([this] { MoveToCannon(); })
        .Tagged(this);
    touchBegan = events.GrindEvents.TouchBegan.Subscribe({this, &SingleGrindModeController::WaitForSkip});
}

// The finger that ground the toy may still be down: only a new touch skips.
void SingleGrindModeController::WaitForSkip() {
    touchBegan.End();
    touchEnded = events.GrindEvents.TouchEnded.Subscribe({this, &SingleGrindModeController::Skip});
}

void SingleGrindModeController::Skip() {
    Tweens::Kill(this);
    MoveToCannon();
}

void SingleGrindModeController::MoveToCannon() {
    touchBegan.End();
    touchEnded.End();
    cannonMotion.Run().AppendCallback([this] { events.GrindEvents.GrindableLoadedInCannon.Raise(); });
}

}  // namespace Tambrel
