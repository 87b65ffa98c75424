#pragma once
#include "engine/describe/Class.h"
#include "framework/contracts/AbTests.h"
#include "framework/startup/IInitializable.h"

namespace Tambrel {

class IEventAds;  // one ad format of one service

ENGINE_ENUM(AdModule, int, None = 0, RewardedVideo = 1, Interstitial = 2, Banner = 4)
ENGINE_ENUM(AdActionResultType, int, Error = 0, Success = 1, Skip = 2, NoInternet = 3, NotAvailable = 4)

// How a reward is offered at the player's level: not at all, for a video, or for nothing.
ENGINE_ENUM(RewardedVideoShowingAdsState, int, None = 0, Rewarded = 1, FreeReward = 2)

// The places where the framework itself may show an ad.
namespace AdPlacementType {
inline constexpr const char* GalleryOpen = "GalleryOpen";
inline constexpr const char* GalleryClose = "GalleryClose";
inline constexpr const char* SettingsOpen = "SettingsOpen";
inline constexpr const char* SettingsClose = "SettingsClose";
inline constexpr const char* Background = "Background";
inline constexpr const char* Inactivity = "Inactivity";
inline constexpr const char* BeforeResult = "BeforeResult";
inline constexpr const char* AfterResult = "AfterResult";
inline constexpr const char* InGameRestart = "InGameRestart";
inline constexpr const char* NineChests = "9ChestInterstitial";
inline constexpr const char* NextLevelSegment = "NextLevelSegment";
inline constexpr const char* DefaultPlacement = "Default";
inline constexpr const char* DefaultPlacementWithoutTimeAndMinLevelLimit = "Default_WithoutTimeAndMinLevelLimit";
inline constexpr const char* DefaultCrossPromoPlacement = "DefaultCrossPromo";
}  // namespace AdPlacementType

// A rule that decides, for one ad format, whether an ad may show at a placement now.
struct AdAvailabilityParameter {
    AdModule parameterModule = AdModule::None;
    std::string parameterName;
    std::function<bool(const std::string& placement)> isAvailable;
    int priority = 0;
};

// A place where an ad may show, and the rules that it follows.
struct AdPlacementModel {
    AdModule placementModule = AdModule::None;
    std::string placementName;
    std::string existedPlacementName;  // takes over the rules of that placement; may be empty
    std::vector<std::string> availabilityParametersKeys;
    std::function<bool(const std::string& placement)> placementAvailabilityChecker;
};

struct RewardedVideoPlacementSettings {
    RewardedVideoShowingAdsState showAdsState = RewardedVideoShowingAdsState::Rewarded;
    float reward = 0;
};

// How a placement offers its reward from level to level: first the main list, then the loop again and again.
struct AbTestRvSettings {
    using State = RewardedVideoShowingAdsState;
    std::vector<State> rewardedMain = {State::None, State::FreeReward, State::None, State::Rewarded};
    std::vector<State> rewardedLoop = {State::Rewarded, State::None};
    float rewardValue = 50;
};

struct RvPlacementAbTestData {
    std::string placementName;
    AbTestRvSettings rvSettings;
};

// A/B values for the advertising manager. It looks which of the kinds that it knows such an object is as well.
class IAdvertisingAbTestData {
public:
    virtual ~IAdvertisingAbTestData() = default;
};

class IAbTestRewardSettingsData {
public:
    virtual ~IAbTestRewardSettingsData() = default;
    virtual std::vector<RvPlacementAbTestData> GetRewardsSettings() const = 0;
};

// What the advertising manager must know about the player.
class IAdvertisingNecessaryInfo {
public:
    virtual ~IAdvertisingNecessaryInfo() = default;
    virtual bool IsPersonalDataDeleted() const = 0;
    virtual Engine::Event<>& OnPersonalDataDeletingDetect() = 0;
    virtual int CurrentPlayerLevel() const = 0;
    virtual Engine::Event<int>& OnPlayerLevelUpdate() = 0;
};

// An ad network, or whatever else has ads to show.
class IAdvertisingService : public IInitializable {
public:
    virtual bool IsSupportedByCurrentPlatform() const = 0;
    virtual std::string ServiceName() const = 0;
    virtual std::vector<IEventAds*> SupportedAdsModules() const = 0;
};

// What the advertising manager starts with. The game adds one to `Services` before the start-up.
class IAdvertisingManagerSettings {
public:
    virtual ~IAdvertisingManagerSettings() = default;
    virtual const std::vector<std::shared_ptr<IAdvertisingService>>& AdServices() const = 0;  // the preferred first
    virtual std::shared_ptr<IAdvertisingNecessaryInfo> AdvertisingInfo() const = 0;
    virtual const std::vector<std::shared_ptr<IAdvertisingAbTestData>>& AbTestData() const = 0;
    virtual const std::vector<AdAvailabilityParameter>& AdAvailabilityParameters() const = 0;
    virtual const std::vector<AdPlacementModel>& AdvertisingPlacements() const = 0;
    virtual bool ShouldSendMarketingOptimizationEvents() const = 0;
};

// Decides whether an ad shows, and shows it.
class IAdvertisingManager : public IInitializationResultNotifier {
public:
    using OnResult = Engine::Delegate<AdActionResultType>;

    virtual Engine::Event<AdModule, AdActionResultType>& OnAdRespond() = 0;
    virtual Engine::Event<AdModule, AdActionResultType>& OnAdShow() = 0;
    virtual Engine::Event<AdModule, AdActionResultType>& OnAdHide() = 0;
    virtual Engine::Event<AdModule>& OnAdClick() = 0;

    // The result comes when the ad has closed, or at once when none shows.
    virtual void TryShowAdByModule(AdModule module, const std::string& placement, OnResult onResult) = 0;
    virtual void TryHideAdByModule(AdModule module, OnResult onResult) = 0;
    // When the answer is no, `onRefused` hears which rule said so.
    using OnRefused = Engine::Delegate<AdModule, const std::string&, const std::string&>;
    virtual bool IsAdModuleByPlacementAvailable(AdModule module, const std::string& placement,
                                                OnRefused onRefused = {}) = 0;
    virtual RewardedVideoPlacementSettings GetPlacementSettings(const std::string& placement) = 0;
    virtual bool IsFullScreenAdShowing() const = 0;

    // Ads of these formats don't show as long as one reason is left.
    virtual void LockAd(AdModule module, const std::string& reason) = 0;
    virtual void UnlockAd(AdModule module, const std::string& reason) = 0;

    // Shows an interstitial to a player who does nothing for a while, whenever the condition allows.
    virtual void CreateInactivityTimer(std::function<bool()> condition) = 0;
};

}  // namespace Tambrel
