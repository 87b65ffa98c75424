#pragma once
#include "engine/scene/Transform.h"

#include <vector>

namespace Tambrel {

// Shavings that gather on the floor: its children. While the wheel cuts, one after the other drops to its place there,
// coloured like the toy's inside. The next toy starts on a clean floor.
class ShavingsHeap final : public Engine::Component {
public:
    static void Describe(Engine::Describer<ShavingsHeap>& type);

private:
    void OnWake() override;
    void OnEnable() override;

    void Prepare();
    void Drop(const Engine::Vector3& from);

    float secondsApart = 0.2f;

    std::vector<Engine::Vector3> places;
    size_t dropped = 0;
    float secondsOfCutting = 0;
};

}  // namespace Tambrel
