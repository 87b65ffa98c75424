/*
 * Holds the events of one ad module and ties them to its service. Listeners subscribe through the
 * accessors, while the module reports through the Invoke_ methods, which add the service and the
 * format to what they are given.
 */
#pragma once
#include "ads/AdTypes.h"
#include "ads/formats/IEventAds.h"

namespace Ads {

// The base of every module of an ad service.
class EventAdsImplementor : public Tambrel::IEventAds {
public:
    explicit EventAdsImplementor(IAdvertisingService& service) : advertisingService(service) {}

    // Asked anew at each raise, so no event may be raised from this base's constructor, where no
    // derived class can answer yet. The type is qualified because this method hides its name
    // within the class.
    virtual Tambrel::AdModule AdModule() const = 0;

    // The accessors return the members themselves, so these references last only as long as the
    // module.
    AdEvent<Text, Text, float>& OnImpressionDataReceive() override { return impressionReceived; }
    AdEvent<Text>& OnAdRequested() override { return requested; }
    AdEvent<int, AdActionResultType, Text, Text, Text>& OnAdRespond() override { return responded; }
    AdEvent<AdActionResultType, int, Text, Text>& OnAdShow() override { return shown; }
    AdEvent<AdActionResultType, Text, Text>& OnAdHide() override { return hidden; }
    AdEvent<Text>& OnAdClick() override { return clicked; }
    AdEvent<int, Text>& OnAdExpire() override { return expired; }

    void Invoke_OnImpressionDataReceive(Text impressionJson, Text adId, float revenue) override;
    void Invoke_OnAdRequested(Text adId) override;
    void Invoke_OnAdRespond(int delay, AdActionResultType result, Text errorText, Text adId, Text networkName) override;
    void Invoke_OnAdShow(AdActionResultType result, int delay, Text errorText, Text adId) override;
    void Invoke_OnAdHide(AdActionResultType result, Text errorText, Text adId) override;
    void Invoke_OnAdClick(Text adId) override;
    void Invoke_OnAdExpire(int delay, Text adId) override;

private:
    IAdvertisingService& advertisingService;  // owns this
    AdEvent<Text, Text, float> impressionReceived;
    AdEvent<Text> requested, clicked;
    AdEvent<int, AdActionResultType, Text, Text, Text> responded;
    AdEvent<AdActionResultType, int, Text, Text> shown;
    AdEvent<AdActionResultType, Text, Text> hidden;
    AdEvent<int, Text> expired;
};

}  // namespace Ads
