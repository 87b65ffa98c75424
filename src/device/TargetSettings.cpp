#include "device/TargetSettings.h"

#include "engine/app/Application.h"

using namespace Engine;

namespace Tambrel {

void PlatformSettings::Describe(Describer<PlatformSettings>& type) {
    ENGINE_FIELDS(PlatformSettings, applicationIdentifier, applicationName, applicationCompany, engineProjectId,
                  versionName);
}

void InternalPlatformSettings::Describe(Describer<InternalPlatformSettings>& type) {
    ENGINE_FIELDS(InternalPlatformSettings, shouldUseInternalSettingsForLocalBuild, applicationIdentifier,
                  additionalDefineSymbols);
}

void TargetSettings::Describe(Describer<TargetSettings>& type) {
    type.Base<AssetSingleton>();
    ENGINE_FIELDS(TargetSettings, applicationStoreIdentifier, internalSettings, iosSettings, androidSettings,
                  amazonSettings, huaweiSettings, webGlSettings);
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
