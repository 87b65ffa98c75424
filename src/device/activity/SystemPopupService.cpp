#include "device/activity/SystemPopupService.h"

#include "device/activity/XqSystemPopupManager.h"
#include "framework/startup/InitQueueService.h"

using namespace Engine;

namespace Tambrel {

void SystemPopupService::Describe(Describer<SystemPopupService>& type) {
    InitQueueService<ISystemPopupService>(type, -300);
}
ENGINE_REGISTER(SystemPopupService);

void SystemPopupService::InitializeService(IServiceContainer&, OnComplete onComplete, OnError) {
    XqSystemPopupManager::Initialize();
    onComplete();
}

void SystemPopupService::ShowPopupWithoutButtons(const std::string& title, const std::string& message) {
    XqSystemPopupManager::ShowPopupWithoutButtons(title, message);
}

void SystemPopupService::HidePopupWithoutButtons() { XqSystemPopupManager::HidePopupWithoutButtons(); }

void SystemPopupService::ShowPopUp(const std::string& title, const std::string& message, const std::string& buttonTitle,
                                   Delegate<> callback) {
    XqSystemPopupManager::ShowPopUp(title, message, buttonTitle, std::move(callback));
}

void SystemPopupService::ShowPopUpWithTwoButtons(const std::string& title, const std::string& message,
                                                 const std::string& firstButtonTitle,
                                                 const std::string& secondButtonTitle, Delegate<> firstButtonCallback,
                                                 Delegate<> secondButtonCallback, bool isVerticalLayout) {
    XqSystemPopupManager::ShowPopUpWithTwoButtons(title, message, firstButtonTitle, secondButtonTitle,
                                                  std::move(firstButtonCallback), std::move(secondButtonCallback),
                                                  isVerticalLayout);
}

}  // namespace Tambrel
