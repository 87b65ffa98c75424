/*
 * Carries a request from the game to the ad controllers and keeps what later requests depend on.
 * InitializeService checks the settings, and Initialize then subscribes to the events, keeps the
 * A/B objects and starts the ads. TryShowAdByModule sends an interstitial either to
 * cross-promotion or to the base, and other formats straight to the base. The Controller_ methods
 * hear what came of it and record the closing time and the number of interstitials, which the
 * delay and the cross-promotion turn read next time.
 */
#include "ads/AdvertisingManager.h"

#include "ads/InactivityTimer.h"
#include "device/activity/XqApplicationStateRegister.h"
#include "engine/core/Log.h"
#include "engine/loop/Time.h"
#include "framework/diagnostics/CustomDebug.h"
#include "framework/events/EventDispatcher.h"
#include "framework/services/Services.h"
#include "framework/startup/InitQueueService.h"

using namespace Engine;
using namespace Tambrel;

namespace Ads {

namespace {

void MuteForAd(bool isMuted) { EventDispatcher::Dispatch(ChangeSoundStateEvent(isMuted, "AdvertisingManager")); }

// The kinds are no relatives of IAdvertisingAbTestData, so only a dynamic cast finds them in the
// object. One object can be of several kinds and is then kept under each. Of two objects of one
// kind the later replaces the earlier.
template <class Kind>
void KeepIfItIs(std::shared_ptr<Kind>& kept, const std::shared_ptr<IAdvertisingAbTestData>& data) {
    if (auto ofKind = std::dynamic_pointer_cast<Kind>(data)) kept = std::move(ofKind);
}

}  // namespace

void AdvertisingManager::Describe(Describer<AdvertisingManager>& type) {
    InitQueueService<IAdvertisingManager>(type, 4);
}
ENGINE_REGISTER(AdvertisingManager);

IAdvertisingManager* AdvertisingManager::Instance() { return Services::AdvertisingManager(); }

void AdvertisingManager::InitializeService(IServiceContainer& container, OnComplete onComplete, OnError onError) {
    const auto* settings = container.GetService<IAdvertisingManagerSettings>();
    // Returns before the request is marked, so a later call can still start the manager.
    if (!settings || settings->AbTestData().empty()) return onError(*this, InitializationStatus::Failed);

    // A list, because its iterators stay valid while other callers come and go; each callback uses
    // its own to remove its subscription.
    const auto waiting = waitingForStart.emplace(waitingForStart.end());
    *waiting = initialized.Subscribe([this, waiting, onComplete, onError](InitializationStatus status) {
        waitingForStart.erase(waiting);
        if (status == InitializationStatus::Failed) onError(*this, InitializationStatus::Warning);
        else onComplete();
    });
    // The subscription above comes first, so a second caller during the start is answered together
    // with the first, though only the first goes on to Initialize.
    if (std::exchange(isInitializeRequested, true)) {
        return Log::Warning(
            "AdvertisingManager::InitializeService: For \"AdvertisingManager\" already requested initialize!");
    }
    Initialize(settings->AdServices(), settings->AdvertisingInfo(), settings->AbTestData(),
               settings->AdAvailabilityParameters(), settings->AdvertisingPlacements());
}

void AdvertisingManager::Initialize(const std::vector<std::shared_ptr<IAdvertisingService>>& adServices,
                                    std::shared_ptr<IAdvertisingNecessaryInfo> advertisingInfo,
                                    const std::vector<std::shared_ptr<IAdvertisingAbTestData>>& abTestData,
                                    const std::vector<AdAvailabilityParameter>& adAvailabilityParameters,
                                    const std::vector<AdPlacementModel>& advertisingPlacements) {
    backgroundChanges = XqApplicationStateRegister::OnApplicationEnteredBackground().Subscribe(
        {this, &AdvertisingManager::OnApplicationEnteredBackground});
    advertisingNecessaryInfo = std::move(advertisingInfo);
    if (advertisingNecessaryInfo) {
        subscriptions.Add(advertisingNecessaryInfo->OnPersonalDataDeletingDetect(),
                          [this] { TryHideAdByModule(AdModule::Banner, {}); });
        // A new level may be the first beyond the banner's minimum, so the banner is asked for
        // again.
        subscriptions.Add(advertisingNecessaryInfo->OnPlayerLevelUpdate(), [this](int) { AskForBanner(); });
    }
    // Must come before InitializeAds: which rules and placements exist depends on which of these
    // objects were found.
    TakeAbTestData(abTestData);
    InitializeAds(adServices, adAvailabilityParameters, advertisingPlacements);
}

void AdvertisingManager::TakeAbTestData(const std::vector<std::shared_ptr<IAdvertisingAbTestData>>& abTestData) {
    AdsRewardedVideoPlacementsController::Schedules schedules;
    for (const auto& data : abTestData) {
        KeepIfItIs(interstitialForGameStateAbTestData, data);
        KeepIfItIs(interstitialForPlacementsAbTestData, data);
        KeepIfItIs(inGameAdvertisingAbTestData, data);
        KeepIfItIs(crossPromoAdvertisingAbTestData, data);
        auto* rewards = dynamic_cast<IAbTestRewardSettingsData*>(data.get());
        if (!rewards) continue;
        for (const auto& [placement, schedule] : rewards->GetRewardsSettings()) {
            // Unlike the kinds above, schedules don't replace each other: emplace leaves the first
            // in place and reports false, and that is an error.
            if (!schedules.emplace(placement, schedule).second) {
                throw ArgumentError("The placement " + placement + " has two schedules.", "abTestData");
            }
        }
    }
    adsRewardedVideoPlacementsController = AdsRewardedVideoPlacementsController(std::move(schedules));
}

const IInGameAdvertisingAbTestData& AdvertisingManager::InGameAdvertisingAbTestData() const {
    if (!inGameAdvertisingAbTestData) throw NotImplemented("Empty value for inGameAdvertisingAbTestData.");
    return *inGameAdvertisingAbTestData;
}

const IAdvertisingNecessaryInfo& AdvertisingManager::AdvertisingNecessaryInfo() const {
    if (!advertisingNecessaryInfo) {
        throw NotImplemented("Empty value for advertisingNecessaryInfo. You should call Initialize before use them.");
    }
    return *advertisingNecessaryInfo;
}

const ICrossPromoAdvertisingAbTestData& AdvertisingManager::CrossPromoAdvertisingAbTestData() const {
    if (!crossPromoAdvertisingAbTestData) throw NotImplemented("Empty value for advertisingAbTestData.");
    return *crossPromoAdvertisingAbTestData;
}

// Warns at each call, so code that only needs to know whether the object exists tests the member
// itself, as FillPreDefinedPlacements does.
const IInterstitialForGameStateAbTestData* AdvertisingManager::InterstitialForGameStateAbTestData() const {
    if (!interstitialForGameStateAbTestData) {
        CustomDebug::LogWarning("Optional Interstitial Necessity Ab Test Data For Game State is not initialized.");
    }
    return interstitialForGameStateAbTestData.get();
}

const IInterstitialForPlacementsAbTestData* AdvertisingManager::InterstitialForPlacementsAbTestData() const {
    if (!interstitialForPlacementsAbTestData) {
        CustomDebug::LogWarning("Optional Interstitial Necessity Ab Test Data For Placements is not initialized.");
    }
    return interstitialForPlacementsAbTestData.get();
}

// False as well while the placement isn't registered.
bool AdvertisingManager::IsCrossPromoAvailable() const {
    const AdPlacementSpec* placement =
        adPlacementsController.GetPlacement(AdModule::Interstitial, AdPlacementType::DefaultCrossPromoPlacement);
    return placement && placement->IsAvailable();
}

// The closing time starts at minus infinity, so the first interstitial of a run never waits. With
// a delay of 30 and an ad closed at second 100, this is false at 129 and true from 130 on.
bool AdvertisingManager::IsInterstitialDelayEnded() const {
    return Time::SinceLaunchWithBackground() - lastFullScreenCloseTime >=
           InGameAdvertisingAbTestData().delayBetweenInterstitials;
}

// Without a timer the player counts as active: 0 meets the inactivity delay only if that delay
// isn't above 0.
float AdvertisingManager::InactivityTime() const {
    return InactivityTimer::HasFoundInstance() ? InactivityTimer::Instance()->InactivityTime() : 0;
}

void AdvertisingManager::TryShowAdByModule(AdModule module, Text placement, OnResult onResult) {
    if (module == AdModule::Interstitial) {
        // Cross-promotion is asked about first, and the placement's own rules still have to agree.
        // It doesn't go through the base's TryShowAdByModule, so the banner is hidden here.
        if (IsCrossPromoAvailable()) {
            if (!IsAdModuleByPlacementAvailable(module, placement)) return onResult(AdActionResultType::NotAvailable);
            bannerController.HideBanner({});
            return crossPromoController.ShowInterstitial(placement, std::move(onResult));
        }
        // Holds for every interstitial that isn't cross-promotion, whatever rules its placement
        // names.
        if (!IsInterstitialDelayEnded()) return onResult(AdActionResultType::NotAvailable);
    }
    BaseAdvertisingManager::TryShowAdByModule(module, placement, std::move(onResult));
}

// The level goes on unchecked, so the -1 that stands for missing statistics ends in the
// controller's error for levels below 1.
RewardedVideoPlacementSettings AdvertisingManager::GetPlacementSettings(Text placement) {
    const int level = AdvertisingNecessaryInfo().CurrentPlayerLevel();
    return adsRewardedVideoPlacementsController.GetPlacementSettings(placement, level);
}

void AdvertisingManager::CreateInactivityTimer(std::function<bool()> condition) {
    InactivityTimer* timer = InactivityTimer::Instance();
    if (!timer) return;  // the game is closing
    inactivityTicks = timer->OnUpdateInactivityTimer.Subscribe({this, &AdvertisingManager::OnInactivityTick});
    timer->UpdateTimerCondition = std::move(condition);
}

void AdvertisingManager::OnInactivityTick() {
    // Needed before the request because the callback resets the timer whatever the result. Without
    // this check a refusal on an early tick would set the time back to 0, and it might never reach
    // the delay.
    if (!IsAdModuleByPlacementAvailable(AdModule::Interstitial, AdPlacementType::Inactivity)) return;
    TryShowAdByModule(AdModule::Interstitial, AdPlacementType::Inactivity, [](AdActionResultType) {
        // Looked up afresh, since the timer may be gone by the time the ad is over.
        if (InactivityTimer::HasFoundInstance()) InactivityTimer::Instance()->ResetInactivityTimer();
    });
}

void AdvertisingManager::OnApplicationEnteredBackground(bool isInBackground) {
    // The event comes for both directions, and only the return to the game asks for an ad.
    if (isInBackground) return;
    later.NextFrame([this] { TryShowAdByModule(AdModule::Interstitial, AdPlacementType::Background, {}); });
}

void AdvertisingManager::Controller_OnAdRespond(AdModule module, int delay, AdActionResultType result, Text errorText,
                                                Text adId, Text networkName) {
    BaseAdvertisingManager::Controller_OnAdRespond(module, delay, result, errorText, adId, networkName);
    // A banner may load long after it was asked for, so it is asked for again once it is there.
    // The placement's rules still decide.
    if (module == AdModule::Banner && result == AdActionResultType::Success) AskForBanner();
}

void AdvertisingManager::Controller_OnAdShow(AdModule module, AdActionResultType result, int delay, Text errorText,
                                             Text adId, Text placement) {
    BaseAdvertisingManager::Controller_OnAdShow(module, result, delay, errorText, adId, placement);
    // Only a display that succeeded mutes the game and counts towards the cross-promotion turn.
    // Rewarded videos mute but don't count.
    if (result != AdActionResultType::Success || !IsFullScreen(module)) return;
    if (module == AdModule::Interstitial) ++interstitialTimesShown;
    MuteForAd(true);
}

// The result isn't looked at: sound returns and the delay starts anew after each full-screen ad,
// so a rewarded video also puts off the next interstitial.
void AdvertisingManager::Controller_OnAdHide(AdModule module, AdActionResultType result, Text errorText, Text adId) {
    BaseAdvertisingManager::Controller_OnAdHide(module, result, errorText, adId);
    if (!IsFullScreen(module)) return;
    lastFullScreenCloseTime = Time::SinceLaunchWithBackground();
    MuteForAd(false);
}

}  // namespace Ads
