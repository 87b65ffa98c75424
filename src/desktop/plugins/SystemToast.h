#pragma once
#include "engine/scene/Component.h"

namespace Engine {
class Label;
}

namespace Desktop {

// A line from the system at the foot of the screen, which goes by itself.
class SystemToast final : public Engine::Component {
public:
    static void Describe(Engine::Describer<SystemToast>& type);

    static void Show(const std::string& text);  // in place of the last one

private:
    void OnUpdate() override;

    // Set in the template
    Engine::Ref<Engine::Label> label;
    float seconds = 2;
};

}  // namespace Desktop
