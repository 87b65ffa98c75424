#include "framework/startup/InitializationQueue.h"

#include "engine/core/Log.h"
#include "engine/core/Run.h"
#include "engine/scene/TreeCopy.h"
#include "framework/diagnostics/CustomDebug.h"
#include "framework/extensions/ListExtensions.h"
#include "framework/services/ServiceFromContent.h"
#include "framework/services/Services.h"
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
        std::make_shared<Entry>(Entry{{&type}, *attribute, std::move(serviceTemplate), std::move(serviceAsset)}));
    ++servicesCount;
    return *this;
}

InitializationQueue& InitializationQueue::SetOnComplete(Delegate<> callback) {
    onComplete = std::move(callback);
    return *this;
}

InitializationQueue& InitializationQueue::SetOnError(
    Delegate<const InitializableService&, InitializationStatus> callback) {
    onError = std::move(callback);
    return *this;
}

void InitializationQueue::Apply(const InitializationQueueConfiguration& configuration, AndroidTarget store) {
    for (const auto& binding : configuration.serviceBindings) {
        if (!binding.RunsOn(store)) continue;
        if (const Class* type = Class::Find(binding.serviceClass)) {
            AddService(*type, binding.serviceTemplate, binding.serviceAsset);
        } else {
            CustomDebug::LogError("Type " + binding.serviceClass +
                                  " doesn't exists. Check your Initialization Queue Configurator");
        }
    }
    Apply();
}

void InitializationQueue::Apply() {
    for (const auto& entry : std::exchange(configured, {})) {
        CreateInstance(*entry);
        if (entry->registerable.IsSet()) waiting.push_back(entry);
    }
    std::ranges::stable_sort(waiting, {}, [](const auto& entry) { return entry->attribute.order; });
    StartNext();
}

bool InitializationQueue::TakeExisting(Entry& entry) {
    const ServiceInstance existing = Services::Container().FindImplementation(*entry.serviceType);
    entry.isRegistered = existing.IsSet();
    if (entry.isRegistered) entry.registerable = existing;
    return entry.isRegistered;
}

void InitializationQueue::CreateInstance(Entry& entry) const {
    if (TakeExisting(entry)) return;
    if (entry.serviceAsset && !entry.serviceTemplate) {
        entry.registerable = ServiceOf(entry.serviceAsset, *entry.serviceType);
    } else if (entry.serviceTemplate || entry.serviceType->Is(ClassOf<Component>())) {
        SceneObject& object = entry.serviceTemplate ? Instantiate(entry.serviceTemplate->Root())
                                                    : SceneObject::Create(entry.serviceType->Name());
        if (!entry.serviceTemplate) object.Add(*entry.serviceType);
        entry.registerable = ServiceOf(object, *entry.serviceType);
    } else {
        entry.registerable = entry.serviceType->Create();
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
        current = ListExtensions::Dequeue(waiting);
        Start(current);
    }
    isStarting = false;
}

void InitializationQueue::Start(std::shared_ptr<Entry> entry) {
    const Class& type = *entry->serviceType;
    try {
        TakeExisting(*entry);  // an earlier service may have needed it meanwhile
        OnServicePreInit.Raise(*entry);
        auto* service = entry->As<IInitializableService>();
        if (!service) return Complete(type);
        // The service may keep these for good, so they have no share in it.
        service->InitializeService(
            Services::Container(), [this, &type] { Complete(type); },
            [this, &type](IInitializableService&, InitializationStatus status) { Fail(type, status); });
    } catch (...) {
        Log::Error(type.Name() + ": " + MessageOf(std::current_exception()));
        Fail(type, InitializationStatus::Failed);
    }
}

bool InitializationQueue::IsStarting(const Class& service) const {
    if (current && current->serviceType == &service) return true;
    Log::Warning(service.Name() + " has reported its start already.");
    return false;
}

void InitializationQueue::Complete(const Class& service) {
    if (!IsStarting(service)) return;
    try {
        Register(*current);
    } catch (...) {
        Log::Error(service.Name() + ": " + MessageOf(std::current_exception()));
        return Fail(service, InitializationStatus::Failed);
    }
    current = nullptr;
    OnServicePostInit.Raise();
    StartNext();
}

void InitializationQueue::Fail(const Class& service, InitializationStatus status) {
    if (!IsStarting(service)) return;
    const std::shared_ptr<Entry> entry = current;
    if (status == InitializationStatus::Warning) {
        onError(*entry, status);
        return Complete(service);
    }

    // The player sees a start that never ends, so this line is written in every build.
    Log::Error("The start-up has ended: " + service.Name() + " reported " + NameOf(status) + ".");
    current = nullptr;
    waiting.clear();
    isStopped = true;
    onError(*entry, status);
}

void InitializationQueue::Register(Entry& entry) {
    if (entry.isRegistered) return;
    if (!entry.attribute.bindTo) return unboundServices.push_back(entry.registerable);
    try {
        Services::Container()
            .CreateService(*entry.serviceType)
            .SetImplementationInstance(entry.registerable)
            .BindTo(entry.attribute.bindTo())
            .AsSingleton();
    } catch (const InvalidOperation&) {
        // Somebody, perhaps on another thread, has needed it during its start. Ours may still be inside its call.
        unboundServices.push_back(entry.registerable);
        const bool needsNoStart = !entry.As<IInitializableService>();
        if (needsNoStart) Services::Container().GetService(entry.attribute.bindTo());  // waits until it is made
        if (!TakeExisting(entry)) throw;
    }
}

}  // namespace Tambrel
