#include "framework/startup/InitializationQueue.h"

#include "engine/core/Log.h"
#include "engine/scene/TreeCopy.h"
#include "framework/services/ServiceFromContent.h"
#include "framework/services/Services.h"
#include "framework/singletons/PerRun.h"
#include "framework/startup/InitializationQueueConfiguration.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

InitializationQueue& InitializationQueue::Instance() {
    static PerRun<InitializationQueue> instance;
    return *instance;
}

InitializationQueue& InitializationQueue::AddService(const Class& type, std::shared_ptr<Template> serviceTemplate,
                                                     std::shared_ptr<Asset> serviceAsset) {
    const auto* attribute = type.FindMark<InitQueueServiceAttribute>();
    if (!attribute) {
        throw ArgumentError("Type " + type.Name() + " must implement by InitQueueServiceAttribute attribute!");
    }
    configured.push_back(
        std::make_shared<Entry>(Entry{&type, *attribute, std::move(serviceTemplate), std::move(serviceAsset)}));
    ++servicesCount;
    return *this;
}

InitializationQueue& InitializationQueue::SetOnComplete(Delegate<> callback) {
    onComplete = std::move(callback);
    return *this;
}

InitializationQueue& InitializationQueue::SetOnError(Delegate<const Class&, InitializationStatus> callback) {
    onError = std::move(callback);
    return *this;
}

void InitializationQueue::Apply(const InitializationQueueConfiguration& configuration, AndroidTarget store) {
    for (const auto& binding : configuration.serviceBindings) {
        if (!binding.RunsOn(store)) continue;
        if (const Class* type = Class::Find(binding.serviceClass)) {
            AddService(*type, binding.serviceTemplate, binding.serviceAsset);
        } else {
            Log::Error("Type " + binding.serviceClass +
                       " doesn't exists. Check your Initialization Queue Configurator");
        }
    }
    Apply();
}

void InitializationQueue::Apply() {
    for (const auto& entry : std::exchange(configured, {})) {
        CreateInstance(*entry);
        if (entry->instance.IsSet()) waiting.push_back(entry);
        else Log::Warning("There is nothing to start for " + entry->type->Name() + ".");
    }
    std::ranges::stable_sort(waiting, {}, [](const auto& entry) { return entry->attribute.order; });
    StartNext();
}

void InitializationQueue::CreateInstance(Entry& entry) const {
    if (const ServiceInstance existing = Services::Container().FindImplementation(*entry.type); existing.IsSet()) {
        entry.instance = existing;
        entry.isRegistered = true;
    } else if (entry.serviceAsset) {
        entry.instance = ServiceOf(entry.serviceAsset, *entry.type);
    } else if (entry.serviceTemplate || entry.type->Is(ClassOf<Component>())) {
        SceneObject& object = entry.serviceTemplate ? Instantiate(entry.serviceTemplate->Root())
                                                    : SceneObject::Create(entry.type->Name());
        if (!entry.serviceTemplate) object.Add(*entry.type);
        entry.instance = ServiceOf(object, *entry.type);
    } else {
        entry.instance = entry.type->Create();
    }
}

// A service that starts at once doesn't start the next one from inside its own call: the loop does.
void InitializationQueue::StartNext() {
    if (isStarting) return;
    isStarting = true;
    while (!current && !isStopped) {
        if (waiting.empty()) {
            isStarting = false;
            return onComplete();
        }
        current = waiting.front();
        waiting.pop_front();
        Start(current);
    }
    isStarting = false;
}

void InitializationQueue::Start(std::shared_ptr<Entry> entry) {
    try {
        OnServicePreInit.Raise(*entry->type);
        auto* service = static_cast<IInitializableService*>(
            entry->type->Cast(entry->instance.Get(), ClassOf<IInitializableService>()));
        if (!service) return Complete(entry);
        service->InitializeService(
            Services::Container(), [this, entry] { Complete(entry); },
            [this, entry](IInitializableService&, InitializationStatus status) { Fail(entry, status); });
    } catch (...) {
        Log::Error(entry->type->Name() + ": " + MessageOf(std::current_exception()));
        Fail(entry, InitializationStatus::Failed);
    }
}

void InitializationQueue::Complete(std::shared_ptr<Entry> entry) {
    if (entry != current) return Log::Warning(entry->type->Name() + " has reported its start already.");
    try {
        Register(*entry);
    } catch (...) {
        Log::Error(entry->type->Name() + ": " + MessageOf(std::current_exception()));
        return Fail(entry, InitializationStatus::Failed);
    }
    current = nullptr;
    OnServicePostInit.Raise();
    StartNext();
}

void InitializationQueue::Fail(std::shared_ptr<Entry> entry, InitializationStatus status) {
    if (entry != current) return Log::Warning(entry->type->Name() + " has reported its start already.");
    if (status == InitializationStatus::Warning) {
        onError(*entry->type, status);
        return Complete(entry);
    }

    // The player sees a start that never ends, so this line is written in every build.
    Log::Error("The start-up has ended: " + entry->type->Name() + " reported " + NameOf(status) + ".");
    current = nullptr;
    waiting.clear();
    isStopped = true;
    onError(*entry->type, status);
}

void InitializationQueue::Register(Entry& entry) {
    if (entry.isRegistered) return;
    if (!entry.attribute.bindTo) return unboundServices.push_back(entry.instance);
    Services::Container().AddService({.implementationType = entry.type,
                                      .bindings = {{&entry.attribute.bindTo()}},
                                      .implementationInstance = entry.instance});
}

}  // namespace Tambrel
