#pragma once
#include "ads/AdTypes.h"
#include "engine/input/Input.h"
#include "framework/singletons/AssetSingleton.h"

namespace Ads {

// Marks for whoever draws these settings: which formats a block belongs to, and with which choice of device its own
// number of dots counts.
struct ModuleAttribute {
    AdModule AdModuleType;
};
ENGINE_ENUM(DeviceDPI, int, None = 0, Iphone5 = 326, Iphone7Plus = 401, IphoneX = 463, IphoneXr = 324,
            IphoneXsMax = 456, SamsungS8 = 568, XiaomiRN5 = 403, Custom = 465)
struct DeviceDpiAttribute {
    DeviceDPI DpiType;
};

// How the dummy ads of one format behave.
struct AdModuleSettings {
    // Closes the ad with this result.
    struct AdCloseStatusHotKey {
        static void Describe(Engine::Describer<AdCloseStatusHotKey>& type);
        Engine::Key hotkey = Engine::Key::Escape;
        AdActionResultType closeResultType = AdActionResultType::Success;
    };

    static void Describe(Engine::Describer<AdModuleSettings>& type);
    virtual ~AdModuleSettings() = default;
    virtual AdModule ModuleType() const = 0;

    int firstLoadDelay = 1;  // seconds
    int reloadDelay = 2;
    std::vector<AdCloseStatusHotKey> hotKeys = std::vector<AdCloseStatusHotKey>(1);
};

ENGINE_ENUM(BannerSizeType, int, BannerType_320x50 = 0, BannerType_300x250 = 1, BannerType_728x90 = 2,
            BannerType_160x600 = 3, BannerType_Custom = 4)
ENGINE_ENUM(BannerPosition, int, Top = 0, Bottom = 1, TopLeft = 2, TopRight = 3, BottomLeft = 4, BottomRight = 5)

struct CustomBannerSettings final : AdModuleSettings {
    static void Describe(Engine::Describer<CustomBannerSettings>& type);
    AdModule ModuleType() const override { return AdModule::Banner; }

    float NotchAreaSize() const { return useNotchArea ? notchAreaSize : 0; }
    float HomeButtonAreaSize() const { return useHomeButtonArea ? homeButtonAreaSize : 0; }
    int CurrentDeviceDPI() const;

    // Banner Settings
    BannerSizeType sizeType = BannerSizeType::BannerType_320x50;
    BannerPosition position = BannerPosition::Bottom;
    Engine::Vector2 customBannerSize{0};

    // Device Settings
    bool useNotchArea = true;
    float notchAreaSize = 63;
    bool useHomeButtonArea = true;
    float homeButtonAreaSize = 44;
    DeviceDPI currentDeviceDPI = DeviceDPI::IphoneX;
    int customDeviceDPI = 0;
};

struct InterstitialSettings final : AdModuleSettings {
    static void Describe(Engine::Describer<InterstitialSettings>& type);
    AdModule ModuleType() const override { return AdModule::Interstitial; }
};

struct RewardedVideoSettings final : AdModuleSettings {
    static void Describe(Engine::Describer<RewardedVideoSettings>& type);
    AdModule ModuleType() const override { return AdModule::RewardedVideo; }
};

// For both full-screen formats; in seconds.
struct VideoSettings {
    static void Describe(Engine::Describer<VideoSettings>& type);
    float fullScreenAdDuration = 15;
    float interstitialCloseButtonDelay = 5;
    bool shouldUseUnscaledDeltaTime = false;
};

// The dummy ad service's settings: AdvertisingEditorSettings.yaml.
class AdvertisingEditorSettings final : public Tambrel::AssetSingleton<AdvertisingEditorSettings> {
public:
    static void Describe(Engine::Describer<AdvertisingEditorSettings>& type);

    std::vector<AdModule> SupportedModules() const;  // banner, interstitial, video: those that are switched on

    const CustomBannerSettings& EditorBannerSettings() const { return customBannerSettings; }
    const VideoSettings& EditorVideoSettings() const { return videoSettings; }
    const InterstitialSettings& EditorInterstitialModuleSettings() const { return interstitialModuleSettings; }
    const RewardedVideoSettings& EditorRewardedVideoModuleSettings() const { return rewardedVideoModuleSettings; }

    int supportedModules = 7;  // the sum of their numbers in AdModule
    CustomBannerSettings customBannerSettings;
    VideoSettings videoSettings;
    InterstitialSettings interstitialModuleSettings;
    RewardedVideoSettings rewardedVideoModuleSettings;
};

}  // namespace Ads
