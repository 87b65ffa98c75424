/*
 * Defines what an ad record can be asked, as interfaces, and gives plain structs that answer from
 * public fields. A configuration reader fills the fields and hands the record on as its interface,
 * so code that takes the interface needn't know which format it came from. Priority and weight are
 * interfaces apart, which a record takes on only when its format has them.
 */
#pragma once
#include "framework/contracts/CrossPromo.h"

// The records of what is promoted. A text that the server left out is empty.
namespace CrossPromo {

using Tambrel::ICrossPromoAdData;

class IInterstitialAdData : public ICrossPromoAdData {
public:
    virtual std::string AppDescription() const = 0;
    virtual std::string BannerPortraitUrl() const = 0;  // the end card
    virtual std::string BannerLandscapeUrl() const = 0;
    virtual std::string PlayableAdPortraitUrl() const = 0;
    virtual std::string PlayableAdLandscapeUrl() const = 0;
};

// Adds no method, yet keeps in-game videos a type of their own, so a template made for them, such
// as a queue, doesn't accept interstitials.
class IInGameVideoAdData : public ICrossPromoAdData {};

class IPrioritizedAdData {
public:
    virtual ~IPrioritizedAdData() = default;
    virtual int Priority() const = 0;  // the lowest comes first
};

class IWeightedAdData {
public:
    virtual ~IWeightedAdData() = default;
    virtual int Weight() const = 0;
};

struct PrioritizedAdDataComparer {
    static int Compare(const IPrioritizedAdData& x, const IPrioritizedAdData& y) {
        // Comparing twice instead of subtracting can't overflow, even for the smallest and the
        // largest int. Priorities 1 and 3 give 0 - 1 = -1, so x comes first; 3 and 1 give 1, and
        // equal ones 0.
        return (x.Priority() > y.Priority()) - (x.Priority() < y.Priority());
    }
};

// The interfaces over plain fields, for the records of every format.
template <class Interface>
struct PlainAdData : Interface {
    std::string AppId() const override { return appId; }
    std::string AppName() const override { return appName; }
    std::string StoreId() const override { return storeId; }
    std::string StoreUrl() const override { return storeUrl; }
    std::string DeepLink() const override { return deepLink; }
    std::string VideoPortraitUrl() const override { return videoPortraitUrl; }
    std::string VideoLandscapeUrl() const override { return videoLandscapeUrl; }
    std::string CampaignName() const override { return campaignName; }
    std::string CampaignId() const override { return campaignId; }
    std::string ClickLookbackPeriod() const override { return clickLookbackPeriod; }
    std::string ViewthroughLookbackPeriod() const override { return viewthroughLookbackPeriod; }
    std::string MediaSource() const override { return mediaSource; }
    std::string PortraitContentName() const override { return portraitContentName; }
    std::string PromotionId() const override { return promotionId; }
    std::string PromotionName() const override { return promotionName; }
    std::string LandscapeContentName() const override { return landscapeContentName; }
    std::string CurrentAppId() const override { return currentAppId; }

    // Public, so that a reader can set them one by one. The getters return copies, so a caller's
    // text stays valid after the record is gone.
    std::string appId, appName, storeId, storeUrl, deepLink, videoPortraitUrl, videoLandscapeUrl, campaignName,
        campaignId, clickLookbackPeriod, viewthroughLookbackPeriod, mediaSource, portraitContentName, promotionId,
        promotionName, landscapeContentName, currentAppId;
};

struct PlainInterstitialAdData : PlainAdData<IInterstitialAdData> {
    std::string AppDescription() const override { return appDescription; }
    std::string BannerPortraitUrl() const override { return bannerPortraitUrl; }
    std::string BannerLandscapeUrl() const override { return bannerLandscapeUrl; }
    std::string PlayableAdPortraitUrl() const override { return playableAdPortraitUrl; }
    std::string PlayableAdLandscapeUrl() const override { return playableAdLandscapeUrl; }

    std::string appDescription, bannerPortraitUrl, bannerLandscapeUrl, playableAdPortraitUrl, playableAdLandscapeUrl;
};

}  // namespace CrossPromo
