#include "device/launch/RemoteAvailabilityService.h"

#include "device/launch/StartUpAbTestData.h"
#include "framework/contracts/Device.h"
#include "framework/diagnostics/CustomDebug.h"
#include "framework/services/Services.h"
#include "framework/startup/InitQueueService.h"

using namespace Engine;

namespace Tambrel {

void RemoteAvailabilityService::Describe(Describer<RemoteAvailabilityService>& type) { InitQueueService(type, 3); }
ENGINE_REGISTER(RemoteAvailabilityService);

void RemoteAvailabilityService::InitializeService(IServiceContainer& container, OnComplete onComplete,
                                                  OnError onError) {
    if (StartUpAbTestData<RemoteAvailabilityAbTestData>(container.GetService<IAbTestService>()).IsApplicationEnabled) {
        CustomDebug::Log("Application is allowed to run");
        return onComplete();
    }
    if (ISystemPopupService* popups = Services::SystemPopupService()) {
        popups->ShowPopupWithoutButtons("Error", "Sorry, this game is unavailable in your country");
    }
    CustomDebug::LogError("Application is not allowed to run");
    onError(*this, InitializationStatus::Failed);
}

}  // namespace Tambrel
