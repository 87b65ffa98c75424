#include "ads/dummy/AdvertisingEditorSettings.h"

#include "framework/serialization/FieldAttributes.h"

using namespace Engine;

namespace Ads {

void AdModuleSettings::AdCloseStatusHotKey::Describe(Describer<AdCloseStatusHotKey>& type) {
    ENGINE_FIELDS(AdCloseStatusHotKey, hotkey, closeResultType);
}

void AdModuleSettings::Describe(Describer<AdModuleSettings>& type) {
    ENGINE_FIELDS(AdModuleSettings, firstLoadDelay, reloadDelay, hotKeys);
}

void CustomBannerSettings::Describe(Describer<CustomBannerSettings>& type) {
    type.Base<AdModuleSettings>();
    type.Mark(Tambrel::FieldAttributes().On("customDeviceDPI", DeviceDpiAttribute{DeviceDPI::Custom}));
    ENGINE_FIELDS(CustomBannerSettings, sizeType, position, customBannerSize, useNotchArea, notchAreaSize,
                  useHomeButtonArea, homeButtonAreaSize, currentDeviceDPI, customDeviceDPI);
}

int CustomBannerSettings::CurrentDeviceDPI() const {
    if (currentDeviceDPI != DeviceDPI::Custom && currentDeviceDPI != DeviceDPI::None) {
        return static_cast<int>(currentDeviceDPI);
    }
    return customDeviceDPI != 0 ? customDeviceDPI : static_cast<int>(DeviceDPI::IphoneX);
}

void InterstitialSettings::Describe(Describer<InterstitialSettings>& type) { type.Base<AdModuleSettings>(); }

void RewardedVideoSettings::Describe(Describer<RewardedVideoSettings>& type) { type.Base<AdModuleSettings>(); }

void VideoSettings::Describe(Describer<VideoSettings>& type) {
    ENGINE_FIELDS(VideoSettings, fullScreenAdDuration, interstitialCloseButtonDelay, shouldUseUnscaledDeltaTime);
}

void AdvertisingEditorSettings::Describe(Describer<AdvertisingEditorSettings>& type) {
    type.Base<AssetSingleton>();
    ENGINE_FIELDS(AdvertisingEditorSettings, supportedModules, customBannerSettings, videoSettings,
                  interstitialModuleSettings, rewardedVideoModuleSettings);

    constexpr int fullScreen = static_cast<int>(AdModule::RewardedVideo) | static_cast<int>(AdModule::Interstitial);
    type.Mark(Tambrel::FieldAttributes()
                  .On("customBannerSettings", ModuleAttribute{AdModule::Banner})
                  .On("videoSettings", ModuleAttribute{static_cast<AdModule>(fullScreen)})
                  .On("interstitialModuleSettings", ModuleAttribute{AdModule::Interstitial})
                  .On("rewardedVideoModuleSettings", ModuleAttribute{AdModule::RewardedVideo}));
}
ENGINE_REGISTER(AdvertisingEditorSettings);

std::vector<AdModule> AdvertisingEditorSettings::SupportedModules() const {
    std::vector<AdModule> modules = {customBannerSettings.ModuleType(), interstitialModuleSettings.ModuleType(),
                                     rewardedVideoModuleSettings.ModuleType()};
    std::erase_if(modules, [this](AdModule module) { return !(supportedModules & static_cast<int>(module)); });
    return modules;
}

}  // namespace Ads
