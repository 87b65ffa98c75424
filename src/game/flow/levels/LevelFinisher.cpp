/*
 * Leads from the end of a level to the result screen. Run sets two timers: halfway through the
 * delay the coming templates are loaded, and at its end the result state is requested. With a
 * delay of 2 seconds that is after 1 and 2 seconds. Both carry this object as their tag, so Clear
 * calls off whatever is still pending.
 */
#include "game/flow/levels/LevelFinisher.h"

#include "engine/resources/Resources.h"
#include "engine/tweens/Tweens.h"
#include "game/flow/GameManager.h"
#include "game/services/ServicesHub.h"
#include "game/services/assets/IAssetServices.h"
#include "game/services/assets/Paths.h"
#include "game/services/assets/PlayAssets.h"
#include "game/services/data/levels/LevelDataInterfaces.h"
#include "game/services/events/GameEvents.h"
#include "game/services/levels/ILevelService.h"

using namespace Engine;

namespace Tambrel {

// What the player sees next is read while the last pieces fall. Its pictures, by workers, take longest.
static void LoadWhatFollows() {
    Resources::Load<Template>(Paths::Screens::Get(ScreenType::Result));
    LevelFinisher::LoadNextLevel();
}

void LevelFinisher::LoadNextLevel() {
    ServicesHub& hub = ServicesHub::Instance();
    const std::shared_ptr<const ILevelData> next = hub.LevelService().GetNextLevelInfo().LevelData();
    Resources::Load<Template>(Paths::Levels::Get(next->CommonLevelData().environmentType));
    // Other levels give null here and need no icon. The pointer looks into next, which keeps the
    // data alive meanwhile.
    if (const auto* boss = dynamic_cast<const IBossLevelData*>(next.get())) {
        hub.AssetServices().Boss().LoadIntroIcon(boss->GetBossTargetType());
    }
}

LevelFinisher::LevelFinisher() : events(ServicesHub::Instance().GameEventService()) {}

void LevelFinisher::Run(float delaySeconds) {
    Tweens::DelayedCall(delaySeconds, [this] {
        // Listeners can get ready before the change of state is asked for.
        events.ResultEvents.PreparingResultEnter.Raise();
        GameManager::Instance()->RequestGameState(GameStateType::Result);
    }).Tagged(this);
    Tweens::DelayedCall(delaySeconds / 2, &LoadWhatFollows).Tagged(this);
}

void LevelFinisher::Clear() { Tweens::Kill(this); }

}  // namespace Tambrel
