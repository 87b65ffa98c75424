#include "game/shooting/ShootingService.h"

#include "game/level/LevelController.h"
#include "game/shooting/ShootingGalleryController.h"
#include "services/abtests/AbTestData.h"
#include "services/data/levels/LevelDataInterfaces.h"
#include "services/events/GameEvents.h"
#include "services/levels/ILevelService.h"

namespace Tambrel {

ShootingService::ShootingService(ILevelService& levels, IGameEventService& events) : levels(levels) {
    subscriptions.Add(events.GrindEvents.GrindFinished,
                      [this](const GrindFinishEventInfo& grind) { correctProgress = grind.CorrectProgress; });
    subscriptions.Add(events.ShootEvents.AimFinished,
                      [this](const AimFinishEventInfo& aim) { damage = DamageOf(aim.AimZone); });
}

float ShootingService::DamageOf(AimZone zone) const {
    return levels.GetLevelInfo().LevelData()->DamageOf(correctProgress, zone, TargetsCount(),
                                                       AbTestData::Instance().cannonShotDamageMultiplier);
}

int ShootingService::TargetsCount() const {
    const LevelController* level = levels.ActiveLevel();
    return level ? static_cast<int>(level->ShootingGalleryController().TargetsInfo().Targets().size()) : 0;
}

}  // namespace Tambrel
