#pragma once
#include "kit/ads/IUiAdsController.h"
#include "kit/managers/UiPopupManager.h"
#include "kit/managers/UiScreenManager.h"

namespace Kit {

// The way into the kit: screens and popups by name, and a fade over all of them.
class IUiManager {
public:
    virtual ~IUiManager() = default;

    virtual Tambrel::IAdvertisingManager* UiAdvertisingInfo() const = 0;
    virtual void SetUiAdvertisingInfo(Tambrel::IAdvertisingManager* ads) = 0;
    virtual UiScreenManager& ScreenManager() const = 0;
    virtual UiPopupManager& PopupManager() const = 0;
    virtual IUiAdsController* UiAdsController() const = 0;
    virtual void SetUiAdsController(std::shared_ptr<IUiAdsController> controller) = 0;
    virtual Engine::Camera* UiCamera() const = 0;

    // For a game whose start-up queue has no ads controller: makes one and adds it to `Services`. With null, one that
    // never has an ad.
    virtual void Initialize(Tambrel::IAdvertisingManager* uiAdvertisingInfo) = 0;

    // The screen of this name when there is one, otherwise the popup.
    virtual void Show(const std::string& name, std::shared_ptr<IScreenSettings> settings = {},
                      std::shared_ptr<IScreenStateEvents> stateEvents = {}) = 0;
    // The name only chooses between the current screen and the top popup.
    virtual void Hide(const std::string& name, Engine::Delegate<> hideCallback = {},
                      Engine::Delegate<> hiddenCallback = {}) = 0;

    virtual void FadeIn(Engine::Delegate<> callback = {}) = 0;  // covers everything
    virtual void FadeOut(Engine::Delegate<> callback = {}) = 0;
    virtual void FadeInOut(Engine::Delegate<> inCallback = {}, Engine::Delegate<> outCallback = {}) = 0;
};

}  // namespace Kit
