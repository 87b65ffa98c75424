#pragma once
#include "engine/core/Event.h"
#include "engine/describe/Enumeration.h"
#include "engine/scene/Component.h"

namespace Tambrel {

ENGINE_ENUM(SoundButtonClickType, int, None = 0, Click = 1, Back = 2)

// Lets the button beside it be heard. ButtonVibration lets it be felt.
class ButtonSound final : public Engine::Component {
public:
    static void Describe(Engine::Describer<ButtonSound>& type);

private:
    void OnEnable() override;
    void OnDisable() override { clicked.End(); }

    SoundButtonClickType clickType = SoundButtonClickType::Click;
    Engine::Subscription clicked;
};

}  // namespace Tambrel
