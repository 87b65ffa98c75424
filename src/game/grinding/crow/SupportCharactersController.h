#pragma once
#include "game/grinding/crow/CrowAnimationsControllers.h"

namespace Tambrel {

class ISupportCharacterAnimationsController;
struct GrindableInitEventInfo;

// While a new toy waits for the player's first touch, a crow may come and sit on it, on the grinder or beside it.
class SupportCharactersController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<SupportCharactersController>& type);

private:
    void OnEnable() override;
    void OnDisable() override;

    void AwaitToy(const GrindableInitEventInfo& toy);
    void AppearCharacter(float delay);
    void AppearCharacter();
    template <class T>
    T* TryCreateCrow();  // null when there is no place for it
    void DisappearCharacter();

    // Set in the level's template
    CrowGrindAnimations crowGrindAnimations;

    Engine::Subscription touchBegan;  // until the toy's first touch
    Engine::Ref<ISupportCharacterAnimationsController> character;
};

}  // namespace Tambrel
