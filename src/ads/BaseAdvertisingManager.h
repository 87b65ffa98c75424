/*
 * Gives the game one place to show, hide and lock ads, and gives derived classes the steps to
 * adapt. A derived class calls InitializeAds, which runs the virtual fill methods; ShowAdByModule
 * and the controller handlers can be replaced too. The public events repeat what the controllers
 * report. Several members are declared in an order that their construction or destruction depends
 * on.
 */
#pragma once
#include "ads/AdAnalyticsTracker.h"
#include "ads/formats/BannerController.h"
#include "ads/formats/CrossPromoController.h"
#include "ads/formats/FullScreenControllers.h"
#include "ads/placements/AdAvailability.h"
#include "ads/placements/AdPlacementsController.h"
#include "framework/startup/ServicesInitializer.h"

#include <typeindex>

namespace Ads {

// The way of every request for an ad: past the locks and its placement's rules to the controller of its format.
// It also keeps the banner on the screen whenever one is wanted and allowed.
class BaseAdvertisingManager : public Tambrel::ServicesInitializer, public Tambrel::IAdvertisingManager {
public:
    BaseAdvertisingManager();

    Engine::Event<AdModule, AdActionResultType>& OnAdRespond() override { return adResponded; }
    Engine::Event<AdModule, AdActionResultType>& OnAdShow() override { return adShown; }
    Engine::Event<AdModule, AdActionResultType>& OnAdHide() override { return adHidden; }
    Engine::Event<AdModule>& OnAdClick() override { return adClicked; }

    void TryShowAdByModule(AdModule module, Text placement, OnResult onResult) override;
    void TryHideAdByModule(AdModule module, OnResult onResult) override;
    // With onRefused the call also gives the obstacle it found, even if the answer is yes.
    bool IsAdModuleByPlacementAvailable(AdModule module, Text placement, OnRefused onRefused = {}) override;
    // Each lock needs an UnlockAd with the same reason; only banner, interstitial and rewarded
    // video can be locked.
    void LockAd(AdModule module, Text reason) override;
    void UnlockAd(AdModule module, Text reason) override;

    bool IsFullScreenAdShowing() const override;
    bool IsBannerShowing() const { return bannerController.IsShowing(); }
    // Holds the last load error by format, empty after a success.
    const AdRequestErrors& LastAdRequestErrors() const { return lastAdRequestErrors; }

    using IAdvertisingManager::GetService;
    // Null, with an error in the log, when no service of exactly this class is available.
    IAdvertisingService* GetService(const Engine::Class& type) override;

protected:
    // Sets up controllers, rules and placements, and starts the services that this platform supports.
    void InitializeAds(const std::vector<std::shared_ptr<IAdvertisingService>>& adServices,
                       const std::vector<AdAvailabilityParameter>& customParameters,
                       const std::vector<AdPlacementModel>& customPlacements);
    // An override that leaves out the base version also loses the Default rules that the
    // predefined placements name.
    virtual void FillPreDefinedAvailabilityParameters();
    virtual void FillPreDefinedPlacements();
    void AddPlacement(const AdPlacementModel& model);

    // Comes after the availability check for full-screen ads, so an override needn't repeat it.
    virtual void ShowAdByModule(AdModule module, Text placement, OnResult onResult);

    // Whether an ad is loaded, and neither a lock nor another ad is in its way.
    bool IsInterstitialAvailable() const;
    bool IsRewardedVideoAvailable() const;
    bool IsBannerAvailable(Text placement) const;
    virtual bool IsCrossPromoInterstitialAvailable(Text placement);

    // An override that doesn't call this version stops the banner refresh, the stored load error
    // and the public event.
    virtual void Controller_OnAdRespond(AdModule module, int delay, AdActionResultType result, Text errorText,
                                        Text adId, Text networkName);
    virtual void Controller_OnAdShow(AdModule module, AdActionResultType result, int delay, Text errorText, Text adId,
                                     Text placement);
    // The banner's return after a full-screen ad depends on this version being called.
    virtual void Controller_OnAdHide(AdModule module, AdActionResultType result, Text errorText, Text adId);
    static bool IsFullScreen(AdModule module);

    AdAvailabilityParametersLib availabilityParametersLib;
    AdPlacementsController adPlacementsController;
    BannerController bannerController;
    CrossPromoController crossPromoController;

private:
    void AvailableServices_OnCollectionChanged(Tambrel::IInitializable& service, bool isAvailable) override;
    void Controller_OnAdClick(AdModule module, Text adId, Text placement);

    // Shows the banner if it is wanted and allowed, and hides it otherwise; onResult is passed on
    // only when showing.
    void UpdateBannerVisibility(std::string placement, OnResult onResult);
    // Repeats the check for the placement last asked for, without anyone waiting for the result.
    void UpdateBannerVisibility() { UpdateBannerVisibility(bannerController.AdvertisingPlacement(), {}); }
    std::vector<std::string>& LockReasonsOf(AdModule module);
    bool IsFree(AdModule module) const;
    std::string DescribeObstacle(AdModule module) const;
    void CheckAdShowByError(AdModule module, Text placement, Text errorText);
    void SendAdAvailabilityCheckByModule(AdModule module, bool isAvailable, Text placement, Text errorText);

    Engine::Event<AdModule, AdActionResultType> adResponded, adShown, adHidden;
    Engine::Event<AdModule> adClicked;

    AdAnalyticsTracker analyticsTracker;
    // Stands before the two controllers below, because members are built in the order of
    // declaration and both take it in their constructors.
    AdRequestErrors lastAdRequestErrors = {{AdModule::Interstitial, ""}, {AdModule::RewardedVideo, ""}};
    InterstitialController interstitialController{lastAdRequestErrors};
    RewardedVideoController rewardedVideoController{lastAdRequestErrors};

    // Owns the services that the controllers and the map below hold by bare pointer.
    std::vector<std::shared_ptr<IAdvertisingService>> supportedServices;
    std::map<std::type_index, IAdvertisingService*> availableAdvertisingServices;
    // All three entries exist from the start; IsFree and LockReasonsOf throw for a format without
    // one.
    std::map<AdModule, std::vector<std::string>> lockAdReasons = {
        {AdModule::Banner, {}}, {AdModule::Interstitial, {}}, {AdModule::RewardedVideo, {}}};
    // Whether a banner is wanted, not whether one is visible: a lock or a full-screen ad hides it
    // and leaves this true.
    bool isNeedShowBanner = false;
    // Declared last and so destroyed first, which cancels waiting changes before the map they
    // would write to is gone.
    LaterCalls serviceChanges;
};

}  // namespace Ads
