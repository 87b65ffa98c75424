#pragma once
#include "engine/core/Event.h"

#include <string>

namespace Tambrel {

// One of the maker's other games, as a campaign promotes it.
class ICrossPromoAdData {
public:
    virtual ~ICrossPromoAdData() = default;

    virtual std::string AppId() const = 0;
    virtual std::string AppName() const = 0;
    virtual std::string StoreId() const = 0;
    virtual std::string StoreUrl() const = 0;
    virtual std::string DeepLink() const = 0;
    virtual std::string VideoPortraitUrl() const = 0;
    virtual std::string VideoLandscapeUrl() const = 0;
    virtual std::string CampaignName() const = 0;
    virtual std::string CampaignId() const = 0;
    virtual std::string ClickLookbackPeriod() const = 0;
    virtual std::string ViewthroughLookbackPeriod() const = 0;
    virtual std::string MediaSource() const = 0;
    virtual std::string PortraitContentName() const = 0;
    virtual std::string PromotionId() const = 0;
    virtual std::string PromotionName() const = 0;
    virtual std::string LandscapeContentName() const = 0;
    virtual std::string CurrentAppId() const = 0;  // of the game that shows the ad
};

// Tells an attribution service who saw and who followed such an ad.
class ICrossPromoTracker {
public:
    virtual ~ICrossPromoTracker() = default;

    virtual std::string CampaignName() const = 0;  // the one that brought this player
    virtual void Initialize() = 0;
    virtual void TrackImpression(const ICrossPromoAdData& data, const std::string& placement,
                                 const std::string& version) = 0;
    virtual void TrackClickAndOpenStore(const ICrossPromoAdData& data, const std::string& placement,
                                        const std::string& version) = 0;
    virtual void TrackAdShow(const std::string& eventName, const std::string& status, const ICrossPromoAdData& data,
                             bool isWatched) = 0;
    virtual Engine::Event<>& OnConversionDataReceived() = 0;
};

}  // namespace Tambrel
