#pragma once
#include "ads/LaterCalls.h"
#include "ads/dummy/BannerView.h"
#include "ads/dummy/SimpleTimer.h"
#include "engine/resources/Resources.h"
#include "engine/scene/TreeCopy.h"

#include <map>

namespace Engine {
class Button;
class CanvasScaler;
}  // namespace Engine

namespace Ads {

// Where the dummy ads show. The close button and the hot keys act on the one that was shown last.
class AdvertisingEditorCanvas final : public Engine::Component {
public:
    using ShowCallback = Engine::Delegate<AdActionResultType, int, Text, Text>;  // delay, error, ad id
    static constexpr const char* adIdentifier = "adIdentifier";

    static void Describe(Engine::Describer<AdvertisingEditorCanvas>& type);
    static AdvertisingEditorCanvas& Instance();  // made from its template when there is none

    // Displays and closes are reported in the next frame.
    void ShowBanner(Text placementName, const CustomBannerSettings& bannerSettings, ShowCallback showCallback);
    void ShowInterstitial(Text placementName, const VideoSettings& videoSettings,
                          const AdModuleSettings& moduleSettings, ShowCallback showCallback);
    void ShowRewardedVideo(Text placementName, const VideoSettings& videoSettings,
                           const AdModuleSettings& moduleSettings, ShowCallback showCallback);
    void HideAdView(AdModule module, AdActionResultType resultStatus);
    static Engine::Event<AdModule, AdActionResultType>& OnEditorAdHide();

    bool IsAdModuleShowing(AdModule module) const;
    void ChangeCloseButtonActivity(bool isActive);

private:
    // Loaded when first needed.
    template <class T>
    struct ResourceAsset {
        const T& Value() {
            if (!asset) asset = Engine::Resources::Load<T>(path);
            if (!asset) throw Engine::InvalidOperation(std::string("The content has no ") + path + ".");
            return *asset;
        }
        const char* path = nullptr;
        std::shared_ptr<T> asset;
    };
    // A component of a template's one live copy.
    template <class T>
    struct ResourceSceneObject {
        T& Instance() {
            if (!instance) instance = Engine::Instantiate(source.Value().Root()).template Get<T>();
            return *instance;
        }
        ResourceAsset<Engine::Template> source;
        Engine::Ref<T> instance;
    };

    void OnWake() override;
    void OnEnable() override;
    void OnUpdate() override;

    void BeginShow(const AdModuleSettings& moduleSettings, ShowCallback showCallback);
    void ShowFullScreen(Text placementName, const VideoSettings& videoSettings);
    void CloseButton_OnClick();
    void Close(AdActionResultType result);

    // Content
    Engine::Ref<Engine::Button> closeButton;
    Engine::Ref<BannerView> bannerView;
    Engine::Ref<Engine::SceneObject> fullScreenAdView;
    Engine::Ref<Engine::Label> fullScreenAdText, timerText, placementText;
    Engine::Ref<Engine::CanvasScaler> canvasScaler;

    SimpleTimer timer, interstitialCloseButtonTimer;
    AdModule currentModule = AdModule::None;
    std::map<AdModule, std::vector<AdModuleSettings::AdCloseStatusHotKey>> moduleHotKeys;
    bool shouldTimersUseUnscaledDeltaTime = false;
    LaterCalls later;
};

}  // namespace Ads
