#pragma once
#include "ads/LaterCalls.h"
#include "ads/formats/EventAdsImplementor.h"
#include "ads/mediation/IMediationSdk.h"
#include "engine/core/Subscriptions.h"

namespace Ads {

// What the mediation's three formats do alike: they pass on what the SDK tells, and after a load that failed they try
// again, ever more slowly.
class MaxModule {
public:
    virtual ~MaxModule() = default;

    int ResponseDelay() const;  // milliseconds since the last load began
    int ShowDelay() const;      // and since it ended

    // That network would get its bid in here. Without it the load goes on at once.
    void HandleAmazonLoading(const Engine::Delegate<>& resultCallback) { resultCallback(); }

protected:
    MaxModule(EventAdsImplementor& module, MediationEvents IMediationSdk::*format);

    virtual void Load() = 0;
    virtual void SetAvailable(bool isAvailable) = 0;
    virtual void LogRevenue(double) {}

    void BeginLoad();
    void ListenToDisplays();  // of full-screen ads

    IMediationSdk& sdk;
    MediationEvents& sdkEvents;
    Engine::Subscriptions subscriptions;

private:
    void OnLoaded(const MediationAd& ad);
    void OnLoadFailed(Text unitId, const MediationError& error);
    void OnRevenuePaid(const MediationAd& ad);

    EventAdsImplementor& module;  // the other half of this object
    int retryAttempt = 0;         // failed loads in a row
    double requestTime, responseTime;
    LaterCalls retries;
};

}  // namespace Ads
