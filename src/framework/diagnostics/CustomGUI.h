#pragma once
#include "engine/core/Event.h"
#include "framework/singletons/SingletonBehaviour.h"

namespace Tambrel {

// Switches the developers' overlay on and off: with four fingers on a phone, with the right mouse button elsewhere, or
// with quick clicks on one part of the screen. Outside debug builds it removes itself.
class CustomGUI final : public SingletonBehaviour<CustomGUI> {
public:
    static void Describe(Engine::Describer<CustomGUI>& type);

    // Late in every frame while the overlay is on, for those who have something to show there.
    static Engine::Event<>& OnDebugGUI();

    static bool IsDevicePlatform();
    static bool IsSimultaneousTouchesSwitchAvailable();
    static bool IsRightMouseButtonSwitchAvailable();
    bool IsMultipleClicksSwitchAvailable() const;

private:
    void OnWake() override;
    void OnUpdate() override;
    void OnLateUpdate() override;
    void RecordClick();
    void ForgetClicks();

    int clicksCount = 5;
    float secondsForClicks = 2;
    Engine::Vector2 clicksRectMinRelativePosition{0}, clicksRectMaxRelativePosition{0};  // shares of the screen
    bool shouldStopTouches = false;  // the game gets no input while the overlay is on

    std::vector<double> clickTimes;  // a ring
    size_t clickTimesIndex = 0;
};

}  // namespace Tambrel
