#pragma once
#include "engine/scene/Component.h"

namespace Kit {

// Turns its object steadily about its own axes.
class Rotator final : public Engine::Component {
public:
    static void Describe(Engine::Describer<Rotator>& type);

private:
    void OnUpdate() override;

    Engine::Vector3 speed{0};  // degrees a second
};

}  // namespace Kit
