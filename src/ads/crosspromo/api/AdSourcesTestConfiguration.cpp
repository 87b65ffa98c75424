/*
 * Reads a hand-written JSON configuration whose records are listed under adSources. Each source is
 * looked up by its name, and its items are read straight into records by the describers here, in
 * the order of the text. A text that can't be read is logged and the exception passed on, so no
 * configuration object comes into being, whereas the reader of the server's answer only logs a
 * warning.
 */
#include "ads/crosspromo/api/AdSourcesTestConfiguration.h"

#include "ads/crosspromo/CrossPromoDebug.h"
#include "engine/json/Json.h"

using namespace Engine;

namespace CrossPromo::Test {

namespace {

// The keys are given as text because they differ from the names of the members. DeepLink has no
// key: both records answer it with the app id.
template <class Record>
void DescribeSharedFields(Describer<Record>& type) {
    type.Field("AppId", &Record::appId);
    type.Field("AppName", &Record::appName);
    type.Field("StoreId", &Record::storeId);
    type.Field("StoreUrl", &Record::storeUrl);
    type.Field("CampaignName", &Record::campaignName);
    type.Field("CampainId", &Record::campaignId);
    type.Field("PromotionId", &Record::promotionId);
    type.Field("PromotionName", &Record::promotionName);
    type.Field("ClickLookbackPeriod", &Record::clickLookbackPeriod);
    type.Field("ViewthroughLookbackPeriod", &Record::viewthroughLookbackPeriod);
    type.Field("MediaSource", &Record::mediaSource);
}

// Null when there is nothing on the way.
const Json* FindMember(const Json* json, std::initializer_list<const char*> path) {
    // Once a step finds nothing, json stays null for the remaining names, so an absent parent
    // needs no check of its own.
    for (const char* name : path) json = json && json->contains(name) ? &json->at(name) : nullptr;
    return json;
}

template <class Configuration, class Record>
std::unique_ptr<Configuration> ReadListedSource(const Json& root, const char* name) {
    const Json* source = FindMember(&root, {"adSources", name});
    if (!source || !source->is_object()) return nullptr;
    const Json* items = FindMember(source, {"waterfall", "items"});
    // A source that is listed without items still gets a configuration, with no records, and so
    // counts as affected. Only one that is absent or no object is left out as null.
    return std::make_unique<Configuration>(items ? FromJson<std::vector<Record>>(*items) : std::vector<Record>());
}

}  // namespace

void InterstitialAdData::Describe(Describer<InterstitialAdData>& type) {
    DescribeSharedFields(type);
    type.Field("AppDescription", &InterstitialAdData::appDescription);
    type.Field("VideoPortraitUrl", &InterstitialAdData::videoPortraitUrl);
    type.Field("VideoLandscapeUrl", &InterstitialAdData::videoLandscapeUrl);
    type.Field("BannerPortraitUrl", &InterstitialAdData::bannerPortraitUrl);
    type.Field("BannerLandscapeUrl", &InterstitialAdData::bannerLandscapeUrl);
    type.Field("PlayableAdPortraitUrl", &InterstitialAdData::playableAdPortraitUrl);
    type.Field("PlayableAdLandscapeUrl", &InterstitialAdData::playableAdLandscapeUrl);
    type.Field("PortraitContentName", &InterstitialAdData::portraitContentName);
    type.Field("LandscapeContentName", &InterstitialAdData::landscapeContentName);
    type.Field("CurrentAppId", &InterstitialAdData::currentAppId);
}

void InGameVideoAdData::Describe(Describer<InGameVideoAdData>& type) {
    DescribeSharedFields(type);
    // One address serves both orientations: the record's two video getters return it.
    type.Field("AdUrl", &InGameVideoAdData::adUrl);
}

AdSourcesTestConfiguration::AdSourcesTestConfiguration(std::string_view json) {
    try {
        const Json root = ParseJson(json);
        if (!root.is_object()) throw FormatError("The configuration is no JSON object.");
        Interstitial = ReadListedSource<InterstitialAdSourceConfiguration, InterstitialAdData>(root, "interstitial");
        InGameVideo = ReadListedSource<InGameVideoAdSourceConfiguration, InGameVideoAdData>(root, "inGameVideo");
    } catch (const Error& error) {
        CrossPromoDebug::Log(error.what());
        throw;
    }
    // Reached only when the whole text could be read, as the handler above throws again.
    if (Interstitial) AffectedAdTypes.push_back(AdType::Interstitial);
    if (InGameVideo) AffectedAdTypes.push_back(AdType::InGameVideo);
}

}  // namespace CrossPromo::Test
