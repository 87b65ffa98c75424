#pragma once
#include <optional>
#include "engine/scene/SceneObject.h"
#include "engine/tweens/Tween.h"

namespace Tambrel {

// Somebody who comes, stays for a while and leaves.
class ISupportCharacterAnimationsController {
public:
    virtual ~ISupportCharacterAnimationsController() = default;

    virtual Engine::SceneObject& SceneObject() const = 0;
    virtual std::optional<Engine::Sequence> Appear() = 0;  // none when there is no place for it
    virtual Engine::Sequence Disappear() = 0;              // its object goes at the end
};

}  // namespace Tambrel
