#pragma once
#include "engine/maths/Curve.h"
#include "engine/resources/Asset.h"

namespace Tambrel {

// How a button grows or shrinks on one occasion.
class ScaleData final : public Engine::DataAsset {
public:
    static void Describe(Engine::Describer<ScaleData>& type);

    Engine::Curve ease = Engine::Curve::Linear(0, 0, 1, 1);
    float duration = 0.1f;
    Engine::Vector3 scale{1};
};

}  // namespace Tambrel
