/*
 * Decides whether an ad of a format may show at a placement and passes the request on to that
 * format's controller. InitializeAds has to run first: it hands the supported services to the
 * controllers, fills the availability parameters, then the placements, and starts the services
 * last. A request goes through IsAdModuleByPlacementAvailable and ends in ShowAdByModule or in a
 * refusal. The controllers answer through the Controller_ handlers, which refresh the banner and
 * the stored load errors and raise the manager's own events. The locks, the wish for a banner and
 * the load errors are the state they share.
 */
#include "ads/BaseAdvertisingManager.h"

#include "ads/placements/AdAvailability.h"
#include "ads/placements/AdPlacementBuilder.h"
#include "device/network/ReachabilityHandler.h"
#include "framework/diagnostics/CustomDebug.h"

#include <climits>

using namespace Engine;
using Tambrel::CustomDebug;

namespace Ads {

namespace {

bool IsOffline() {
    return Tambrel::ReachabilityHandler::Instance().NetworkStatus() == Tambrel::NetworkStatus::NotReachable;
}

void LogUnknownFormat(AdModule module) { CustomDebug::LogErrorFormat("{0} is not implemented!", NameOf(module)); }

}  // namespace

// The handlers are bound as member pointers, so for the virtual ones a derived class's override is
// what gets called.
BaseAdvertisingManager::BaseAdvertisingManager() {
    // Generic, because the four controllers are of different types that share only the names of
    // these events.
    const auto listenTo = [this](auto& controller) {
        controller.OnAdRespond.Add({this, &BaseAdvertisingManager::Controller_OnAdRespond});
        controller.OnAdShow.Add({this, &BaseAdvertisingManager::Controller_OnAdShow});
        controller.OnAdHide.Add({this, &BaseAdvertisingManager::Controller_OnAdHide});
        controller.OnAdClick.Add({this, &BaseAdvertisingManager::Controller_OnAdClick});
    };
    listenTo(interstitialController);
    listenTo(rewardedVideoController);
    listenTo(bannerController);
    listenTo(crossPromoController);
}

// Entries of adServices must not be null, since each is asked at once whether it supports the
// platform.
void BaseAdvertisingManager::InitializeAds(const std::vector<std::shared_ptr<IAdvertisingService>>& adServices,
                                           const std::vector<AdAvailabilityParameter>& customParameters,
                                           const std::vector<AdPlacementModel>& customPlacements) {
    std::vector<IAdvertisingService*> services;
    for (const auto& service : adServices) {
        if (!service->IsSupportedByCurrentPlatform()) continue;
        // The shared pointer is kept here because the controllers and the base class get bare
        // pointers, which would dangle if the caller dropped its list.
        supportedServices.push_back(service);
        services.push_back(service.get());
    }
    interstitialController.Initialize(services, analyticsTracker);
    bannerController.Initialize(services, analyticsTracker);
    rewardedVideoController.Initialize(services, analyticsTracker);
    crossPromoController.Initialize(services, analyticsTracker);

    // Parameters go in before placements, because AddPlacement builds each placement with this
    // library at hand.
    FillPreDefinedAvailabilityParameters();
    availabilityParametersLib.Add(customParameters);
    FillPreDefinedPlacements();
    for (const AdPlacementModel& model : customPlacements) AddPlacement(model);

    // Last, so that a service that answers at once finds the controllers, rules and placements
    // ready.
    ServicesInitializer::Initialize(std::vector<Tambrel::IInitializable*>(services.begin(), services.end()));
}

// Each rule calls back into this manager, so its answer follows the locks and the showing ads of
// the moment it is asked. The fourth rule belongs to the interstitial format but asks the cross
// promo controller, under a type of its own that a placement has to name.
void BaseAdvertisingManager::FillPreDefinedAvailabilityParameters() {
    namespace Rule = AdAvailabilityParameterType;
    // The largest int, so no custom parameter can carry a higher value than these predefined ones.
    constexpr int askedLast = INT_MAX;
    availabilityParametersLib.Add({
        {AdModule::Interstitial, Rule::Default, [this](Text) { return IsInterstitialAvailable(); }, askedLast},
        {AdModule::Banner, Rule::Default, [this](Text placement) { return IsBannerAvailable(placement); }, askedLast},
        {AdModule::RewardedVideo, Rule::Default, [this](Text) { return IsRewardedVideoAvailable(); }, askedLast},
        {AdModule::Interstitial, Rule::DefaultCrossPromoAvailability,
         [this](Text placement) { return IsCrossPromoInterstitialAvailable(placement); }, askedLast},
    });
}

// Gives each of the three formats a default placement that depends on the Default rule alone. For
// a banner that means no lock, no full-screen ad and a banner ready for the placement.
void BaseAdvertisingManager::FillPreDefinedPlacements() {
    for (const AdModule module : {AdModule::Interstitial, AdModule::RewardedVideo, AdModule::Banner}) {
        AddPlacement({module, AdPlacementType::DefaultPlacement, {}, {AdAvailabilityParameterType::Default}});
    }
}

void BaseAdvertisingManager::AddPlacement(const AdPlacementModel& model) {
    const AdPlacementBuilder builder(availabilityParametersLib, adPlacementsController);
    adPlacementsController.AddPlacement(builder.CreatePlacementSpec(model));
}

// The base class hears of every change, while the map below takes advertising services only.
void BaseAdvertisingManager::AvailableServices_OnCollectionChanged(Tambrel::IInitializable& service, bool isAvailable) {
    ServicesInitializer::AvailableServices_OnCollectionChanged(service, isAvailable);
    auto* adService = dynamic_cast<IAdvertisingService*>(&service);
    if (!adService) return;
    // A change may come from another thread. It is then put off to the main one, so the map is not
    // altered while GetService reads it there.
    serviceChanges.OnMainThread([this, adService, isAvailable] {
        // The key is the concrete class of the object, so a second service of the same class takes
        // the place of the first.
        if (isAvailable) availableAdvertisingServices[typeid(*adService)] = adService;
        else availableAdvertisingServices.erase(typeid(*adService));
    });
}

// Finds a service by its exact class; asking for a base class or an interface finds nothing. The
// caller has to expect null for a service that isn't available at the moment.
IAdvertisingService* BaseAdvertisingManager::GetService(const Class& type) {
    const auto found = availableAdvertisingServices.find(type.Type());
    if (found != availableAdvertisingServices.end()) return found->second;
    CustomDebug::LogErrorFormat("Service with type {0} is empty", type.FullName());
    return nullptr;
}

// Showing and hiding

void BaseAdvertisingManager::TryShowAdByModule(AdModule module, Text placement, OnResult onResult) {
    // A banner that isn't allowed now stays wanted, and comes as soon as it is.
    if (module == AdModule::Banner) ShowAdByModule(module, placement, onResult);

    // Handing over CheckAdShowByError makes this check report a lost occasion as well; a plain
    // availability question without it sends nothing.
    if (IsAdModuleByPlacementAvailable(module, placement, {this, &BaseAdvertisingManager::CheckAdShowByError})) {
        // Only this last use may move onResult, as the banner call above still had to leave it
        // intact.
        ShowAdByModule(module, placement, std::move(onResult));
    } else {
        // A refused banner gets its answer here too, because UpdateBannerVisibility drops the
        // callback when it hides the banner.
        onResult(IsOffline() ? AdActionResultType::NoInternet : AdActionResultType::NotAvailable);
    }
}

// Asks no permission for the full-screen formats, so callers check first. The banner is checked
// again in UpdateBannerVisibility.
void BaseAdvertisingManager::ShowAdByModule(AdModule module, Text placement, OnResult onResult) {
    switch (module) {
        case AdModule::RewardedVideo:
            // Hides the banner but leaves isNeedShowBanner as it is, so Controller_OnAdHide can
            // bring the banner back afterwards.
            bannerController.HideBanner({});
            return rewardedVideoController.ShowVideo(placement, std::move(onResult));
        case AdModule::Interstitial:
            bannerController.HideBanner({});
            return interstitialController.ShowInterstitial(placement, std::move(onResult));
        case AdModule::Banner:
            isNeedShowBanner = true;
            // Remembered for the later refreshes without arguments, which take their placement
            // from the controller.
            bannerController.SetAdvertisingPlacement(placement);
            return UpdateBannerVisibility(placement, std::move(onResult));
        default: LogUnknownFormat(module);
    }
}

void BaseAdvertisingManager::TryHideAdByModule(AdModule module, OnResult onResult) {
    switch (module) {
        case AdModule::RewardedVideo: return rewardedVideoController.HideRewardedVideo(onResult);
        case AdModule::Interstitial: return interstitialController.HideInterstitial(onResult);
        // The wish is cleared before hiding; otherwise the next unlock or loaded banner would put
        // it back on the screen.
        case AdModule::Banner: isNeedShowBanner = false; return bannerController.HideBanner(onResult);
        default: LogUnknownFormat(module);
    }
}

// Brings the banner in line with the wish and the rules, and may be called at any time for that.
// The placement is taken by value, so it stays the same whatever the controller does with its own
// text meanwhile.
void BaseAdvertisingManager::UpdateBannerVisibility(std::string placement, OnResult onResult) {
    if (isNeedShowBanner && IsAdModuleByPlacementAvailable(AdModule::Banner, placement)) {
        bannerController.ShowBanner(placement, std::move(onResult));
    } else {
        bannerController.HideBanner({});
    }
}

// Locks

std::vector<std::string>& BaseAdvertisingManager::LockReasonsOf(AdModule module) {
    const auto found = lockAdReasons.find(module);
    // Throws instead of adding an entry, so a lock can't be set on a format that nothing here
    // checks for locks.
    if (found == lockAdReasons.end()) throw KeyMissing("The ad format " + NameOf(module) + " has no locks.");
    return found->second;
}

// Reasons pile up, duplicates included: after two locks with "shop", one unlock with "shop" leaves
// the format locked and a second frees it.
void BaseAdvertisingManager::LockAd(AdModule module, Text reason) {
    LockReasonsOf(module).push_back(reason);
    if (module == AdModule::Banner) UpdateBannerVisibility();
}

void BaseAdvertisingManager::UnlockAd(AdModule module, Text reason) {
    std::vector<std::string>& reasons = LockReasonsOf(module);
    // Removes one entry at most, and an unknown reason changes nothing, so one owner can't lift
    // another's lock by mistake.
    if (const auto found = std::ranges::find(reasons, reason); found != reasons.end()) reasons.erase(found);
    if (module == AdModule::Banner) UpdateBannerVisibility();
}

// Whether an ad may show

bool BaseAdvertisingManager::IsFullScreen(AdModule module) {
    return module == AdModule::Interstitial || module == AdModule::RewardedVideo;
}

// Cross promo counts as well, although IsFullScreen doesn't name it as a format, so it too holds
// back the other ads.
bool BaseAdvertisingManager::IsFullScreenAdShowing() const {
    return interstitialController.IsShowing() || rewardedVideoController.IsShowing() ||
           crossPromoController.IsShowing();
}

bool BaseAdvertisingManager::IsFree(AdModule module) const {
    // Expects one of the three formats in lockAdReasons; at() throws for others.
    return !IsFullScreenAdShowing() && lockAdReasons.at(module).empty();
}

bool BaseAdvertisingManager::IsInterstitialAvailable() const {
    // The controller's signature asks for this pointer; only the yes or no is used here.
    const InterstitialController::ServiceInfo* info;
    return IsFree(AdModule::Interstitial) && interstitialController.IsInterstitialAvailable(info);
}

bool BaseAdvertisingManager::IsRewardedVideoAvailable() const {
    const RewardedVideoController::ServiceInfo* info;
    return IsFree(AdModule::RewardedVideo) && rewardedVideoController.IsRewardedVideoAvailable(info);
}

bool BaseAdvertisingManager::IsBannerAvailable(Text placement) const {
    const BannerController::ServiceInfo* info;
    return IsFree(AdModule::Banner) && bannerController.IsBannerAvailable(placement, info);
}

bool BaseAdvertisingManager::IsCrossPromoInterstitialAvailable(Text placement) {
    const CrossPromoController::ServiceInfo* info;
    // Goes by the interstitial locks, so locking interstitials stops cross promo along with them.
    return IsFree(AdModule::Interstitial) && crossPromoController.IsInterstitialAvailable(placement, info);
}

// The full answer for a placement: no full-screen ad is showing and the placement's own rules
// agree. Locks come in through those rules, by way of the Default parameters.
bool BaseAdvertisingManager::IsAdModuleByPlacementAvailable(AdModule module, Text placement, OnRefused onRefused) {
    if (!IsFullScreen(module) && module != AdModule::Banner) {
        LogUnknownFormat(module);
        return false;
    }
    const bool isAvailable =
        !IsFullScreenAdShowing() && adPlacementsController.IsAdModuleByPlacementAvailable(module, placement);
    // Called whatever the answer was, with an empty text when DescribeObstacle finds nothing, so a
    // receiver has to look at the text and not take the call itself as a refusal.
    if (onRefused) onRefused(module, placement, DescribeObstacle(module));
    return isAvailable;
}

// Names one obstacle, the first that applies. Offline comes before all others, so a missing ad
// without a network is put down to the network.
std::string BaseAdvertisingManager::DescribeObstacle(AdModule module) const {
    if (IsOffline()) return AdAvailabilityErrorType::NoInternet;
    if (IsFullScreenAdShowing()) return AdAvailabilityErrorType::AdIsShowing;
    // A lock counts as a missing ad: with one lock on interstitials, online and nothing showing,
    // the result is NoAdAvailable. For a banner only the two checks above apply.
    const bool lacksAd = (module == AdModule::RewardedVideo && !IsRewardedVideoAvailable()) ||
                         (module == AdModule::Interstitial && !IsInterstitialAvailable());
    return lacksAd ? AdAvailabilityErrorType::NoAdAvailable : "";
}

// Reports a lost occasion: the placement's rules wanted an ad, and something else was in the way.
void BaseAdvertisingManager::CheckAdShowByError(AdModule module, Text placement, Text errorText) {
    namespace Why = AdAvailabilityErrorType;
    if (module == AdModule::Banner) return;
    // Asks only the configured rules; if they wanted no ad at this moment, none was lost.
    if (!adPlacementsController.IsAdModuleByPlacementConfigAvailable(module, placement)) return;
    if (errorText != Why::AdIsShowing && errorText != Why::NoAdAvailable && errorText != Why::NoInternet &&
        errorText != Why::NoAdServiceAvailable) {
        return;
    }
    std::string description = Why::BlockedBy + errorText;
    // The last load error adds the cause. With NoAdAvailable and a load error "timeout", the
    // description is BlockedBy, the text of NoAdAvailable and then "_timeout".
    if (Text loadError = lastAdRequestErrors[module]; !loadError.empty()) description += "_" + loadError;
    SendAdAvailabilityCheckByModule(module, false, placement, description);
    analyticsTracker.UpdateAdCounterByModule(module);
}

// Sends nothing for a banner or other formats.
void BaseAdvertisingManager::SendAdAvailabilityCheckByModule(AdModule module, bool isAvailable, Text placement,
                                                             Text errorText) {
    if (module == AdModule::RewardedVideo) {
        const RewardedVideoController::ServiceInfo* info;
        // Called for the info it hands out, which goes into the event below; its answer is
        // ignored, because the caller has already decided isAvailable.
        rewardedVideoController.IsRewardedVideoAvailable(info);
        rewardedVideoController.SendAdAvailabilityCheck(placement, isAvailable, info, errorText);
    } else if (module == AdModule::Interstitial) {
        const InterstitialController::ServiceInfo* info;
        interstitialController.IsInterstitialAvailable(info);
        interstitialController.SendAdAvailabilityCheck(placement, isAvailable, info, errorText);
    }
}

// What the controllers tell

void BaseAdvertisingManager::Controller_OnAdRespond(AdModule module, int, AdActionResultType result, Text errorText,
                                                    Text, Text) {
    const bool isLoaded = result == AdActionResultType::Success;
    // A banner that has just loaded may be one the game has been waiting for, so the wish is
    // looked at again.
    if (module == AdModule::Banner && isLoaded) UpdateBannerVisibility();
    // Success clears the old error, so a later report doesn't blame a failure that is over. It is
    // stored before the event, so listeners read the fresh value in LastAdRequestErrors.
    lastAdRequestErrors[module] = isLoaded ? "" : errorText;
    adResponded.Raise(module, result);
}

void BaseAdvertisingManager::Controller_OnAdShow(AdModule module, AdActionResultType result, int, Text, Text, Text) {
    adShown.Raise(module, result);
}

void BaseAdvertisingManager::Controller_OnAdHide(AdModule module, AdActionResultType result, Text, Text) {
    // The banner made way for the full-screen ad. It returns only if the controllers no longer
    // report one as showing, since the refresh asks them.
    if (IsFullScreen(module)) UpdateBannerVisibility();
    adHidden.Raise(module, result);
}

void BaseAdvertisingManager::Controller_OnAdClick(AdModule module, Text, Text) { adClicked.Raise(module); }

}  // namespace Ads
