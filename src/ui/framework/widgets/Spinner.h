#pragma once
#include "engine/scene/Component.h"

namespace Tambrel {

// Turns on and on: something is being waited for.
class Spinner final : public Engine::Component {
public:
    static void Describe(Engine::Describer<Spinner>& type);

    void Show();
    void Hide();

private:
    void OnUpdate() override;

    float speed = 4;  // degrees a frame
};

}  // namespace Tambrel
