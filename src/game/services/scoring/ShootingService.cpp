#include "game/services/scoring/ShootingService.h"

#include "game/flow/levels/LevelController.h"
#include "game/meta/gallery/ShootingGalleryController.h"
#include "game/services/abtests/AbTestData.h"
#include "game/services/data/levels/LevelDataInterfaces.h"
#include "game/services/events/GameEvents.h"
#include "game/services/levels/ILevelService.h"
#include "game/services/scoring/LevelScore.h"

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
