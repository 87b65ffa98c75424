/*
 * Adds unscaled frame time up to a step, stores the new total in CustomPrefs and raises the event
 * at each full interval.
 */
#include "analytics/events/PlaytimeTimer.h"

#include "engine/loop/Time.h"
#include "engine/scene/SceneObject.h"
#include "framework/state/CustomPrefs.h"

using namespace Engine;
using Tambrel::CustomPrefs;

namespace Analytics {

void PlaytimeTimer::Describe(Describer<PlaytimeTimer>& type) { type.Base<Component>(); }
ENGINE_REGISTER(PlaytimeTimer);

void PlaytimeTimer::OnWake() { Owner().KeepAcrossScenes(); }

void PlaytimeTimer::OnUpdate() {
    timer += Time::UnscaledDelta();
    if (timer < PlaytimeToSaveSeconds) return;
    timer = 0;
    const int seconds = CustomPrefs::GetInt(PlaytimeSecondsKey) + PlaytimeToSaveSeconds;
    CustomPrefs::SetInt(PlaytimeSecondsKey, seconds);
    // Works because the total grows in steps that divide the interval: 270 + 30 = 300 raises 5,
    // while 330 raises nothing.
    if (seconds % EventSendIntervalSeconds == 0) OnPlaytimeShouldBeSent.Raise(seconds / 60);
}

}  // namespace Analytics
