#pragma once
#include "engine/core/Dictionary.h"
#include "engine/scene/Component.h"
#include "services/abtests/AbTestData.h"

namespace Tambrel {

// Who stands for the player in the lobby: the one that the A/B values name.
class MainCharacter final : public Engine::Component {
public:
    static void Describe(Engine::Describer<MainCharacter>& type);

private:
    void OnWake() override;

    // Set in the template; each needs an object.
    Engine::Dictionary<MainCharacterType, Engine::Ref<Engine::SceneObject>> characters{
        {MainCharacterType::Kestrum, nullptr}, {MainCharacterType::Pelgo, nullptr}};
};

}  // namespace Tambrel
