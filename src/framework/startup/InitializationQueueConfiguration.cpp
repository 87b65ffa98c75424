#include "framework/startup/InitializationQueueConfiguration.h"

using namespace Engine;

namespace Tambrel {

void InitializationQueueConfiguration::Describe(Describer<InitializationQueueConfiguration>& type) {
    type.Base<AssetSingleton>();
    ENGINE_FIELDS(InitializationQueueConfiguration, serviceBindings);
}
ENGINE_REGISTER(InitializationQueueConfiguration);

InitializationQueueConfiguration::ServiceBinding* InitializationQueueConfiguration::GetBinding(const Class& type) {
    for (ServiceBinding& binding : serviceBindings) {
        if (Class::Find(binding.serviceClass) == &type) return &binding;
    }
    return nullptr;
}

void InitializationQueueConfiguration::AddBinding(const Class& type, std::shared_ptr<Template> serviceTemplate,
                                                  std::shared_ptr<Asset> serviceAsset, SupportedPlatforms platforms) {
    ServiceBinding* known = GetBinding(type);
    ServiceBinding& binding = known ? *known : serviceBindings.emplace_back();
    binding = {TypeNames::InContent(type.FullName()), std::move(serviceTemplate), std::move(serviceAsset), platforms};
}

void InitializationQueueConfiguration::RemoveBinding(const Class& type) {
    if (const ServiceBinding* binding = GetBinding(type)) {
        serviceBindings.erase(serviceBindings.begin() + (binding - serviceBindings.data()));
    }
}

void InitializationQueueConfiguration::ServiceBinding::Describe(Describer<ServiceBinding>& type) {
    ENGINE_FIELDS(ServiceBinding, serviceClass, serviceTemplate, serviceAsset, supportedPlatforms);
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
