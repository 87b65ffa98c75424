#pragma once
#include "engine/scene/Component.h"

namespace Desktop {

// Makes a thing in an ad hop, sway, throb and turn, in real time. On a button it also gives way under the finger.
class Dancer final : public Engine::Component {
public:
    static void Describe(Engine::Describer<Dancer>& type);

private:
    void OnStart() override;
    void OnUpdate() override;

    // Set in the template
    float beatSeconds = 0.5f;
    float beatsAhead = 0;  // of its neighbours
    float hop = 0;         // units
    float swayDegrees = 0;
    float throb = 0;  // share of its size
    float turnDegreesPerBeat = 0;

    Engine::Vector2 home{0};
    float beats = 0;
};

}  // namespace Desktop
