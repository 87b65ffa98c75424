#pragma once
#include "game/lobby/characters/LobbyGuests.h"

namespace Tambrel {

// Each time the room is shown it has one guest, chosen by chance: a cat, one of two crows, or a ball.
class SupportingCharactersAnimations final : public Engine::Component {
public:
    static void Describe(Engine::Describer<SupportingCharactersAnimations>& type);

    void ResetCharacters();

private:
    template <class T>
    T& CreateCharacter(const std::string& path, Engine::Transform& parent);

    // Set in the template
    Engine::Ref<Engine::Transform> startWalkFatCat, middleWalkFatCat, finishWalkFatCat;
    Engine::Ref<Engine::Transform> ballRoot;
    Engine::Ref<Engine::Transform> startFlyCrow, placeCrowSits, finishFlyCrow;
    CrowCounterAnimations crowCounterAnimations;

    Engine::Ref<Engine::SceneObject> character;
};

}  // namespace Tambrel
