/*
 * Each frame starts the count again while the pointer is held; otherwise, if the condition allows,
 * it adds the frame's time and raises the event once the count is invokeDelay past its value at
 * the last raise.
 */
#include "ads/InactivityTimer.h"

#include "engine/input/Input.h"
#include "engine/loop/Time.h"

namespace Ads {

ENGINE_REGISTER(InactivityTimer);

void InactivityTimer::OnUpdate() {
    if (Engine::Input::IsPointerHeld()) return ResetInactivityTimer();
    if (UpdateTimerCondition && !UpdateTimerCondition()) return;
    inactivityTime += Engine::Time::Delta();
    if (inactivityTime - lastInvokeTime < invokeDelay) return;
    lastInvokeTime = inactivityTime;
    OnUpdateInactivityTimer.Raise();
}

}  // namespace Ads
