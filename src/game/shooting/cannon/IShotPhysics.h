#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Transform.h"
#include "game/shooting/cannon/IHitTestProvider.h"

#include <span>

namespace Tambrel {

// How a shot flies. It is a component on an object that carries the toy.
class IShotPhysics {
public:
    virtual ~IShotPhysics() = default;

    // What it touches on its way, nearest first; again at each step for as long as it does. A handler may stop it.
    virtual Engine::Event<IShotPhysics&, std::span<const HitTestResult>>& OnHitCollider() = 0;
    virtual Engine::Transform& Pose() const = 0;
    virtual float Speed() const = 0;  // units a second; 0 unless it flies

    virtual void Shoot() = 0;  // from where it is, the way it looks
    virtual void Stop() = 0;
    virtual void Shake() = 0;  // trembles where it is stuck
};

}  // namespace Tambrel
