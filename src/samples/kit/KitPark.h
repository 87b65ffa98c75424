#pragma once
#include "engine/core/Dictionary.h"
#include "engine/core/Subscriptions.h"
#include "engine/scene/Component.h"

namespace Engine {
class Camera;
}
namespace Kit {
class ISequencer;
}

namespace Tambrel {

// What the sample game does for the builder: it pays with the player's stars, and says which levels win a trophy or
// open a location.
class KitPark final : public Engine::Component {
public:
    static void Describe(Engine::Describer<KitPark>& type);

    void Join(Kit::ISequencer& flow, Engine::Transform& world);

private:
    void Listen();
    void Award(int levelWon);

    // Set in the scene
    Engine::Ref<Engine::Camera> gameCamera;                          // rests while the park's own draws
    Engine::Dictionary<int, std::string> trophies, queuedLocations;  // by the level that wins them
    std::string previewSound, buildingSound, decorSound;

    Engine::Subscriptions subscriptions;
};

}  // namespace Tambrel
