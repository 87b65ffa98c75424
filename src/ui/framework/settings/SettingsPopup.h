#pragma once
#include "engine/core/Subscriptions.h"
#include "ui/framework/PopupBase.h"

namespace Engine {
class Toggle;
}

namespace Tambrel {

class ISoundsService;
class IVibrationService;

// The player's switches. Their services keep them; the popup only shows and turns them.
class SettingsPopup final : public PopupBase {
public:
    static void Describe(Engine::Describer<SettingsPopup>& type);

    Tambrel::PopupType PopupType() const override { return Tambrel::PopupType::Settings; }

private:
    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override;

    // Set in the template
    Engine::Ref<Engine::Toggle> soundSwitch, musicSwitch, vibrationSwitch;

    IVibrationService* vibrationService = nullptr;
    ISoundsService* soundsService = nullptr;
    Engine::Subscriptions changes;
};

}  // namespace Tambrel
