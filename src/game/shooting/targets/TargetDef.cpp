#include "game/shooting/targets/TargetDef.h"

#include "engine/scene/SceneObject.h"
#include "engine/text/WorldLabel.h"
#include "ui/screens/hud/TargetHealthBar.h"

#include <algorithm>

using namespace Engine;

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

ENGINE_REGISTER(TargetHitCollider);

void TargetSound::Describe(Describer<TargetSound>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(TargetSound, targetSoundType);
}
ENGINE_REGISTER(TargetSound);

void TargetLabel::Describe(Describer<TargetLabel>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(TargetLabel, label);
}
ENGINE_REGISTER(TargetLabel);

void TargetLabel::SetText(const std::string& text) { label->text = text; }

}  // namespace Tambrel
