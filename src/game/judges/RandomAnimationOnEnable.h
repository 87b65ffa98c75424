#pragma once
#include "engine/scene/Component.h"

namespace Tambrel {

// Lets the animator beside it begin with any of its states, so that characters with the same moves don't move alike.
// The animator chooses by its parameter "Index".
class RandomAnimationOnEnable final : public Engine::Component {
public:
    static void Describe(Engine::Describer<RandomAnimationOnEnable>& type);

private:
    void OnEnable() override;

    int statesCount = 0;  // set in the template
};

}  // namespace Tambrel
