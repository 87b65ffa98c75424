#pragma once
#include "engine/scene/Component.h"

#include <array>

namespace Engine {
class Animator;
}

namespace Kit {

// A visitor of a park. No two cheers in a row are alike, whoever cheers.
class CheeringCharacter : public Engine::Component {
public:
    static void Describe(Engine::Describer<CheeringCharacter>& type) { type.Base<Component>(); }

    // Triggers of its animator
    static constexpr std::array<const char*, 3> PositiveReactions = {"Best_00", "Best_01", "Best_02"};
    static constexpr const char* Idle = "Idle";

    void PlayRandomPositive();
    bool DoesParentItemGroupMatch(const std::string& itemId) const;

protected:
    void OnWake() override;

private:
    Engine::Ref<Engine::Animator> characterAnimator;
};

}  // namespace Kit
