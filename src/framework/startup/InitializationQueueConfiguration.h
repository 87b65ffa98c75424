#pragma once
#include "engine/resources/Template.h"
#include "framework/PlatformInfo.h"
#include "framework/singletons/AssetSingleton.h"

namespace Tambrel {

ENGINE_ENUM(SupportedPlatforms, int, None = 0, iOS = 1, Google = 2, Huawei = 4, Amazon = 8, WebGl = 16, All = 31)

// Which services the game starts with: the file InitializationQueueConfiguration.yaml.
//
//     serviceBindings:
//       - {serviceClass: StatisticsManager}
//       - {serviceClass: SoundDecorator, serviceTemplate: Prefabs/Sounds/SoundDecorator}
//       - {serviceClass: InAppUpdateChecker, supportedPlatforms: Google}
class InitializationQueueConfiguration final : public AssetSingleton<InitializationQueueConfiguration> {
public:
    static void Describe(Engine::Describer<InitializationQueueConfiguration>& type);

    struct ServiceBinding {
        static void Describe(Engine::Describer<ServiceBinding>& type);

        // None for stores that no platform stands for.
        bool RunsOn(AndroidTarget store) const;

        std::string serviceClass;
        std::shared_ptr<Engine::Template> serviceTemplate;  // carries the service, when that is a component
        std::shared_ptr<Engine::Asset> serviceAsset;        // is the service itself
        SupportedPlatforms supportedPlatforms = SupportedPlatforms::All;
    };

    // For tools that edit the list. A class has one entry: adding it again changes that.
    ServiceBinding* GetBinding(const Engine::Class& type);
    void AddBinding(const Engine::Class& type, std::shared_ptr<Engine::Template> serviceTemplate = nullptr,
                    std::shared_ptr<Engine::Asset> serviceAsset = nullptr,
                    SupportedPlatforms platforms = SupportedPlatforms::All);
    void RemoveBinding(const Engine::Class& type);

    std::vector<ServiceBinding> serviceBindings;
};

}  // namespace Tambrel
