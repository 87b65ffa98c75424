#include "attractions/park/FreeLookTarget.h"

#include "engine/drawing/Camera.h"
#include "engine/input/Input.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"

#include <array>

using namespace Engine;

namespace Kit {

void FreeLookTarget::Describe(Describer<FreeLookTarget>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(FreeLookTarget, anchor);
}

FreeLookTarget* FreeLookTarget::UnderPointer(const Camera& camera) {
    static std::array<CastHit, 16> HitsBuffer;
    const Ray ray = camera.ScreenRay(Input::PointerPosition());
    const size_t count = Physics::CastRay(ray.origin, ray.direction, HitsBuffer);
    for (size_t i = 0; i < count; ++i) {
        if (auto* target = HitsBuffer[i].collider->Get<FreeLookTarget>()) return target;
    }
    return nullptr;
}

}  // namespace Kit
