/*
 * Watches the input for a gesture and, each time one begins, turns the developers' overlay on or
 * off. OnUpdate records clicks and decides; OnLateUpdate then lets the subscribers draw.
 */
#include "framework/diagnostics/CustomGUI.h"

#include "engine/app/Application.h"
#include "engine/input/Input.h"
#include "engine/loop/Time.h"
#include "framework/diagnostics/BuildInfo.h"

#include <limits>

using namespace Engine;

namespace Tambrel {

namespace {

struct DebugOverlay {
    // Kept apart from the component, so that others can subscribe through the static OnDebugGUI
    // without having a CustomGUI.
    Event<> onDebugGUI;
    bool needShowDebugGui = false;
    bool needShowDebugSwitch = false;  // the gesture that switched it last is still held
};
PerRun<DebugOverlay> debugOverlay;

}  // namespace

void CustomGUI::Describe(Describer<CustomGUI>& type) {
    type.Base<SingletonBehaviour>();
    ENGINE_FIELDS(CustomGUI, clicksCount, secondsForClicks, clicksRectMinRelativePosition,
                  clicksRectMaxRelativePosition, shouldStopTouches);
}
ENGINE_REGISTER(CustomGUI);

Event<>& CustomGUI::OnDebugGUI() { return debugOverlay->onDebugGUI; }

bool CustomGUI::IsDevicePlatform() {
#if defined(__ANDROID__) || TARGET_OS_IPHONE
    return true;
#else
    return false;
#endif
}

// Exactly four: a fifth finger ends the gesture, and lifting it again starts a new one, which
// switches once more.
bool CustomGUI::IsSimultaneousTouchesSwitchAvailable() { return IsDevicePlatform() && Input::Touches().size() == 4; }
bool CustomGUI::IsRightMouseButtonSwitchAvailable() {
    return !IsDevicePlatform() && Input::WasPressed(Key::RightMouseButton);
}
bool CustomGUI::IsMultipleClicksSwitchAvailable() const {
    // The ring holds the latest clicks, so if the oldest is recent, all are. With 5 clicks in 2
    // seconds, presses from 10.0 to 11.6 give 1.6 and switch the overlay.
    return !clickTimes.empty() && Time::SinceLaunch() - std::ranges::min(clickTimes) <= secondsForClicks;
}

void CustomGUI::OnWake() {
    SingletonBehaviour::OnWake();
    // ForgetClicks also gives the ring its size; while that is empty, no click is recorded.
    if (BuildInfo::IsDebugBuild) return ForgetClicks();
    SetEnabled(false);
    Destroy(*this);
}

void CustomGUI::OnUpdate() {
    RecordClick();
    const bool isGestureHeld = IsSimultaneousTouchesSwitchAvailable() || IsRightMouseButtonSwitchAvailable() ||
                               IsMultipleClicksSwitchAvailable();
    // Switches only in the first frame of a gesture; otherwise four resting fingers would flip the
    // overlay in every frame.
    if (isGestureHeld && !debugOverlay->needShowDebugSwitch) {
        debugOverlay->needShowDebugGui = !debugOverlay->needShowDebugGui;
        ForgetClicks();
    }
    debugOverlay->needShowDebugSwitch = isGestureHeld;
    // Comes last, so that the gesture which closes the overlay is read before the input is shut
    // off.
    if (debugOverlay->needShowDebugGui && shouldStopTouches) Input::IgnoreRestOfFrame();
}

void CustomGUI::OnLateUpdate() {
    if (debugOverlay->needShowDebugGui) OnDebugGUI().Raise();
}

void CustomGUI::RecordClick() {
    const Vector2 screen = Application::ScreenSize();
    const Rect area{clicksRectMinRelativePosition * screen, clicksRectMaxRelativePosition * screen};
    if (clickTimes.empty() || !Input::WasPointerPressed() || !area.Contains(Input::PointerPosition())) return;
    clickTimes[clickTimesIndex] = Time::SinceLaunch();
    clickTimesIndex = (clickTimesIndex + 1) % clickTimes.size();
}

void CustomGUI::ForgetClicks() {
    // Stands for long ago, so each slot needs a real click first. Zero would pass for a recent
    // click just after launch. A clicksCount of 0 or less leaves the ring empty and turns this
    // gesture off.
    clickTimes.assign(static_cast<size_t>(std::max(clicksCount, 0)), std::numeric_limits<float>::lowest());
}

}  // namespace Tambrel
