#include "ads/mediation/XqMaxManager.h"

#include "ads/mediation/IMediationSdk.h"
#include "framework/diagnostics/CustomDebug.h"
#include "framework/services/Services.h"
#include "framework/singletons/PerRun.h"

namespace Ads {

namespace {
Tambrel::PerRun<bool> mediationConsent;
}

bool XqMaxManager::HasUserConsent() { return *mediationConsent; }

void XqMaxManager::SetUserConsent(bool isConsentAvailable) {
    Tambrel::CustomDebug::Log(std::string("[SetUserConsent] XqMaxManager isConsentAvailable: ") +
                              (isConsentAvailable ? "True" : "False"));
    *mediationConsent = isConsentAvailable;
}

void XqMaxManager::ShowMediationDebugger() { Tambrel::Services::GetRequiredService<IMediationSdk>().ShowDebugger(); }

}  // namespace Ads
