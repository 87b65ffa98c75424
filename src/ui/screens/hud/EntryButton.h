#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "game/GameStateType.h"

namespace Engine {
class Button;
class SceneObject;
}  // namespace Engine

namespace Tambrel {

// A button of the start menu that leads to another part of the game. It is there once that part is unlocked, and wears
// a mark when something new waits behind it.
class EntryButton : public Engine::Component {
public:
    static void Describe(Engine::Describer<EntryButton>& type);

protected:
    explicit EntryButton(GameStateType state) : state(state) {}

    virtual bool IsUnlocked() const { return true; }
    virtual bool HasNews() const = 0;
    virtual Engine::Subscription WhenNewsChange(Engine::Delegate<>) { return {}; }

private:
    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override;
    void ShowNews();

    Engine::Ref<Engine::Button> button;  // set in the template
    Engine::Ref<Engine::SceneObject> notificationIcon;

    GameStateType state;
    Engine::Subscription click, newsChanged;
};

}  // namespace Tambrel
