#include "ads/dummy/AdvertisingEditorSettings.h"

#include "framework/serialization/FieldAttributes.h"

using namespace Engine;

namespace Ads {

void AdModuleSettings::AdCloseStatusHotKey::Describe(Describer<AdCloseStatusHotKey>& type) {
    type.Field("hotkey", &AdCloseStatusHotKey::hotkey);
    type.Field("closeResultType", &AdCloseStatusHotKey::closeResultType);
}

void AdModuleSettings::Describe(Describer<AdModuleSettings>& type) {
    type.Field("firstLoadDelay", &AdModuleSettings::firstLoadDelay);
    type.Field("reloadDelay", &AdModuleSettings::reloadDelay);
    type.Field("hotKeys", &AdModuleSettings::hotKeys);
}

void CustomBannerSettings::Describe(Describer<CustomBannerSettings>& type) {
    type.Base<AdModuleSettings>();
    type.Mark(Tambrel::FieldAttributes().On("customDeviceDPI", DeviceDpiAttribute{DeviceDPI::Custom}));
    type.Field("sizeType", &CustomBannerSettings::sizeType);
    type.Field("position", &CustomBannerSettings::position);
    type.Field("customBannerSize", &CustomBannerSettings::customBannerSize);
    type.Field("useNotchArea", &CustomBannerSettings::useNotchArea);
    type.Field("notchAreaSize", &CustomBannerSettings::notchAreaSize);
    type.Field("useHomeButtonArea", &CustomBannerSettings::useHomeButtonArea);
    type.Field("homeButtonAreaSize", &CustomBannerSettings::homeButtonAreaSize);
    type.Field("currentDeviceDPI", &CustomBannerSettings::currentDeviceDPI);
    type.Field("customDeviceDPI", &CustomBannerSettings::customDeviceDPI);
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
    type.Field("fullScreenAdDuration", &VideoSettings::fullScreenAdDuration);
    type.Field("interstitialCloseButtonDelay", &VideoSettings::interstitialCloseButtonDelay);
    type.Field("shouldUseUnscaledDeltaTime", &VideoSettings::shouldUseUnscaledDeltaTime);
}

void AdvertisingEditorSettings::Describe(Describer<AdvertisingEditorSettings>& type) {
    type.Base<AssetSingleton>();
    type.Field("supportedModules", &AdvertisingEditorSettings::supportedModules);
    type.Field("customBannerSettings", &AdvertisingEditorSettings::customBannerSettings);
    type.Field("videoSettings", &AdvertisingEditorSettings::videoSettings);
    type.Field("interstitialModuleSettings", &AdvertisingEditorSettings::interstitialModuleSettings);
    type.Field("rewardedVideoModuleSettings", &AdvertisingEditorSettings::rewardedVideoModuleSettings);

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
