#pragma once
#include "engine/app/Haptics.h"
#include "engine/core/Event.h"
#include "engine/describe/Enumeration.h"
#include "engine/scene/Component.h"

namespace Tambrel {

ENGINE_ENUM(SoundButtonClickType, int, None = 0, Click = 1, Back = 2)

// Lets the button beside it be heard and felt.
class ButtonSound final : public Engine::Component {
public:
    static void Describe(Engine::Describer<ButtonSound>& type);

private:
    void OnWake() override;

    void OnClick() const;

    // Set in the template
    SoundButtonClickType clickType = SoundButtonClickType::Click;
    Engine::HapticKind haptic = Engine::HapticKind::Light;

    Engine::Subscription clicked;
};

}  // namespace Tambrel
