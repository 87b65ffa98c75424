#include "kit/dynamic/Rotator.h"

#include "engine/loop/Time.h"
#include "engine/maths/Rotation.h"
#include "engine/scene/Transform.h"

using namespace Engine;

namespace Kit {

void Rotator::Describe(Describer<Rotator>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(Rotator, speed);
}
ENGINE_REGISTER(Rotator);

void Rotator::OnUpdate() { Pose().SetLocalRotation(Pose().LocalRotation() * FromAngles(speed * Time::Delta())); }

}  // namespace Kit
