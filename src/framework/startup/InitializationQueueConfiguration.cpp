#include "framework/startup/InitializationQueueConfiguration.h"

using namespace Engine;

namespace Tambrel {

void InitializationQueueConfiguration::Describe(Describer<InitializationQueueConfiguration>& type) {
    type.Base<DataAsset>();
    type.Field("serviceBindings", &InitializationQueueConfiguration::serviceBindings);
}
ENGINE_REGISTER(InitializationQueueConfiguration);

void InitializationQueueConfiguration::ServiceBinding::Describe(Describer<ServiceBinding>& type) {
    type.Field("serviceClass", &ServiceBinding::serviceClass);
    type.Field("serviceTemplate", &ServiceBinding::serviceTemplate);
    type.Field("serviceAsset", &ServiceBinding::serviceAsset);
    type.Field("supportedPlatforms", &ServiceBinding::supportedPlatforms);
}

bool InitializationQueueConfiguration::ServiceBinding::RunsOn(AndroidTarget store) const {
    const auto has = [this](SupportedPlatforms platform) {
        return (static_cast<int>(supportedPlatforms) & static_cast<int>(platform)) != 0;
    };
    switch (store) {
        case AndroidTarget::GooglePlay: return has(SupportedPlatforms::Google);
        case AndroidTarget::Amazon: return has(SupportedPlatforms::Amazon);
        case AndroidTarget::Huawei: return has(SupportedPlatforms::Huawei);
        case AndroidTarget::None:
        case AndroidTarget::Samsung: break;
    }
    return false;
}

}  // namespace Tambrel
