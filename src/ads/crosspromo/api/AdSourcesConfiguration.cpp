/*
 * Turns the server's JSON answer into configurations for the two ad sources. The text is read into
 * models whose members are named like the JSON's keys, each promotion that has fitting art becomes
 * a flat record, and a list of records that isn't empty becomes a configuration. An engine error
 * on the way is logged and leaves both sources null, so one malformed promotion discards the whole
 * answer. AffectedAdTypes then names just the sources that were set.
 */
#include "ads/crosspromo/api/AdSourcesConfiguration.h"

#include "engine/core/Log.h"
#include "engine/json/JsonText.h"

using namespace Engine;

namespace CrossPromo::V2 {

namespace {

struct ArtItemModel {
    static void Describe(Describer<ArtItemModel>& type) {
        ENGINE_FIELDS(ArtItemModel, ContentType, LandscapeContentName, LandscapeUrl, PortraitContentName, PortraitUrl,
                      Text);
    }

    std::string ContentType, LandscapeContentName, LandscapeUrl, PortraitContentName, PortraitUrl, Text;
};

struct PromotionModel {
    static void Describe(Describer<PromotionModel>& type) {
        ENGINE_FIELDS(PromotionModel, AppBundleId, AppName, AppDeepLink, StoreId, AppStoreUrl, Priority, CampainId,
                      CampaignName, PromotionId, PromotionName, AfClickLookback, AfViewthroughLookback, MediaSource,
                      CurrentAppId, Arts);
    }

    // Gives the first art of that type; further ones of the same type are ignored. Arts must hold
    // a list, which ReadPromotionGroup checks beforehand. The pointer leads into that list and is
    // valid no longer than the promotion.
    const ArtItemModel* FindArt(std::string_view contentType) const {
        const auto found = std::ranges::find(*Arts, contentType, &ArtItemModel::ContentType);
        return found == Arts->end() ? nullptr : &*found;
    }

    std::string AppBundleId, AppName, AppDeepLink, StoreId, AppStoreUrl;
    int Priority = 0;
    std::string CampainId;  // the server spells it so
    std::string CampaignName, PromotionId, PromotionName, AfClickLookback, AfViewthroughLookback, MediaSource;
    std::string CurrentAppId;
    std::optional<std::vector<ArtItemModel>> Arts;
};

using PromotionGroup = std::optional<std::vector<std::optional<PromotionModel>>>;

struct ResponseModel {
    static void Describe(Describer<ResponseModel>& type) {
        ENGINE_FIELDS(ResponseModel, xPromo_Inter, xPromo_Window, xPromo_Cord);
    }

    PromotionGroup xPromo_Inter, xPromo_Window, xPromo_Cord;
};

// Copies what both formats share. The video's addresses and content names come from the art, the
// rest from the promotion, and the record keeps no reference to either.
template <class Record>
std::shared_ptr<Record> CreateRecord(const PromotionModel& promotion, const ArtItemModel& video) {
    auto record = std::make_shared<Record>();
    record->appId = promotion.AppBundleId;
    record->appName = promotion.AppName;
    record->storeId = promotion.StoreId;
    record->storeUrl = promotion.AppStoreUrl;
    record->deepLink = promotion.AppDeepLink;
    record->priority = promotion.Priority;
    record->campaignName = promotion.CampaignName;
    record->campaignId = promotion.CampainId;
    record->promotionId = promotion.PromotionId;
    record->promotionName = promotion.PromotionName;
    record->clickLookbackPeriod = promotion.AfClickLookback;
    record->viewthroughLookbackPeriod = promotion.AfViewthroughLookback;
    record->mediaSource = promotion.MediaSource;
    record->currentAppId = promotion.CurrentAppId;
    record->videoPortraitUrl = video.PortraitUrl;
    record->videoLandscapeUrl = video.LandscapeUrl;
    record->portraitContentName = video.PortraitContentName;
    record->landscapeContentName = video.LandscapeContentName;
    return record;
}

std::shared_ptr<InterstitialAdData> CreateInterstitialRecord(const PromotionModel& promotion) {
    const ArtItemModel* image = promotion.FindArt("IMAGE");
    const ArtItemModel* video = promotion.FindArt("VIDEO");
    const ArtItemModel* playable = promotion.FindArt("PLAYABLE");
    // One art of any of these kinds is enough for a record; a promotion with none is passed over
    // without an error.
    if (!image && !video && !playable) return nullptr;

    // Without a video, an empty model stands in for it: an image alone gives a record with banner
    // addresses and empty video ones.
    auto record = CreateRecord<InterstitialAdData>(promotion, video ? *video : ArtItemModel());
    if (video) record->appDescription = video->Text;
    if (image) {
        record->bannerPortraitUrl = image->PortraitUrl;
        record->bannerLandscapeUrl = image->LandscapeUrl;
    }
    if (playable) {
        record->playableAdPortraitUrl = playable->PortraitUrl;
        record->playableAdLandscapeUrl = playable->LandscapeUrl;
    }
    return record;
}

// Looks at the first art only. With IMAGE before VIDEO the promotion gives no record here, though
// an interstitial would find the video.
std::shared_ptr<InGameVideoAdData> CreateInGameVideoRecord(const PromotionModel& promotion) {
    if (promotion.Arts->empty() || promotion.Arts->front().ContentType != "VIDEO") return nullptr;
    return CreateRecord<InGameVideoAdData>(promotion, promotion.Arts->front());
}

// Null when no promotion of the group gives a record.
template <class Configuration>
std::unique_ptr<Configuration> ReadPromotionGroup(const PromotionGroup& group, const auto& createRecord) {
    if (!group) return nullptr;
    typename Configuration::Records records;
    for (const std::optional<PromotionModel>& promotion : *group) {
        // Missing arts are an error, while an empty list is not: it merely yields no record.
        if (!promotion || !promotion->Arts) throw FormatError("A promotion has no Arts.");
        if (auto record = createRecord(*promotion)) records.push_back(std::move(record));
    }
    return records.empty() ? nullptr : std::make_unique<Configuration>(std::move(records));
}

}  // namespace

AdSourcesConfiguration::AdSourcesConfiguration(std::string_view json) {
    try {
        const auto response = FromJsonText<std::optional<ResponseModel>>(json);
        if (!response) throw FormatError("The answer is null.");
        // Kept aside until the other group has been read as well. If that one throws, Interstitial
        // is still null, so the answer takes effect either whole or not at all.
        auto interstitial =
            ReadPromotionGroup<InterstitialAdSourceConfiguration>(response->xPromo_Inter, CreateInterstitialRecord);
        InGameVideo =
            ReadPromotionGroup<InGameVideoAdSourceConfiguration>(response->xPromo_Window, CreateInGameVideoRecord);
        Interstitial = std::move(interstitial);
    } catch (const Error& error) {
        Log::Warning(std::string("The server's promotions can't be read: ") + error.what());
    }
    // Reached after a failure too; both pointers are null then, and no type is added.
    if (Interstitial) AffectedAdTypes.push_back(AdType::Interstitial);
    if (InGameVideo) AffectedAdTypes.push_back(AdType::InGameVideo);
}

}  // namespace CrossPromo::V2
