#include "samples/GalleryWorkbench.h"

#include "engine/input/Input.h"
#include "engine/tweens/Tweens.h"
#include "game/GameManager.h"
#include "game/level/LevelController.h"
#include "game/shooting/ShootingGalleryController.h"
#include "services/ServicesHub.h"
#include "services/abtests/AbTestData.h"
#include "services/events/GameEvents.h"
#include "services/levels/ILevelService.h"

using namespace Engine;

namespace Tambrel {

void GalleryWorkbench::Describe(Describer<GalleryWorkbench>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(GalleryWorkbench, levels, progress);
}
ENGINE_REGISTER(GalleryWorkbench);

void GalleryWorkbench::OnWake() { AbTestData::Instance().levels = levels; }

void GalleryWorkbench::OnEnable() {
    GrindEvents& events = ServicesHub::Instance().GameEventService().GrindEvents;
    ListenTo(events.GrindableCreated, [this] {
        Tweens::Kill(this);
        Tweens::DelayedCall(0.1f, [this] { FinishGrinding(); }).Tagged(this);
    });
}

void GalleryWorkbench::FinishGrinding() const {
    ServicesHub::Instance().GameEventService().GrindEvents.GrindFinished.Raise({.CorrectProgress = progress});
}

void GalleryWorkbench::OnUpdate() {
    GameManager& game = *GameManager::Instance();
    if (game.GameState() == GameStateType::Result) return game.RequestGameState(GameStateType::Reset);
    const LevelController* level = ServicesHub::Instance().LevelService().ActiveLevel();
    if (!level || !Input::WasPointerPressed()) return;
    ShootingGalleryController& gallery = level->ShootingGalleryController();
    if (gallery.IsCannonLoaded() && !gallery.IsPlayingShotAnimation()) gallery.StartCannonShot();
}

}  // namespace Tambrel
