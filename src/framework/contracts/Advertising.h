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
class AdAvailabilityParameter {
public:
    using Check = std::function<bool(const std::string& placement)>;

    AdAvailabilityParameter(AdModule module, std::string name, Check check, int priority = 0)
        : ParameterModule(module),
          ParameterName(std::move(name)),
          Priority(priority),
          availabilityCheckFunc(std::move(check)) {}

    bool IsAvailable(const std::string& placement) const { return availabilityCheckFunc(placement); }

    AdModule ParameterModule;
    std::string ParameterName;
    int Priority;  // lower ones are asked first

private:
    Check availabilityCheckFunc;
};

// A place where an ad may show, and the rules that it follows.
struct AdPlacementModel {
    AdModule PlacementModule = AdModule::None;
    std::string PlacementName;
    std::string ExistedPlacementName;  // takes over the rules of that placement; may be empty
    std::vector<std::string> AvailabilityParametersKeys;
    AdAvailabilityParameter::Check PlacementAvailabilityChecker;  // may be empty
};

struct RewardedVideoPlacementSettings {
    RewardedVideoShowingAdsState showAdsState = RewardedVideoShowingAdsState::Rewarded;
    float reward = 0;
};

// How a placement offers its reward from level to level: first the main list, then the loop again and again.
struct AbTestRvSettings {
    static void Describe(Engine::Describer<AbTestRvSettings>& type);

    using State = RewardedVideoShowingAdsState;
    std::vector<State> RewardedMain = {State::None, State::FreeReward, State::None, State::Rewarded};
    std::vector<State> RewardedLoop = {State::Rewarded, State::None};
    float RewardValue = 50;
};

struct RvPlacementAbTestData {
    const std::string PlacementName;
    const std::shared_ptr<AbTestRvSettings> RvSettings;  // shared with the A/B data: later changes are seen
};

// A/B values for the advertising manager. It looks which of the kinds that it knows such an object is as well.
class IAdvertisingAbTestData : public IAbTestData {
public:
    static void Describe(Engine::Describer<IAdvertisingAbTestData>& type) { type.Base<IAbTestData>(); }
};

class IAbTestRewardSettingsData : public IAdvertisingAbTestData {
public:
    static void Describe(Engine::Describer<IAbTestRewardSettingsData>& type) { type.Base<IAdvertisingAbTestData>(); }
    virtual const std::vector<RvPlacementAbTestData>& GetRewardsSettings() = 0;
};

// Which interstitials give way to one for the maker's other games. The manifest spells the names so.
class ICrossPromoAdvertisingAbTestData : public IAdvertisingAbTestData {
public:
    static void Describe(Engine::Describer<ICrossPromoAdvertisingAbTestData>& type);

    int xPromoIntersititalPresentationOffset = 0;  // after the first, every so many; 0: never again
    int xPromoInterstitialMaxPerDay = 0;
    int xPromoFirstInterstitialShowNumber = 0;  // counted from 1, in each run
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

    virtual void SetAdServices(std::vector<std::shared_ptr<IAdvertisingService>> services) = 0;
    virtual void SetAdvertisingInfo(std::shared_ptr<IAdvertisingNecessaryInfo> info) = 0;
    virtual void SetAbTestData(std::vector<std::shared_ptr<IAdvertisingAbTestData>> data) = 0;
    virtual void SetAdAvailabilityParameters(std::vector<AdAvailabilityParameter> parameters) = 0;
    virtual void SetAdvertisingPlacements(std::vector<AdPlacementModel> placements) = 0;
    virtual void SetShouldSendMarketingOptimizationEvents(bool shouldSend) = 0;
};

// Decides whether an ad shows, and shows it.
class IAdvertisingManager : public IInitializationResultNotifier {
public:
    using OnResult = Engine::Delegate<AdActionResultType>;

    virtual Engine::Event<AdModule, AdActionResultType>& OnAdRespond() = 0;
    virtual Engine::Event<AdModule, AdActionResultType>& OnAdShow() = 0;
    virtual Engine::Event<AdModule, AdActionResultType>& OnAdHide() = 0;
    virtual Engine::Event<AdModule>& OnAdClick() = 0;

    // The start-up does this with what the settings hold.
    virtual void Initialize(const std::vector<std::shared_ptr<IAdvertisingService>>& adServices,
                            std::shared_ptr<IAdvertisingNecessaryInfo> advertisingInfo,
                            const std::vector<std::shared_ptr<IAdvertisingAbTestData>>& abTestData,
                            const std::vector<AdAvailabilityParameter>& adAvailabilityParameters,
                            const std::vector<AdPlacementModel>& advertisingPlacements) = 0;
    virtual bool InitializeRequested() const = 0;

    // The ad service of exactly this class; null when it hasn't started.
    template <class T>
    T* GetService() {
        return static_cast<T*>(GetService(Engine::ClassOf<T>()));
    }
    virtual IAdvertisingService* GetService(const Engine::Class& type) = 0;

    // The result comes when the ad has closed, or at once when none shows.
    virtual void TryShowAdByModule(AdModule module, const std::string& placement, OnResult onResult) = 0;
    virtual void TryHideAdByModule(AdModule module, OnResult onResult) = 0;
    // `onRefused` hears what stands in the way apart from the placement's rules; an empty text when nothing does.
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
