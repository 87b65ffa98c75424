#include "game/shooting/targets/TargetDef.h"
#include "engine/scene/SceneObject.h"
#include "ui/screens/hud/TargetHealthBar.h"

#include <algorithm>

namespace Tambrel {

ENGINE_REGISTER(TargetDef);

void TargetDef::Initialize(const Values& newValues) {
    values = newValues;
    for (TargetHealthBar* bar : Owner().GetAllBelow<TargetHealthBar>()) bar->Initialize(*this);
}

void TargetDef::DecreaseHealth(float amount) {
    const float before = values.Health;
    values.Health = std::max(0.0f, before - amount);
    if (values.Health <= 0) wasHealthDecreasedToZero = true;
    if (values.Health != before) HealthChanged.Raise(*this, before);
}

}  // namespace Tambrel
