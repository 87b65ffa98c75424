/*
 * Passes requests for screens, popups and fades on to the components set in the template, and
 * drives the ads controller. OnWake makes the manager reachable through Instance and gives the
 * camera to both the screen and the popup manager. Initialize creates an ads controller that
 * `Services` and this manager share, and from then on OnUpdate feeds it the frame time.
 */
#include "kit/UiManager.h"

#include "device/sound/ISoundManager.h"
#include "engine/core/Run.h"
#include "engine/loop/Time.h"
#include "framework/services/ServiceFluentDescriptor.h"
#include "framework/services/Services.h"
#include "framework/startup/InitQueueService.h"
#include "kit/ads/FakeUiAdsController.h"
#include "kit/ads/UiAdsController.h"
#include "kit/widgets/FadeComponent.h"

using namespace Engine;
using namespace Tambrel;

namespace Kit {
namespace {

// Doesn't keep the manager alive.
PerRun<Ref<UiManager>> lastUiManager;

}  // namespace

void UiManager::Describe(Describer<UiManager>& type) {
    type.Base<Component>();
    InitQueueService<IUiManager, IAdvertisingManager, ISoundManager>(type, 23);
    ENGINE_FIELDS(UiManager, uiCamera, screenManager, popupManager, fadeComponent);
}
ENGINE_REGISTER(UiManager);

UiManager* UiManager::Instance() { return lastUiManager->Get(); }

void UiManager::OnWake() {
    *lastUiManager = this;
    screenManager->Initialize(uiCamera.Get());
    popupManager->Initialize(uiCamera.Get());
}

void UiManager::OnUpdate() {
    // There is no controller before Initialize or SetUiAdsController.
    if (uiAdsController) uiAdsController->CustomUpdate(Time::Delta());
}

void UiManager::SetUiAdsController(std::shared_ptr<IUiAdsController> controller) {
    // Changes this manager only; a controller already in `Services` stays there.
    uiAdsController = std::move(controller);
}

template <class Controller>
void UiManager::AddAdsController(std::shared_ptr<Controller> controller) {
    // The pointer is copied here and moved only in the next step; the other way round `Services`
    // would get null.
    Services::CreateServiceSingleton<IUiAdsController, Controller>(controller);
    uiAdsController = std::move(controller);
}

void UiManager::Initialize(IAdvertisingManager* ads) {
    uiAdvertisingInfo = ads;
    // The controller keeps the address of `ads`, which must therefore outlive it. The class needs
    // its namespace because the method UiAdsController hides its name here.
    if (ads) AddAdsController(std::make_shared<Kit::UiAdsController>(*ads));
    else AddAdsController(std::make_shared<FakeUiAdsController>());
}

void UiManager::Show(const std::string& name, std::shared_ptr<IScreenSettings> settings,
                     std::shared_ptr<IScreenStateEvents> stateEvents) {
    // A name that isn't a screen goes to the popup manager unchecked.
    if (screenManager->ContainsItem(name)) screenManager->Show(name, std::move(settings), std::move(stateEvents));
    else popupManager->Show(name, std::move(settings), std::move(stateEvents));
}

void UiManager::Hide(const std::string& name, Delegate<> hideCallback, Delegate<> hiddenCallback) {
    // With the screens "Menu" and "Settings", and "Settings" current, hiding "Menu" hides
    // "Settings".
    if (screenManager->ContainsItem(name)) screenManager->HideCurrent(hideCallback, hiddenCallback);
    else popupManager->HideCurrent(hideCallback, hiddenCallback);
}

void UiManager::FadeIn(Delegate<> callback) { fadeComponent->FadeIn(std::move(callback)); }
void UiManager::FadeOut(Delegate<> callback) { fadeComponent->FadeOut(std::move(callback)); }

void UiManager::FadeInOut(Delegate<> inCallback, Delegate<> outCallback) {
    // The way out starts only when the way in has ended, so inCallback runs while everything is
    // covered. It may change scenes or destroy this manager; the reference is therefore tested
    // afterwards, and if the manager is gone, outCallback isn't called.
    FadeIn([self = Ref(this), inCallback, outCallback] {
        inCallback();
        if (self) self->FadeOut(outCallback);
    });
}

// Asks `Services` each time, and is independent of the uiAdvertisingInfo given to Initialize.
IAdvertisingManager* UiManager::AdvertisingManager() { return Services::AdvertisingManager(); }

ISoundManager* UiManager::SoundManager() {
    // While none is found, each call asks again, so a manager registered late is still picked up.
    if (!soundManager) soundManager = Services::GetService<ISoundManager>();
    return soundManager.Get();
}

}  // namespace Kit
