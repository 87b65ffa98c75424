#pragma once
#include "engine/app/Haptics.h"
#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Tambrel {

class IVibrationService;

// Lets the finger feel that its button was pressed.
class ButtonVibration final : public Engine::Component {
public:
    static void Describe(Engine::Describer<ButtonVibration>& type);

private:
    void OnWake() override;
    void Button_OnClick();

    Engine::HapticKind hapticType = Engine::HapticKind::Light;
    IVibrationService* vibrations = nullptr;
    Engine::Subscription click;
};

}  // namespace Tambrel
