#include "kit/rateus/RateUsService.h"

#include "engine/app/Application.h"
#include "kit/rateus/RateUsSettings.h"

using namespace Engine;

namespace Kit {

ENGINE_REGISTER(RateUsService);

void RateUsService::RateApp(IRateUsPersistence& persistence) {
    Application::OpenAddress(RateUsSettings::Instance().UrlAndroid());
    SetRated(persistence);
}

bool RateUsService::TryToShowNativeRatePopupIos(IRateUsPersistence& persistence) {
    Application::OpenAddress(RateUsSettings::Instance().UrlIos());
    SetRated(persistence);
    return false;
}

}  // namespace Kit
