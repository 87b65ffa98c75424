/*
 * Settles the tracking status at start-up and tells listeners when it changes. InitializeService
 * runs Initialize, which answers itself with NotDetermined, and completion follows a frame later.
 * The events are static, so others can subscribe before the service exists.
 */
#include "ads/consent/AtTrackingManager.h"

#include "engine/core/Run.h"
#include "framework/contracts/RequiredAbDataStorage.h"
#include "framework/diagnostics/CustomDebug.h"
#include "framework/serialization/FieldAttributes.h"
#include "framework/services/Services.h"
#include "framework/startup/InitQueueService.h"

using namespace Engine;
using namespace Tambrel;

namespace Ads {

void AtTrackingManager::Describe(Describer<AtTrackingManager>& type) {
    InitQueueService<IAtTrackingManager>(type, -101);
    ENGINE_FIELDS(AtTrackingManager, abTestPopupData);
    type.Mark(FieldAttributes().On("abTestPopupData", RequiredAbData()));
}
ENGINE_REGISTER(AtTrackingManager);

IAtTrackingManager& AtTrackingManager::Instance() {
    if (IAtTrackingManager* started = Services::AtTrackingManager()) return *started;
    CustomDebug::LogWarning("Services.AtTrackingManager is null.");
    // Nothing here initializes the spare, so it reads NotDetermined unless someone sets a status
    // on it.
    static PerRun<AtTrackingManager> spare;
    return *spare;
}

Event<>& AtTrackingManager::BeforeAuthorizationRequestStarted() {
    static PerRun<Event<>> event;
    return *event;
}

Event<UserAuthorizationStatus>& AtTrackingManager::OnAuthorizationRequestDone() {
    static PerRun<Event<Status>> event;
    return *event;
}

Event<UserAuthorizationStatus>& AtTrackingManager::OnAuthorizationStatusChange() {
    static PerRun<Event<Status>> event;
    return *event;
}

void AtTrackingManager::OnGetConversionData(Status status) { OnAuthorizationRequestDone().Raise(status); }

void AtTrackingManager::InitializeService(IServiceContainer&, OnComplete onComplete, OnError) {
    // Completion waits for the next frame, so the caller never gets it from inside its own call.
    Initialize([this, onComplete] { later.NextFrame(onComplete); });
}

void AtTrackingManager::Initialize(Delegate<> onComplete) {
    const auto takeAnswer = [this, onComplete](Status status) {
        SetAuthorizationStatus(status);
        // One answer is enough: the subscription ends with it, and later answers reach only the
        // other listeners of the event.
        requestDone.End();
        onComplete();
    };
    requestDone = OnAuthorizationRequestDone().Subscribe(takeAnswer);
    if (IAbTestService* abTests = Services::AbTestService()) abTestPopupData = abTests->GetTestData<AbTestPopupData>();
    // Comes last, because it calls onComplete, and by then the test data should be in place.
    takeAnswer(Status::NotDetermined);
}

void AtTrackingManager::SetAuthorizationStatus(Status status) {
    // The first call raises the event even for NotDetermined, since the optional is still empty; a
    // second call with the same status is silent. The new status is stored before listeners hear
    // of it.
    if (std::exchange(currentStatus, status) != status) OnAuthorizationStatusChange().Raise(status);
}

}  // namespace Ads
