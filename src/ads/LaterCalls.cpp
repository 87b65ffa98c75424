/*
 * Hands calls to the shared scheduler with this object as their target, which is how Cancel finds
 * and drops them together.
 */
#include "ads/LaterCalls.h"

#include "engine/tasks/MainThread.h"
#include "framework/scheduling/Scheduler.h"
#include "framework/services/Services.h"

namespace Ads {

void LaterCalls::AfterGameTime(float seconds, Engine::Delegate<> call) {
    Tambrel::Scheduler::Instance().CallMethodWithDelay(this, std::move(call), seconds, false);
}

void LaterCalls::AfterRealTime(float seconds, Engine::Delegate<> call) {
    Tambrel::Scheduler::Instance().CallMethodWithDelay(this, std::move(call), seconds, true);
}

void LaterCalls::OnMainThread(Engine::Delegate<> call) {
    // On the main thread the call has finished before this method returns; from another thread it
    // has not.
    if (Engine::MainThread::IsHere()) call();
    else NextFrame(std::move(call));
}

void LaterCalls::Cancel() {
    // The destructor comes here too, possibly after the scheduler has gone, so a missing one is
    // passed over.
    if (auto* scheduler = Tambrel::Services::GetService<Tambrel::IScheduler>()) {
        scheduler->UnscheduleAllMethodForTarget(this);
    }
}

}  // namespace Ads
