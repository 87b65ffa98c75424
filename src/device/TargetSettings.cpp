#include "device/TargetSettings.h"

#include "engine/app/Application.h"

using namespace Engine;

namespace Tambrel {

void PlatformSettings::Describe(Describer<PlatformSettings>& type) {
    type.Field("applicationIdentifier", &PlatformSettings::applicationIdentifier);
    type.Field("applicationName", &PlatformSettings::applicationName);
    type.Field("applicationCompany", &PlatformSettings::applicationCompany);
    type.Field("engineProjectId", &PlatformSettings::engineProjectId);
    type.Field("versionName", &PlatformSettings::versionName);
}

void InternalPlatformSettings::Describe(Describer<InternalPlatformSettings>& type) {
    type.Field("shouldUseInternalSettingsForLocalBuild",
               &InternalPlatformSettings::shouldUseInternalSettingsForLocalBuild);
    type.Field("applicationIdentifier", &InternalPlatformSettings::applicationIdentifier);
    type.Field("additionalDefineSymbols", &InternalPlatformSettings::additionalDefineSymbols);
}

void TargetSettings::Describe(Describer<TargetSettings>& type) {
    type.Base<AssetSingleton>();
    type.Field("applicationStoreIdentifier", &TargetSettings::applicationStoreIdentifier);
    type.Field("internalSettings", &TargetSettings::internalSettings);
    type.Field("iosSettings", &TargetSettings::iosSettings).Field("androidSettings", &TargetSettings::androidSettings);
    type.Field("amazonSettings", &TargetSettings::amazonSettings);
    type.Field("huaweiSettings", &TargetSettings::huaweiSettings);
    type.Field("webGlSettings", &TargetSettings::webGlSettings);
}
ENGINE_REGISTER(TargetSettings);

static const std::string& OfStoreOrApplication(std::string PlatformSettings::*ofStore,
                                               std::string ApplicationInfo::*ofApplication) {
    const std::string& own = TargetSettings::Instance().Settings().*ofStore;
    return own.empty() ? Application::Info().*ofApplication : own;
}

const std::string& TargetSettings::ApplicationIdentifier() {
    return OfStoreOrApplication(&PlatformSettings::applicationIdentifier, &ApplicationInfo::identifier);
}

const std::string& TargetSettings::ApplicationName() {
    return OfStoreOrApplication(&PlatformSettings::applicationName, &ApplicationInfo::name);
}

const std::string& TargetSettings::VersionName() {
    return OfStoreOrApplication(&PlatformSettings::versionName, &ApplicationInfo::version);
}

}  // namespace Tambrel
