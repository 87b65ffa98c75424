#pragma once
#include "framework/services/ServiceFluentDescriptor.h"
#include "framework/services/ServiceFromContent.h"

namespace Tambrel {

// For a service that comes from the content when it is needed: a component at the root of a template, or a data asset.
template <class T>
class EngineFluentDescriptor final : public FluentDescriptorBase<EngineFluentDescriptor<T>, T> {
public:
    explicit EngineFluentDescriptor(IServiceContainer& container)
        : FluentDescriptorBase<EngineFluentDescriptor, T>(container) {
        this->implementationFactory = ServiceFactory(
            [source = source](IServiceProvider&) { return source->CreateInstance(Engine::ClassOf<T>()); });
    }

    [[nodiscard]] EngineFluentDescriptor& SetPathToResource(std::string path) {
        source->path = std::move(path);
        return *this;
    }
    // Serves instead of the path for as long as it is there.
    [[nodiscard]] EngineFluentDescriptor& SetReferenceToResource(const T& original) {
        source->Keep(original);
        return *this;
    }
    // Whether what was loaded from the path serves later requests, too. Not unless asked for.
    [[nodiscard]] EngineFluentDescriptor& SetKeepReferenceToResource(bool keep) {
        source->shouldKeepReference = keep;
        return *this;
    }
    // Whether the service is a copy, as usual, or the original itself.
    [[nodiscard]] EngineFluentDescriptor& SetInstantiateOnDemand(bool instantiate) {
        source->shouldInstantiate = instantiate;
        return *this;
    }
    // Nothing comes from the content: the service is the ready object.
    [[nodiscard]] EngineFluentDescriptor& SetUseInstance() {
        this->implementationFactory = {};
        return *this;
    }

private:
    std::shared_ptr<ServiceFromContent> source = std::make_shared<ServiceFromContent>();  // shared with the factory
};

template <class T>
EngineFluentDescriptor<T> IServiceContainer::CreateEngineService() {
    return EngineFluentDescriptor<T>(*this);
}

}  // namespace Tambrel
