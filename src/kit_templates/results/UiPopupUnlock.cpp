#include "kit_templates/results/UiPopupUnlock.h"

#include "engine/canvas/Button.h"
#include "engine/canvas/Image.h"
#include "engine/drawing/ParticleSystem.h"
#include "kit/IUiManager.h"
#include "kit/items/IScreenSettings.h"

using namespace Engine;

namespace Kit {

void UiPopupUnlock::Describe(Describer<UiPopupUnlock>& type) {
    type.Base<UiPopup>();
    ENGINE_FIELDS(UiPopupUnlock, continueButton, contentImage, confetti, openScreenSoundSettings);
}
ENGINE_REGISTER(UiPopupUnlock);

void UiPopupUnlock::Initialize(std::shared_ptr<IScreenSettings> settings,
                               std::shared_ptr<IScreenStateEvents> stateEvents) {
    UiPopup::Initialize(settings, std::move(stateEvents));
    const auto unlock = RequiredSettings<IPopupUnlockSettings>(settings);
    contentImage->SetSprite(unlock->Image());
    onScreenHide = unlock->OnScreenHide();
    openScreenSoundSettings.Play();
    Owner().SetActive(true);  // it may come from the pool, where no effect plays
    confetti->Stop();
    confetti->Play();
}

void UiPopupUnlock::Hide() {
    const Delegate<> callback = std::exchange(onScreenHide, {});
    UiManager().PopupManager().Hide(*this);
    callback();
}

void UiPopupUnlock::OnHidden() {
    UiPopup::OnHidden();
    std::exchange(onScreenHide, {})();  // the game has closed it
}

}  // namespace Kit
