#pragma once
#include "framework/contracts/Advertising.h"

namespace Tambrel {

// One ad format of one service. It tells all that it does through these events, on the main thread. Delays are
// milliseconds; an ad id names the ad unit.
class IEventAds {
public:
    using Text = const std::string&;
    template <class... Details>
    using AdEvent = Engine::Event<IAdvertisingService&, AdModule, Details...>;

    virtual ~IEventAds() = default;

    // The events carry the service and the format, then what their raisers below are given.
    virtual AdEvent<Text, Text, float>& OnImpressionDataReceive() = 0;
    virtual AdEvent<Text>& OnAdRequested() = 0;
    virtual AdEvent<int, AdActionResultType, Text, Text, Text>& OnAdRespond() = 0;
    virtual AdEvent<AdActionResultType, int, Text, Text>& OnAdShow() = 0;
    virtual AdEvent<AdActionResultType, Text, Text>& OnAdHide() = 0;
    virtual AdEvent<Text>& OnAdClick() = 0;
    virtual AdEvent<int, Text>& OnAdExpire() = 0;

    // The network pays for an ad that was seen.
    virtual void Invoke_OnImpressionDataReceive(Text impressionJson, Text adId, float revenue) = 0;
    // A load begins, and ends with Success or Error.
    virtual void Invoke_OnAdRequested(Text adId) = 0;
    virtual void Invoke_OnAdRespond(int delay, AdActionResultType result, Text errorText, Text adId,
                                    Text networkName) = 0;
    // The ad is on the screen, or with Error never will be.
    virtual void Invoke_OnAdShow(AdActionResultType result, int delay, Text errorText, Text adId) = 0;
    // It has closed; a video with Success when it has earned its reward, else with Skip.
    virtual void Invoke_OnAdHide(AdActionResultType result, Text errorText, Text adId) = 0;
    virtual void Invoke_OnAdClick(Text adId) = 0;
    // A loaded ad has waited too long.
    virtual void Invoke_OnAdExpire(int delay, Text adId) = 0;
};

}  // namespace Tambrel
