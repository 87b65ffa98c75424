#pragma once

namespace Ads {

// What developers may want of the mediation besides ads.
class XqMaxManager {
public:
    static bool HasUserConsent();  // as it was last handed to the SDK
    static void SetUserConsent(bool isConsentAvailable);

    static void ShowMediationDebugger();
};

}  // namespace Ads
