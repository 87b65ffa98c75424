#pragma once
#include "ads/formats/AdvertisingController.h"

namespace Ads {

// Shows the banner of the first service that has one. Its answers come with the display, not with the close.
class BannerController final : public AdvertisingController<BannerModuleImplementor> {
public:
    bool IsBannerAvailable(Text placement, const ServiceInfo*& serviceInfo) const;

    void ShowBanner(Text placement, ResultCallback callback);
    void ShowBanner(ResultCallback callback);  // at the placement of the last one
    void HideBanner(const ResultCallback& callback);

private:
    void AdvertisingService_OnAdShow(IAdvertisingService& service, AdModule module, AdActionResultType result,
                                     int delay, Text errorText, Text adId) override;

    const ServiceInfo* activeBannerServiceInfo = nullptr;
};

}  // namespace Ads
