/*
 * Keeps the player's latest consent answer for other code to read, and opens the SDK's debugger on
 * request.
 */
#include "ads/mediation/XqMaxManager.h"

#include "ads/mediation/IMediationSdk.h"
#include "engine/core/Run.h"
#include "framework/diagnostics/CustomDebug.h"
#include "framework/services/Services.h"

namespace Ads {

namespace {
Engine::PerRun<bool> mediationConsent;
}

bool XqMaxManager::HasUserConsent() { return *mediationConsent; }

// Only stores the answer. MaxAdvertisingServiceImplementor passes it to the SDK itself, right
// after this call.
void XqMaxManager::SetUserConsent(bool isConsentAvailable) {
    Tambrel::CustomDebug::Log(std::string("[SetUserConsent] XqMaxManager isConsentAvailable: ") +
                              (isConsentAvailable ? "True" : "False"));
    *mediationConsent = isConsentAvailable;
}

void XqMaxManager::ShowMediationDebugger() { Tambrel::Services::GetRequiredService<IMediationSdk>().ShowDebugger(); }

}  // namespace Ads
