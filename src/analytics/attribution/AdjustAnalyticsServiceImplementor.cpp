/*
 * Passes the back end's calls on to the static XqAdjustManager. Consent, install data and the
 * start go there directly, while events and conversions are queued on one worker. The outcome of
 * the start comes back through the manager's event and is raised again as this service's own.
 */
#include "analytics/attribution/AdjustAnalyticsServiceImplementor.h"

#include "analytics/attribution/XqAdjustManager.h"
#include "analytics/events/BackEndNames.h"

using namespace Engine;
using namespace Tambrel;

namespace Analytics {

void AdjustAnalyticsServiceImplementor::Describe(Describer<AdjustAnalyticsServiceImplementor>& type) {
    type.Base<IAnalyticsService>().Mark(BackEndModule{"Modules.Adjust"});
}
ENGINE_REGISTER(AdjustAnalyticsServiceImplementor);

void AdjustAnalyticsServiceImplementor::SetUserConsent(bool isConsentAvailable) {
    XqAdjustManager::SetUserConsent(isConsentAvailable);
}

void AdjustAnalyticsServiceImplementor::Initialize() {
    // Subscribed before Initialize, as the manager raises the event within that call; ending the
    // subscription at the first answer keeps the status from being raised twice.
    managerStarted = XqAdjustManager::OnAdjustInit().Subscribe([this](bool hasStarted) {
        managerStarted.End();
        initialized.Raise(*this, hasStarted ? InitializationStatus::Success : InitializationStatus::Failed);
    });
    XqAdjustManager::SetInstallData(installData.uid, installData.date);
    XqAdjustManager::Initialize(adjustSettings, deviceId);
}

void AdjustAnalyticsServiceImplementor::SendEvent(Text eventName, const EventParameters& parameters) {
    // Captured by copy, since the references may be gone when the worker gets to them.
    worker.Run([eventName, parameters] { XqAdjustManager::LogRichEvent(eventName, parameters); });
}

// On the worker as well, so that it costs the frame nothing and keeps its place among the events.
void AdjustAnalyticsServiceImplementor::SendConversionEvent(Text eventName, const ConversionParameters& parameters) {
    worker.Run([eventName, parameters] { XqAdjustManager::TrackAdRevenue(eventName, parameters); });
}

std::string AdjustAnalyticsServiceImplementor::GetAdjustUID() const { return XqAdjustManager::GetAdjustUID(); }

}  // namespace Analytics
