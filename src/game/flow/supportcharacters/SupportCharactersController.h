#pragma once
#include "engine/core/Subscriptions.h"
#include "game/flow/supportcharacters/CrowFlight.h"

#include <optional>

namespace Engine {
class MeshHolder;
}

namespace Tambrel {

class Crow;
struct CrowPerch;
struct GrindableInitEventInfo;

// While a new toy waits for the player's first touch, a crow may come and sit on it, on the grinder or beside it.
class SupportCharactersController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<SupportCharactersController>& type);

private:
    void OnEnable() override;
    void OnDisable() override;

    void AwaitToy(const GrindableInitEventInfo& toy);
    void AppearCharacterLater();
    void AppearCharacter();
    void AppearCharacter(const CrowFlight& flight, const std::optional<CrowPerch>& perch);
    void DisappearCharacter();
    std::optional<CrowPerch> PerchOnToy() const;

    // Set in the level's template
    CrowFlight flightToGrindable, flightToGrinderTop, flightToGrinderBottom;

    Engine::Subscriptions subscriptions;
    Engine::Subscription touchBegan;  // until the toy's first touch
    Engine::Ref<Engine::MeshHolder> partToGrind;
    Engine::Ref<Crow> character;
};

}  // namespace Tambrel
