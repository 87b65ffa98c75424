#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Engine {
class Button;
class CanvasGroup;
}  // namespace Engine

namespace Tambrel {

// Declines an offer. It comes later than the offer, so that this is looked at first.
class NoThanksButton final : public Engine::Component {
public:
    static void Describe(Engine::Describer<NoThanksButton>& type);

    Engine::Event<>& Clicked() const;
    void AddListener(Engine::Delegate<> listener) { Clicked().Add(std::move(listener)); }
    void RemoveListener(const Engine::Delegate<>& listener) { Clicked().Remove(listener); }

    void SetVisible(bool visible);  // shown after its delay, or gone at once
    void SetEnabled(bool enabled);

private:
    void OnDestroy() override;

    // Set in the template
    float showDelay = 2;
    Engine::Ref<Engine::CanvasGroup> noThanksCanvasGroup;
    Engine::Ref<Engine::Button> noThanksButton;
};

}  // namespace Tambrel
