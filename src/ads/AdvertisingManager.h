#pragma once
#include "ads/AdsRewardedVideoPlacementsController.h"
#include "ads/AdvertisingAbTestData.h"
#include "ads/BaseAdvertisingManager.h"
#include "framework/startup/IInitializableService.h"

#include <limits>
#include <list>

namespace Ads {

// The one through whom the program asks for ads:
//
//     Services::AdvertisingManager()->TryShowAdByModule(AdModule::RewardedVideo, "roulette", {this, &Wheel::OnVideo});
//
// To its base it adds what the A/B values say: from which level on ads show, how long the player is left alone after
// one, and when cross-promotion takes an interstitial's turn. All sound is off under a full-screen ad. It asks for an
// interstitial by itself when the game comes back from the background, and when the player rests.
class AdvertisingManager final : public BaseAdvertisingManager, public Tambrel::IInitializableService {
public:
    static void Describe(Engine::Describer<AdvertisingManager>& type);
    static IAdvertisingManager* Instance();  // null until it has started

    // An ad service that fails is a Warning: the game goes on without it.
    void InitializeService(Tambrel::IServiceContainer& container, OnComplete onComplete, OnError onError) override;
    void Initialize(const std::vector<std::shared_ptr<IAdvertisingService>>& adServices,
                    std::shared_ptr<Tambrel::IAdvertisingNecessaryInfo> advertisingInfo,
                    const std::vector<std::shared_ptr<Tambrel::IAdvertisingAbTestData>>& abTestData,
                    const std::vector<AdAvailabilityParameter>& adAvailabilityParameters,
                    const std::vector<AdPlacementModel>& advertisingPlacements) override;
    bool InitializeRequested() const override { return isInitializeRequested; }
    Engine::Event<InitializationStatus>& OnInitialized() override { return initialized; }

    void TryShowAdByModule(AdModule module, Text placement, OnResult onResult) override;
    Tambrel::RewardedVideoPlacementSettings GetPlacementSettings(Text placement) override;
    void CreateInactivityTimer(std::function<bool()> condition) override;

    bool IsCrossPromoAvailable() const;  // whether the next interstitial is one for the maker's other games
    bool IsInterstitialDelayEnded() const;
    float InactivityTime() const;

private:
    void TakeAbTestData(const std::vector<std::shared_ptr<Tambrel::IAdvertisingAbTestData>>& abTestData);
    // An error when the settings had none.
    const IInGameAdvertisingAbTestData& InGameAdvertisingAbTestData() const;
    const Tambrel::IAdvertisingNecessaryInfo& AdvertisingNecessaryInfo() const;
    const Tambrel::ICrossPromoAdvertisingAbTestData& CrossPromoAdvertisingAbTestData() const;
    // Null when they had none.
    const IInterstitialForGameStateAbTestData* InterstitialForGameStateAbTestData() const;
    const IInterstitialForPlacementsAbTestData* InterstitialForPlacementsAbTestData() const;

    // In AdvertisingManagerRules.cpp
    void FillPreDefinedAvailabilityParameters() override;
    void FillPreDefinedPlacements() override;
    bool IsCrossPromoTurn() const;

    void Controller_OnAdRespond(AdModule module, int delay, AdActionResultType result, Text errorText, Text adId,
                                Text networkName) override;
    void Controller_OnAdShow(AdModule module, AdActionResultType result, int delay, Text errorText, Text adId,
                             Text placement) override;
    void Controller_OnAdHide(AdModule module, AdActionResultType result, Text errorText, Text adId) override;
    void OnApplicationEnteredBackground(bool isInBackground);
    void OnInactivityTick();
    void AskForBanner() { TryShowAdByModule(AdModule::Banner, AdPlacementType::DefaultPlacement, {}); }

    std::shared_ptr<Tambrel::IAdvertisingNecessaryInfo> advertisingNecessaryInfo;
    std::shared_ptr<IInGameAdvertisingAbTestData> inGameAdvertisingAbTestData;
    std::shared_ptr<IInterstitialForGameStateAbTestData> interstitialForGameStateAbTestData;
    std::shared_ptr<IInterstitialForPlacementsAbTestData> interstitialForPlacementsAbTestData;
    std::shared_ptr<Tambrel::ICrossPromoAdvertisingAbTestData> crossPromoAdvertisingAbTestData;
    AdsRewardedVideoPlacementsController adsRewardedVideoPlacementsController{{}};

    // On the launch's clock, and no date: the player can set the phone's.
    double lastFullScreenCloseTime = -std::numeric_limits<double>::infinity();
    int interstitialTimesShown = 0;  // in this run, cross-promotion included
    bool isInitializeRequested = false;

    std::list<Engine::Subscription> waitingForStart;
    Engine::Subscriptions subscriptions;
    Engine::Subscription backgroundChanges, inactivityTicks;
    LaterCalls later;
};

}  // namespace Ads
