#include "framework/startup/ServicesInitializer.h"

#include "engine/core/Log.h"
#include "engine/tasks/Waiting.h"
#include "framework/diagnostics/CustomDebug.h"
#include "framework/scheduling/Scheduler.h"
#include "framework/services/Services.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

ServicesInitializer::~ServicesInitializer() {
    if (auto* scheduler = Services::GetService<IScheduler>()) scheduler->UnscheduleAllMethodForTarget(this);
}

void ServicesInitializer::AvailableServices_OnCollectionChanged(IInitializable&, bool) {}

std::vector<IInitializable*> ServicesInitializer::AvailableServices() const {
    std::lock_guard lock(mutex);
    return availableServices;
}

void ServicesInitializer::Initialize(const std::vector<IInitializable*>& services) {
    if (services.empty()) {
        BeforeInitializationCallback(InitializationStatus::None);
        initialized.Raise(InitializationStatus::None);
        return;
    }
    std::vector<IInitializable*> batch;
    {
        std::lock_guard lock(mutex);
        if (initializingServices.empty()) isAnyServiceInitializationFailed = false;
        for (IInitializable* service : services) {
            if (std::ranges::find(initializingServices, service) != initializingServices.end()) continue;
            batch.push_back(service);
            initializingServices.push_back(service);
        }
    }
    // A privacy manager asks the player and passes the answer on itself. Without one consent counts as given.
    const bool isConsentGiven = Services::PrivacyManager() == nullptr;
    StartOneByOne(std::move(batch), isConsentGiven);
}

Task<> ServicesInitializer::StartOneByOne(std::vector<IInitializable*> services, bool isConsentGiven) {
    for (IInitializable* service : services) {
        static std::atomic<int> workerStarts = 0;
        const bool isAsync = service->IsAsyncInitializationEnabled();
        std::string taskNumber;
        try {
            if (isAsync) {
                service->PreInitialize();
                taskNumber = std::to_string(++workerStarts);
                co_await RunOnWorker([this, service, isConsentGiven] { Start(*service, isConsentGiven); });
            } else {
                Start(*service, isConsentGiven);
            }
        } catch (...) {
            const std::string why = MessageOf(std::current_exception());
            if (isAsync) CustomDebug::LogFormat("Task {0} Exception Message {1}with StackTrace ", taskNumber, why);
            else Log::Error("A service could not start: " + why);
            OnServiceInitialized(*service, InitializationStatus::Failed);
        }
    }
}

void ServicesInitializer::Start(IInitializable& service, bool isConsentGiven) {
    if (isConsentGiven) service.SetUserConsent(true);
    {
        std::lock_guard lock(mutex);
        reports[&service] =
            service.OnServiceInitialized().Subscribe({this, &ServicesInitializer::OnServiceInitialized});
    }
    service.Initialize();
}

void ServicesInitializer::OnServiceInitialized(IInitializable& service, InitializationStatus status) {
    std::lock_guard lock(mutex);
    const auto known = std::ranges::find(availableServices, &service);
    const bool wasAvailable = known != availableServices.end();
    const bool isAvailable = status != InitializationStatus::Failed && status != InitializationStatus::Skipped;
    if (status == InitializationStatus::Failed) {
        isAnyServiceInitializationFailed = true;
        const Class* type = Class::FindByType(typeid(service));
        CustomDebug::LogError("Service " + (type ? type->Name() : "") + " initialized with status Failed");
    }
    if (isAvailable && !wasAvailable) availableServices.push_back(&service);
    if (!isAvailable && wasAvailable) availableServices.erase(known);
    if (isAvailable != wasAvailable) AvailableServices_OnCollectionChanged(service, isAvailable);

    std::erase(initializingServices, &service);
    if (!initializingServices.empty()) return;
    const auto result = isAnyServiceInitializationFailed ? InitializationStatus::Failed : InitializationStatus::Success;
    Scheduler::Instance().CallMethodFromMainThread(this, [this, result] { Finish(result); });
}

void ServicesInitializer::Finish(InitializationStatus status) {
    BeforeInitializationCallback(status);
    initialized.Raise(status);
    AfterInitializationCallback(status);
}

}  // namespace Tambrel
