#include "ads/crosspromo/CrossPromoAbTestData.h"

#include "framework/extensions/ColorExtension.h"

using namespace Engine;

namespace CrossPromo {

void CrossPromoTextData::Describe(Describer<CrossPromoTextData>& type) {
    type.Field("text", &CrossPromoTextData::text);
    type.Field("size", &CrossPromoTextData::size);
    type.Field("color", &CrossPromoTextData::color);
    type.Field("alignment", &CrossPromoTextData::alignment);
}

InGamePlacementData::InGamePlacementData()
    : headerColor(Tambrel::ColorExtension::ToHex(Colour::Clear)), footerColor(headerColor) {}

void InGamePlacementData::Describe(Describer<InGamePlacementData>& type) {
    using Data = InGamePlacementData;
    type.Field("headerHeight", &Data::headerHeight);
    type.Field("footerHeight", &Data::footerHeight);
    type.Field("header", &Data::header);
    type.Field("footer", &Data::footer);
    type.Field("buttonText", &Data::buttonText);
    type.Field("buttonSize", &Data::buttonSize);
    type.Field("headerColor", &Data::headerColor);
    type.Field("footerColor", &Data::footerColor);
    type.Field("buttonColor", &Data::buttonColor);
    type.Field("backgroundColor", &Data::backgroundColor);
    type.Field("windowSize", &Data::windowSize);
    type.Field("windowPosition", &Data::windowPosition);
    type.Field("windowRotation", &Data::windowRotation);
    type.Field("windowOffsetMin", &Data::windowOffsetMin);
    type.Field("windowOffsetMax", &Data::windowOffsetMax);
}

// Of the buttons that lead out of an ad. Who can't leave one closes the game.
static void DelayField(Describer<ICrossPromoAbTestData>& type, const char* name, float ICrossPromoAbTestData::*member) {
    type.Property<float>(name, member, [member](ICrossPromoAbTestData& data, float seconds) {
        constexpr float longestSeconds = 30;
        if (seconds < 0 || seconds > longestSeconds) throw ArgumentError("The button must come within 30 seconds.");
        data.*member = seconds;
    });
}

void ICrossPromoAbTestData::Describe(Describer<ICrossPromoAbTestData>& type) {
    using Data = ICrossPromoAbTestData;
    type.Field("xPromoInterstitialAppNameColor", &Data::xPromoInterstitialAppNameColor);
    type.Field("xPromoInterstitialAppNameShadowColor", &Data::xPromoInterstitialAppNameShadowColor);
    type.Field("xPromoInterstitialBackgroundColor", &Data::xPromoInterstitialBackgroundColor);
    DelayField(type, "xPromoInterstitialSkipButtonShowDelay", &Data::xPromoInterstitialSkipButtonShowDelay);
    DelayField(type, "xPromoInterstitialCloseButtonShowDelay", &Data::xPromoInterstitialCloseButtonShowDelay);
    type.Field("xPromoInGameStartLevel", &Data::xPromoInGameStartLevel);
    type.Field("xPromoInGameCloseOnClick", &Data::xPromoInGameCloseOnClick);
    type.Field("xPromoInterstitialIsVideoLooped", &Data::xPromoInterstitialIsVideoLooped);
    type.Field("xPromoInterstitialCloseOnCLick", &Data::xPromoInterstitialCloseOnCLick);
    type.Field("crossPromoInGameSettings", &Data::crossPromoInGameSettings);
    type.Field("campaigns", &Data::campaigns);
}

CrossPromoAbTestData::CrossPromoAbTestData(const std::vector<Placement>& placements) {
    xPromoIntersititalPresentationOffset = 4;
    xPromoInterstitialMaxPerDay = 3;
    xPromoFirstInterstitialShowNumber = 4;
    for (const Placement placement : placements) {
        if (crossPromoInGameSettings.Contains(placement)) {
            throw ArgumentError("The placement " + NameOf(placement) + " is listed twice.", "placements");
        }
        crossPromoInGameSettings[placement] = {};
    }
}

void CrossPromoAbTestData::Describe(Describer<CrossPromoAbTestData>& type) {
    using Data = CrossPromoAbTestData;
    type.Base<ICrossPromoAbTestData>().Base<ICrossPromoAdvertisingAbTestData>();
    type.Field("xPromoInGameBackgroundColor", &Data::xPromoInGameBackgroundColor);
    type.Field("xPromoInGameButtonColor", &Data::xPromoInGameButtonColor);
    type.Field("xPromoInGameText", &Data::xPromoInGameText);
    type.Field("xPromoInGameTextSize", &Data::xPromoInGameTextSize);
    type.Field("xPromoInGameSize", &Data::xPromoInGameSize);
    type.Field("xPromoInGamePosition", &Data::xPromoInGamePosition);
    type.Field("xPromoInGameRotation", &Data::xPromoInGameRotation);
    type.Field("xPromoInGamePlacement", &Data::xPromoInGamePlacement);
}
ENGINE_REGISTER(CrossPromoAbTestData);

}  // namespace CrossPromo
