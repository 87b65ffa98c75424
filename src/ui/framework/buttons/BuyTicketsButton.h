#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Label;
}  // namespace Engine

namespace Tambrel {

// A button to pay with. It has two looks, and an amount on each.
class BuyTicketsButton final : public Engine::Component {
public:
    static void Describe(Engine::Describer<BuyTicketsButton>& type);

    void AddListener(Engine::Delegate<> listener);
    void RemoveListener(const Engine::Delegate<>& listener);
    void SetCounter(const std::string& text);
    void SetVisual(bool active);

private:
    // Set in the template
    Engine::Ref<Engine::Button> payButton;
    std::vector<Engine::Ref<Engine::Label>> counterLabels;
    Engine::Ref<Engine::SceneObject> activeVisual, inactiveVisual;
};

}  // namespace Tambrel
