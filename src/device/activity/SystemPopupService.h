#pragma once
#include "engine/describe/Class.h"
#include "framework/contracts/Device.h"
#include "framework/startup/IInitializableService.h"

namespace Tambrel {

// XqSystemPopupManager as a service. It starts early, so that others can say why the game won't start.
class SystemPopupService final : public ISystemPopupService, public IInitializableService {
public:
    static void Describe(Engine::Describer<SystemPopupService>& type);

    void InitializeService(IServiceContainer& container, OnComplete onComplete, OnError onError) override;

    void ShowPopupWithoutButtons(const std::string& title, const std::string& message) override;
    void HidePopupWithoutButtons() override;
    void ShowPopUp(const std::string& title, const std::string& message, const std::string& buttonTitle,
                   Engine::Delegate<> callback) override;
    void ShowPopUpWithTwoButtons(const std::string& title, const std::string& message,
                                 const std::string& firstButtonTitle, const std::string& secondButtonTitle,
                                 Engine::Delegate<> firstButtonCallback, Engine::Delegate<> secondButtonCallback,
                                 bool isVerticalLayout) override;
};

}  // namespace Tambrel
