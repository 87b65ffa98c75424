#pragma once
#include "engine/scene/Component.h"

namespace Tambrel {

class TargetDef;
struct ShootGrindableHitInfo;

// Base of what targets do when they are hit. Each hears only of the hits on the target that it belongs to.
class TargetBehaviour : public Engine::Component {
public:
    static void Describe(Engine::Describer<TargetBehaviour>& type) { type.Base<Component>(); }

protected:
    virtual void OnTargetDamaged(const ShootGrindableHitInfo&) {}  // it still stands
    virtual void OnTargetDestroyed(const ShootGrindableHitInfo&) {}

    void OnEnable() override;

    TargetDef* OwnTarget() const;  // null until the level has made it one
};

}  // namespace Tambrel
