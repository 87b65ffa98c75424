#pragma once
#include "engine/maths/Vector.h"

#include <cstdint>

namespace Engine {

// Chance. The shared one serves the game; its seed makes a robot's play repeatable.
class Random {
public:
    explicit Random(uint64_t seed = 1) { Seed(seed); }
    static Random& Shared();

    void Seed(uint64_t seed);
    uint64_t Next();

    int Int(int from, int below);       // never `below`, unless both are the same
    float Float(float from, float to);  // both ends can come
    float Unit() { return Float(0, 1); }
    Vector2 InUnitCircle();
    Vector3 InUnitSphere();
    Vector3 OnUnitSphere();
    Quaternion Rotation();

private:
    uint64_t state = 0;
};

}  // namespace Engine
