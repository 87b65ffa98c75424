#include "game/overrides/UaServiceImpl.h"

#include "services/ServicesHub.h"
#include "services/time/TimeService.h"

namespace Tambrel {

UaServiceImpl::UaServiceImpl(ITimeService& time, ICurrencyService& currency) : misc(currency) {
    // The game stands still behind the overlay.
    overlayOpened = DevMenu::DevContent::OnActiveStateChanged().Subscribe(
        [&time](bool active) { time.SetTimeScale(active ? 0.0f : 1.0f); });
}

UaServiceImpl& UaServiceImpl::Instance() { return dynamic_cast<UaServiceImpl&>(ServicesHub::Instance().UaService()); }

}  // namespace Tambrel
