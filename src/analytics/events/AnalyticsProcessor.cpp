/*
 * Starts the analytics back ends and routes reports to them. InitializeService subscribes to the
 * end of the start and calls Initialize, which hands out the installation data, waits for the
 * device id and then lets ServicesInitializer start the back ends. Each back end that becomes
 * available is entered in a table by its class, and the sending methods look up their receivers
 * there. The table is read and changed under routingMutex, but the back ends are called without
 * it.
 */
#include "analytics/events/AnalyticsProcessor.h"

#include "analytics/RegisteredClass.h"
#include "analytics/events/BackEndNames.h"
#include "analytics/events/CommonGameAnalyticsTracker.h"
#include "device/identity/DeviceInfo.h"
#include "engine/core/DateTime.h"
#include "engine/core/Digest.h"
#include "framework/contracts/AbTests.h"
#include "framework/diagnostics/CustomDebug.h"
#include "framework/services/Services.h"
#include "framework/startup/InitQueueService.h"
#include "host/storage/PersistentStorage.h"

#include <ctime>

using namespace Engine;
using namespace Tambrel;
using Host::PersistentStorage;

namespace Analytics {

namespace {

// "12/31/2024 23:05:09"
std::string InstallDateOfNow() {
    // The date is in UTC. gmtime_r fills the local parts instead of a buffer shared between
    // threads, and strftime returns the number of characters written, 19 for the example, which
    // becomes the length of the string.
    const std::time_t now = DateTime::UtcNow().ToUnixSeconds();
    std::tm parts{};
    char text[32];
    return {text, std::strftime(text, sizeof text, "%m/%d/%Y %H:%M:%S", gmtime_r(&now, &parts))};
}

}  // namespace

void AnalyticsProcessor::Describe(Describer<AnalyticsProcessor>& type) {
    InitQueueService<IAnalyticsProcessor>(type, 1);
}
ENGINE_REGISTER(AnalyticsProcessor);

InstallData AnalyticsProcessor::GetInstallData() {
    InstallData data{PersistentStorage::Get(InstallUidKey), PersistentStorage::Get(InstallDateKey)};
    // Both values must be there. If either is missing both are made anew, so that the identifier
    // and the date always come from the same moment.
    if (!data.uid.empty() && !data.date.empty()) return data;
    data = {RandomIdentifier(), InstallDateOfNow()};
    PersistentStorage::Set(InstallUidKey, data.uid);
    PersistentStorage::Set(InstallDateKey, data.date);
    return data;
}

void AnalyticsProcessor::InitializeService(IServiceContainer& container, OnComplete onComplete, OnError onError) {
    const auto* settings = container.GetService<IAnalyticsManagerSettings>();
    // Without settings there is no list of back ends, so the start fails here and Initialize isn't
    // called.
    if (!settings) return onError(*this, InitializationStatus::Failed);
    // Subscribes before Initialize is called, because an end reported within that call would
    // otherwise be missed.
    startEnded = initialized.Subscribe([this, onComplete, onError](InitializationStatus status) {
        // The subscription ends with the first status, so the caller gets one answer even if the
        // event is raised again.
        startEnded.End();
        // A warning goes to onError too, together with its status, so the caller can tell it from
        // a failure.
        if (status == InitializationStatus::Warning || status == InitializationStatus::Failed) onError(*this, status);
        else onComplete();
    });
    Initialize(settings->Services());
}

void AnalyticsProcessor::Initialize(const std::vector<std::shared_ptr<IAnalyticsService>>& services) {
    // Keeps shared ownership of the back ends, since the routing table and ServicesInitializer
    // work with raw pointers to them.
    backEnds.insert(backEnds.end(), services.begin(), services.end());
    const InstallData installData = GetInstallData();
    CustomDebug::Log("Install Data: uid " + installData.uid + ", date " + installData.date);
    // Each back end has its installation data before the device id is requested, and so before it
    // is started.
    for (const auto& service : services) service->SetInstallData(installData);

    // The id comes through a callback, which may run after this method has returned. The list is
    // therefore captured by value; this object has to outlive the request.
    DeviceInfo::RequestDeviceId([this, services](const std::string& deviceId) {
        std::vector<IInitializable*> toStart;
        for (const auto& service : services) {
            service->SetDeviceId(deviceId);
            toStart.push_back(service.get());
        }
        // Starts the back ends only now, when each of them has been given the device id.
        ServicesInitializer::Initialize(toStart);
    });
}

// The base class goes first. The tracker is started whatever the status is, even after a failed
// start.
void AnalyticsProcessor::AfterInitializationCallback(InitializationStatus status) {
    ServicesInitializer::AfterInitializationCallback(status);
    CommonGameAnalyticsTracker::Initialize();
}

// Keeps the routing table in step with the back ends that are available. A service that isn't an
// analytics back end is ignored.
void AnalyticsProcessor::AvailableServices_OnCollectionChanged(IInitializable& service, bool isAvailable) {
    auto* backEnd = dynamic_cast<IAnalyticsService*>(&service);
    if (!backEnd) return;
    // The address of the class object is the key, so a lookup has to use the same registered class
    // and not one of its bases.
    const Class* type = &RegisteredClassOf(*backEnd);
    std::lock_guard lock(routingMutex);
    if (isAvailable) availableAnalyticsServices[type] = backEnd;
    else availableAnalyticsServices.Remove(type);
}

IAnalyticsService* AnalyticsProcessor::GetService(const Class& type) {
    std::lock_guard lock(routingMutex);
    // Find gives the address of the stored pointer, so it is dereferenced while the lock still
    // keeps the table from changing.
    if (IAnalyticsService** service = availableAnalyticsServices.Find(&type)) return *service;
    CustomDebug::LogWarning("Service with type " + type.Name() + " is empty");
    return nullptr;
}

bool AnalyticsProcessor::HasService(const Class& type) const {
    std::lock_guard lock(routingMutex);
    return availableAnalyticsServices.Contains(&type);
}

// The caller must hold routingMutex, because this method may set eventsSamplingService. A name is
// kept back only if blocking is enabled for the module and the module's list contains the name;
// without a sampling service all names pass.
bool AnalyticsProcessor::IsEventSendingAvailable(const Class& type, Text name) {
    // Asks again at each call until the service is there, as reports can come before the sampling
    // has been made.
    if (!eventsSamplingService) eventsSamplingService = Services::EventsSamplingService();
    if (!eventsSamplingService) return true;
    const std::string module = FullNameOfBackEnd(type);
    return !eventsSamplingService->IsBlockingEventsEnabledForModule(module) ||
           !std::ranges::count(eventsSamplingService->FindBlockedEventsListForModule(module), name);
}

// Collects the receivers under the lock and leaves the sending to the caller. A back end that
// called the processor again while the lock was held would block on the mutex, which isn't
// recursive.
std::vector<IAnalyticsService*> AnalyticsProcessor::ReceiversOf(Text name) {
    std::lock_guard lock(routingMutex);
    std::vector<IAnalyticsService*> receivers;
    for (const auto& [type, service] : availableAnalyticsServices) {
        if (IsEventSendingAvailable(*type, name)) receivers.push_back(service);
    }
    return receivers;
}

IAnalyticsService* AnalyticsProcessor::ReceiverOf(const Class& type, Text name, const char* whatFails) {
    std::lock_guard lock(routingMutex);
    // Sampling is asked before the table, so a blocked name for a missing back end is dropped
    // without an error in the log.
    if (!IsEventSendingAvailable(type, name)) return nullptr;
    if (IAnalyticsService** service = availableAnalyticsServices.Find(&type)) return *service;
    // The brackets form a std::string first, because two plain character pointers can't be added.
    // The text begins, for example, "Can't send event to service with type".
    CustomDebug::LogError(whatFails + (" service with type " + type.Name()) + ". Service is not available");
    return nullptr;
}

void AnalyticsProcessor::SendEvent(Text eventName, const EventParameters& parameters) {
    for (IAnalyticsService* service : ReceiversOf(eventName)) service->SendEvent(eventName, parameters);
}

void AnalyticsProcessor::SendEvent(const Class& type, Text eventName, const EventParameters& parameters) {
    if (auto* service = ReceiverOf(type, eventName, "Can't send event to")) service->SendEvent(eventName, parameters);
}

void AnalyticsProcessor::SendConversionEvent(Text eventName, const ConversionParameters& parameters) {
    for (IAnalyticsService* service : ReceiversOf(eventName)) service->SendConversionEvent(eventName, parameters);
}

void AnalyticsProcessor::SendConversionEvent(const Class& type, Text eventName,
                                             const ConversionParameters& parameters) {
    if (auto* service = ReceiverOf(type, eventName, "Can't send conversion event to")) {
        service->SendConversionEvent(eventName, parameters);
    }
}

// Sampling looks at the event name alone; the impression's data and revenue play no part in the
// choice of receivers.
void AnalyticsProcessor::SendImpressionEvent(Text eventName, Text impressionJsonData, Text adIdentifier, float revenue,
                                             Text sessionId) {
    for (IAnalyticsService* service : ReceiversOf(eventName)) {
        service->SendImpressionEvent(eventName, impressionJsonData, adIdentifier, revenue, sessionId);
    }
}

void AnalyticsProcessor::SendImpressionEvent(const Class& type, Text eventName, Text impressionJsonData,
                                             Text adIdentifier, float revenue, Text sessionId) {
    if (auto* service = ReceiverOf(type, eventName, "Can't send impression event to")) {
        service->SendImpressionEvent(eventName, impressionJsonData, adIdentifier, revenue, sessionId);
    }
}

// Property names are checked against the same lists of blocked names as event names, so an entry
// there stops an event and a property that share a name.
void AnalyticsProcessor::SetUserProperty(Text name, Text value) {
    for (IAnalyticsService* service : ReceiversOf(name)) service->SetUserProperty(name, value);
}

void AnalyticsProcessor::SetUserProperty(const Class& type, Text name, Text value) {
    if (auto* service = ReceiverOf(type, name, "Can't set property in")) service->SetUserProperty(name, value);
}

}  // namespace Analytics
