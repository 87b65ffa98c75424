#pragma once
#include "engine/scene/Component.h"

#include <memory>

namespace Engine {
class Button;
class CanvasGroup;
class Image;
class Picture;
}  // namespace Engine

namespace Tambrel {

// Shows on a button's face whether it is pressed or switched off.
//
// The pictures of pressed buttons are called like those of the others: ButtonGreen and ButtonGreenPressed.
class ButtonLook final : public Engine::Component {
public:
    static void Describe(Engine::Describer<ButtonLook>& type);

private:
    enum class State { Ready, Pressed, Off };

    void OnWake() override;
    void OnDisable() override { Show(State::Ready); }
    void OnUpdate() override;
    void Show(State newState);

    // Set in the template
    Engine::Ref<Engine::Image> body;
    Engine::Ref<Engine::CanvasGroup> content;  // what stands on the body and sinks with it
    std::shared_ptr<Engine::Picture> offSprite;
    float sinkDepth = 12;

    Engine::Ref<Engine::Button> button;
    std::shared_ptr<Engine::Picture> readySprite, pressedSprite;
    State state = State::Ready;
};

}  // namespace Tambrel
