#include "game/shooting/ShootingService.h"

#include "game/level/LevelController.h"
#include "game/shooting/ShootingGalleryController.h"
#include "services/abtests/AbTestData.h"
#include "services/data/levels/LevelDataInterfaces.h"
#include "services/events/GameEvents.h"
#include "services/levels/ILevelService.h"
#include "services/scoring/LevelScore.h"

#include <limits>

namespace Tambrel {

ShootingService::ShootingService(ILevelService& levels, IGameEventService& events) : levels(levels) {
    subscriptions.Add(events.GrindEvents.GrindFinished,
                      [this](const GrindFinishEventInfo& grind) { correctProgress = grind.CorrectProgress; });
    subscriptions.Add(events.ShootEvents.AimFinished,
                      [this](const AimFinishEventInfo& aim) { damage = DamageOf(aim.AimZone); });
}

float ShootingService::DamageOf(AimZone zone) const {
    const LevelInfo level = levels.GetLevelInfo();
    switch (level.LevelType) {
        case LevelType::Boss: return dynamic_cast<const IBossLevelData&>(*level.LevelData()).GetDamageByZone(zone);
        case LevelType::Minigun: return std::numeric_limits<float>::max();
        case LevelType::Mortar: return LevelScore::MortarDamageOf(correctProgress, zone);
        default:
            return LevelScore::DamageOf(correctProgress, zone, TargetsCount(),
                                        AbTestData::Instance().cannonShotDamageMultiplier);
    }
}

int ShootingService::TargetsCount() const {
    const LevelController* level = levels.ActiveLevel();
    return level ? static_cast<int>(level->ShootingGalleryController().TargetsInfo().Targets().size()) : 0;
}

}  // namespace Tambrel
