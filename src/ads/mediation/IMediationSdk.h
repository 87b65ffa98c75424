#pragma once
#include "engine/core/Event.h"
#include "engine/describe/Class.h"

#include <optional>

namespace Ads {

// Where the law wants the player asked for consent, and where not.
ENGINE_ENUM(UserGeography, int, Undetermined = 0, ConsentRegion = 1, Other = 2)

ENGINE_ENUM(MediationBannerPosition, int, TopLeft, TopCenter, TopRight, BottomLeft, BottomCenter, BottomRight)

struct MediationConfiguration {
    static void Describe(Engine::Describer<MediationConfiguration>& type) {
        ENGINE_FIELDS(MediationConfiguration, geography, countryCode);
    }
    UserGeography geography = UserGeography::Undetermined;
    std::optional<std::string> countryCode;
};

// One ad. Networks don't all tell everything.
struct MediationAd {
    std::string unitId;
    std::optional<std::string> creativeId, networkName, placement, networkPlacement, waterfallName, waterfallTestName;
    double revenue = 0;  // dollars
};

struct MediationError {
    static void Describe(Engine::Describer<MediationError>& type) { ENGINE_FIELDS(MediationError, message, details); }
    std::string message;
    std::string details;  // of a load that failed
};

// What happens to the ads of one format, whatever their ad unit.
struct MediationEvents {
    Engine::Event<const MediationAd&> loaded, displayed, clicked, revenuePaid, rewarded, hidden;
    Engine::Event<const std::string&, const MediationError&> loadFailed, displayFailed;  // with the ad unit
};

// The SDK that asks the ad networks for the best offer, as far as we use it. The platform adds one to `Services`.
// It is called, and raises the events of ads, on the main thread.
class IMediationSdk {
public:
    using Text = const std::string&;

    virtual ~IMediationSdk() = default;

    virtual void SetTargetingKeywords(const std::vector<std::string>& keywords) = 0;
    virtual void SetSdkKey(Text key) = 0;
    virtual void Start() = 0;
    Engine::Event<const MediationConfiguration&> started;  // from any thread
    virtual MediationConfiguration Configuration() const = 0;
    virtual std::optional<std::string> UserSegmentName() const = 0;
    virtual bool IsTablet() const = 0;
    virtual void ShowDebugger() = 0;

    // Consent. The window may report its close from any thread.
    using OnWindowClosed = Engine::Delegate<const std::optional<MediationError>&>;
    virtual bool HasConsentWindow() const = 0;
    virtual void ShowConsentWindow(OnWindowClosed onClosed) = 0;
    virtual std::optional<bool> ConsentForVendor(int vendorId) const = 0;  // none: the player was never asked
    virtual void SetHasUserConsent(bool hasConsent) = 0;

    // A banner loads when it is created, stays hidden until it is shown, and renews itself from time to time.
    virtual void SetBannerWidth(Text unitId, int points) = 0;
    virtual void SetBannerParameter(Text unitId, Text name, Text value) = 0;
    virtual void CreateBanner(Text unitId, MediationBannerPosition position) = 0;
    virtual void ShowBanner(Text unitId) = 0;
    virtual void HideBanner(Text unitId) = 0;

    // Each loaded ad shows once.
    virtual void LoadInterstitial(Text unitId) = 0;
    virtual void ShowInterstitial(Text unitId, Text placement) = 0;
    virtual void LoadVideo(Text unitId) = 0;
    virtual void ShowVideo(Text unitId, Text placement) = 0;

    MediationEvents banners, interstitials, videos;
};

// The one call to the social network's own ad SDK: it limits what may be done with the player's data.
class ISocialAdsSdk {
public:
    virtual ~ISocialAdsSdk() = default;
    virtual void SetDataProcessingOptions(const std::vector<std::string>& options, int country = 0, int state = 0) = 0;
};

}  // namespace Ads
