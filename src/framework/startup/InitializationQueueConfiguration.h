#pragma once
#include "engine/resources/Template.h"
#include "framework/PlatformInfo.h"

namespace Tambrel {

ENGINE_ENUM(SupportedPlatforms, int, None = 0, iOS = 1, Google = 2, Huawei = 4, Amazon = 8, WebGl = 16, All = 31)

// Which services the game starts with: the file InitializationQueueConfiguration.yaml.
//
//     serviceBindings:
//       - {serviceClass: StatisticsManager}
//       - {serviceClass: SoundDecorator, serviceTemplate: Prefabs/Sounds/SoundDecorator}
//       - {serviceClass: InAppUpdateChecker, supportedPlatforms: Google}
class InitializationQueueConfiguration final : public Engine::DataAsset {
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

    std::vector<ServiceBinding> serviceBindings;
};

}  // namespace Tambrel
