/*
 * Stands still and falls silent as soon as the deletion of personal data is announced. It hears
 * the event only while it is enabled. Nothing here restores the time scale or the sound
 * afterwards.
 */
#include "game/GameStopperOnPersonalDataDeleting.h"

#include "framework/events/EventDispatcher.h"
#include "services/ServicesHub.h"
#include "services/feedback/ISoundsService.h"
#include "services/time/TimeService.h"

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
