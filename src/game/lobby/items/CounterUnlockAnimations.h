#pragma once
#include "game/lobby/items/LobbyItemEntrances.h"

namespace Tambrel {

// The ornaments of the counter pop up one after the other, from the middle outwards, each with a burst.
class CounterUnlockAnimation : public LobbyItemEntrance {
public:
    static void Describe(Engine::Describer<CounterUnlockAnimation>& type) { type.Base<LobbyItemEntrance>(); }

protected:
    void FindOrnaments(const Engine::Transform& parent, std::string_view suffix);

private:
    void Enter(const std::string& itemId) override;

    std::vector<Engine::Ref<Engine::Transform>> ornaments;
};

class CounterLightsUnlockAnimation final : public CounterUnlockAnimation {
public:
    static void Describe(Engine::Describer<CounterLightsUnlockAnimation>& type);

private:
    void OnWake() override;

    Engine::Ref<Engine::Transform> lightsParent;  // set in the template
};

class CounterStarsUnlockAnimation final : public CounterUnlockAnimation {
public:
    static void Describe(Engine::Describer<CounterStarsUnlockAnimation>& type);

private:
    void OnWake() override;

    Engine::Ref<Engine::Transform> starsParent;  // set in the template
};

}  // namespace Tambrel
