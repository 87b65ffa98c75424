#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Desktop {

// The plug-ins' place in the scene: it tells them what happens to the window, and stops their thread before the game
// that they call back goes.
class PluginHost final : public Engine::Component {
public:
    static void Describe(Engine::Describer<PluginHost>& type) { type.Base<Component>(); }

    static void Create();
    static PluginHost& Instance();

    // On the main thread.
    Engine::Event<bool> VisibilityChanged;  // a minimised window is the background
    Engine::Event<> SecondPassed;

private:
    void OnUpdate() override;
    void OnPause(bool paused) override;
    void OnQuit() override;

    bool isVisible = true;
    double nextSecond = 1;
};

}  // namespace Desktop
