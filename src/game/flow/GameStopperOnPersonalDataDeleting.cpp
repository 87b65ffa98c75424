#include "game/flow/GameStopperOnPersonalDataDeleting.h"

#include "framework/events/EventDispatcher.h"
#include "game/services/ServicesHub.h"
#include "game/services/feedback/ISoundsService.h"
#include "game/services/time/ITimeService.h"

namespace Tambrel {

ENGINE_REGISTER(GameStopperOnPersonalDataDeleting);

void GameStopperOnPersonalDataDeleting::OnEnable() {
    deletingDetected = EventDispatcher::Subscribe<PrivacyPersonalDataDeletingDetected>(
        {this, &GameStopperOnPersonalDataDeleting::Stop});
}

void GameStopperOnPersonalDataDeleting::Stop(const PrivacyPersonalDataDeletingDetected&) {
    ServicesHub::Instance().TimeService().SetTimeScale(0);
    ServicesHub::Instance().Sounds().MuteAll("GameStopperOnPersonalDataDeleting");
}

}  // namespace Tambrel
