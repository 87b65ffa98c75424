#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Label;
}  // namespace Engine

namespace Tambrel {

// Two buttons at one place: the one that works, and its grey twin for when it doesn't.
class AvailableButton final : public Engine::Component {
public:
    static void Describe(Engine::Describer<AvailableButton>& type);

    void SetAvailable(bool isAvailable);  // not at first
    void SetText(const std::string& text);
    Engine::Event<> OnClick;  // only of the one that works

private:
    void OnWake() override { SetAvailable(false); }
    void OnEnable() override;

    // Set in the template
    Engine::Ref<Engine::Button> availableButton, nonAvailableButton;
    Engine::Ref<Engine::Label> availableLabel, nonAvailableLabel;
};

}  // namespace Tambrel
