#pragma once
#include "ads/dummy/AdvertisingEditorSettings.h"
#include "engine/scene/Component.h"

namespace Engine {
class Label;
class RectTransform;
}  // namespace Engine

namespace Ads {

// A labelled rectangle where a banner would lie on the phone that the settings describe.
class BannerView final : public Engine::Component {
public:
    static void Describe(Engine::Describer<BannerView>& type);

    struct BannerViewSettings {
        Engine::Vector2 size{0};
        Engine::Vector2 anchor{0};
        Engine::Vector2 positionShift{0};  // from the anchor to its middle
    };

    void Show(const CustomBannerSettings& bannerSettings, const std::string& placementName);
    void Hide();
    bool IsShowing() const;

    static BannerViewSettings GetBannerSettings(const CustomBannerSettings& bannerSettings);
    static int GetBannerSizeMultiplier(int dpi);
    static Engine::Vector2 GetNotchAreaSizeShift(const CustomBannerSettings& bannerSettings);

private:
    static constexpr const char* bannerDescription = "BANNER: {0}";

    // Set in the template
    Engine::Ref<Engine::RectTransform> viewRect;
    Engine::Ref<Engine::Label> viewText;
};

}  // namespace Ads
