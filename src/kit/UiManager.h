/*
 * Declares the component through which a game reaches the kit's screens, popups, fades and ads.
 * Its references come from two sides: the template sets the camera, the managers and the fade,
 * while the ads and sound objects arrive at run time. The accessors hand out plain pointers and
 * references, and ownership stays where it was.
 */
#pragma once
#include "kit/IUiManager.h"

namespace Tambrel {
class ISoundManager;
}

namespace Kit {

class FadeComponent;

// The kit's root. The start-up queue makes it from a template, and it stays across scenes:
//
//     - {serviceClass: Kit.UiManager, serviceTemplate: Prefabs/Gui/UiManager}
class UiManager : public Engine::Component, public IUiManager {
public:
    static void Describe(Engine::Describer<UiManager>& type);

    static UiManager* Instance();  // the last that woke; null before that, and when it is gone

    Tambrel::IAdvertisingManager* UiAdvertisingInfo() const override { return uiAdvertisingInfo; }
    // Stores the pointer and no more: an ads controller that exists already goes on with its own
    // manager.
    void SetUiAdvertisingInfo(Tambrel::IAdvertisingManager* ads) override { uiAdvertisingInfo = ads; }
    // Dereferenced without a test, so the template must have set it; the same holds for the popup
    // manager.
    UiScreenManager& ScreenManager() const override { return *screenManager; }
    UiPopupManager& PopupManager() const override { return *popupManager; }
    // Null until Initialize or SetUiAdsController has supplied one.
    IUiAdsController* UiAdsController() const override { return uiAdsController.get(); }
    void SetUiAdsController(std::shared_ptr<IUiAdsController> controller) override;
    Engine::Camera* UiCamera() const override { return uiCamera.Get(); }

    void Initialize(Tambrel::IAdvertisingManager* ads) override;
    void Show(const std::string& name, std::shared_ptr<IScreenSettings> settings = {},
              std::shared_ptr<IScreenStateEvents> stateEvents = {}) override;
    void Hide(const std::string& name, Engine::Delegate<> hideCallback = {},
              Engine::Delegate<> hiddenCallback = {}) override;
    void FadeIn(Engine::Delegate<> callback = {}) override;
    void FadeOut(Engine::Delegate<> callback = {}) override;
    void FadeInOut(Engine::Delegate<> inCallback = {}, Engine::Delegate<> outCallback = {}) override;

    // Null while `Services` has none.
    virtual Tambrel::IAdvertisingManager* AdvertisingManager();
    // Remembers what it finds, whereas AdvertisingManager looks it up anew.
    virtual Tambrel::ISoundManager* SoundManager();

protected:
    // An override has to call this one, or Instance doesn't learn of the object and the managers
    // get no camera.
    void OnWake() override;
    void OnUpdate() override;

private:
    // Defined in the .cpp, so it can be used only there. A template because `Services` is given
    // the concrete class along with the interface.
    template <class Controller>
    void AddAdsController(std::shared_ptr<Controller> controller);

    // Set in the template
    Engine::Ref<Engine::Camera> uiCamera;
    Engine::Ref<UiScreenManager> screenManager;
    Engine::Ref<UiPopupManager> popupManager;
    Engine::Ref<FadeComponent> fadeComponent;

    // Not owned: whoever sets it keeps it alive for as long as it is used here.
    Tambrel::IAdvertisingManager* uiAdvertisingInfo = nullptr;
    // After Initialize, the same object that `Services` holds.
    std::shared_ptr<IUiAdsController> uiAdsController;
    Engine::Ref<Tambrel::ISoundManager> soundManager;
};

}  // namespace Kit
