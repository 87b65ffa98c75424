#pragma once
#include "framework/singletons/AssetSingleton.h"

namespace Tambrel {

// What the application is called in one store.
struct PlatformSettings {
    static void Describe(Engine::Describer<PlatformSettings>& type);

    std::string applicationIdentifier, applicationName, applicationCompany, engineProjectId, versionName;
};

// For the build tools.
struct InternalPlatformSettings {
    static void Describe(Engine::Describer<InternalPlatformSettings>& type);

    bool shouldUseInternalSettingsForLocalBuild = false;
    std::string applicationIdentifier, additionalDefineSymbols;
};

// The application in each store. The accessors tell of the store that this build is for; an identifier, name or version
// that is left empty there is that of ApplicationInfo.
class TargetSettings final : public AssetSingleton<TargetSettings> {
public:
    static void Describe(Engine::Describer<TargetSettings>& type);

    static const std::string& ApplicationStoreIdentifier() { return Instance().applicationStoreIdentifier; }
    static const std::string& ApplicationIdentifier();
    static const std::string& ApplicationName();
    static const std::string& ApplicationCompany() { return Instance().Settings().applicationCompany; }
    static const std::string& EngineProjectId() { return Instance().Settings().engineProjectId; }
    static const std::string& VersionName();
    static const InternalPlatformSettings& InternalSettings() { return Instance().internalSettings; }

    const PlatformSettings& Settings() const { return androidSettings; }

    std::string applicationStoreIdentifier;  // in the iOS store
    InternalPlatformSettings internalSettings;
    PlatformSettings iosSettings, androidSettings, amazonSettings, huaweiSettings, webGlSettings;
};

}  // namespace Tambrel
