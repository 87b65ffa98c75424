#pragma once
#include "ads/LaterCalls.h"
#include "ads/mediation/IMediationSdk.h"
#include "engine/maths/Random.h"

#include <map>
#include <set>

namespace Desktop {

class HouseBanner;
class HouseConsentWindow;
class HouseFullScreenAd;

// The desktop's mediation. Its only network is the house: test ads made of our own toys, which load after a moment,
// show, pretend to earn something and close. HouseAdsSettings says where the player is and how often they fail.
// They come with the content, so they need no network: to the game they are ads that were loaded before it went.
class HouseAdsSdk : public Ads::IMediationSdk, public Ads::ISocialAdsSdk {
public:
    static void Describe(Engine::Describer<HouseAdsSdk>& type) { type.Base<IMediationSdk>().Base<ISocialAdsSdk>(); }
    static void Install();
    HouseAdsSdk();

    // What is on the screen; null when nothing of that kind is.
    HouseBanner* ShownBanner() const;
    HouseFullScreenAd* ShownAd() const;
    HouseConsentWindow* ShownConsentWindow() const;

    void SetTargetingKeywords(const std::vector<std::string>& all) override { keywords = all; }
    void SetDataProcessingOptions(const std::vector<std::string>& options, int, int) override { dataOptions = options; }
    void SetSdkKey(Text key) override { hasKey = !key.empty(); }
    void Start() override;
    Ads::MediationConfiguration Configuration() const override;
    std::optional<std::string> UserSegmentName() const override { return std::nullopt; }
    bool IsTablet() const override { return isTablet; }
    void ShowDebugger() override;  // writes what it was told to the log

    bool HasConsentWindow() const override { return true; }
    void ShowConsentWindow(OnWindowClosed onClosed) override;
    std::optional<bool> ConsentForVendor(int vendorId) const override;
    void SetHasUserConsent(bool hasConsent) override { userConsent = hasConsent; }

    // There is one banner, whatever its unit.
    void SetBannerWidth(Text, int points) override { banner.width = points; }
    void SetBannerParameter(Text, Text name, Text value) override { banner.switches[name] = value == "true"; }
    void CreateBanner(Text unitId, Ads::MediationBannerPosition position) override;
    void ShowBanner(Text unitId) override;
    void HideBanner(Text unitId) override;

    void LoadInterstitial(Text unitId) override { Load(interstitials, unitId); }
    void ShowInterstitial(Text unitId, Text placement) override { Show(interstitials, unitId, placement); }
    void LoadVideo(Text unitId) override { Load(videos, unitId); }
    void ShowVideo(Text unitId, Text placement) override { Show(videos, unitId, placement); }

private:
    struct Banner {
        std::string unitId;
        Ads::MediationBannerPosition position = Ads::MediationBannerPosition::BottomCenter;
        int width = 320;
        std::map<std::string, bool> switches;
        bool isLoaded = false, isWanted = false, isPaid = false;
        Engine::Ref<HouseBanner> view;
        Ads::LaterCalls loads;
    };

    bool Fails(float share) { return share > 0 && chance.Unit() <= share; }
    std::optional<Ads::MediationError> TryToLoad();
    Ads::MediationAd DescribeAd(const Ads::MediationEvents& format, Text unitId) const;
    void Load(Ads::MediationEvents& format, Text unitId);
    void Show(Ads::MediationEvents& format, Text unitId, Text placement);
    void LoadBanner();
    void UpdateBanner();

    const bool isTablet;    // a phone stays one when its window grows wide: its banner was loaded for a phone
    Engine::Random chance;  // its own, so that the game's draws are the same with and without failures
    bool hasKey = false, hasStarted = false;
    std::vector<std::string> keywords, dataOptions;
    std::optional<bool> userConsent;

    std::set<std::pair<const Ads::MediationEvents*, std::string>> loadedAds;  // by format and unit
    Banner banner;
    Engine::Ref<HouseFullScreenAd> fullScreenAd;
    Engine::Ref<HouseConsentWindow> consentWindow;
    Ads::LaterCalls later;
};

}  // namespace Desktop
