#pragma once
#include "ui/framework/PopupBase.h"

namespace Tambrel {

class ISoundsService;
class IVibrationService;

// The player's switches. Their services keep them; the popup only shows and turns them.
class SettingsPopup final : public PopupBase {
public:
    static void Describe(Engine::Describer<SettingsPopup>& type);

    Tambrel::PopupType PopupType() const override { return Tambrel::PopupType::Settings; }

    void Loader(bool active);  // shows that something is under way

private:
    void OnWake() override;
    void OnStart() override;
    void OnEnable() override;

    void UpdateVisualVibrationButton();
    void UpdateVisualMusicButton();
    void UpdateVisualSoundButton();
    void VibrationButton_OnClick();
    void MusicButton_OnClick();
    void SfxButton_OnClick();
    void PrivacyPolicyButton_OnClick();
    void ShowNoInternetPopup();

    // Set in the template
    Engine::Ref<Engine::Button> vibrationButton, musicButton, sfxButton;
    Engine::Ref<Engine::SceneObject> vibrationButtonOn, musicButtonOn, sfxButtonOn;  // their two looks
    Engine::Ref<Engine::SceneObject> vibrationButtonOff, musicButtonOff, sfxButtonOff;
    Engine::Ref<Engine::SceneObject> privacyPolicyButtonLayout;  // only for players who can be asked for consent
    Engine::Ref<Engine::Button> privacyPolicyButton;
    Engine::Ref<Engine::SceneObject> loader;

    IVibrationService* vibrationService = nullptr;
    ISoundsService* soundsService = nullptr;
};

}  // namespace Tambrel
