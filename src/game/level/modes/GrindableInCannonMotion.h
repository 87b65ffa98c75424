#pragma once
#include "engine/tweens/Tween.h"

namespace Tambrel {

// Flies the ground toy into the barrel: up before the muzzle, down to its height, and in.
class GrindableInCannonMotion {
public:
    GrindableInCannonMotion() = default;
    GrindableInCannonMotion(const GrindableInCannonMotion&) = delete;
    ~GrindableInCannonMotion() { Clear(); }

    // What follows can be appended to the sequence.
    Engine::Sequence Run();
    void Clear();
};

}  // namespace Tambrel
