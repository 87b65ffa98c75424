#include "samples/startup/TestInitializationQueue.h"

#include "framework/diagnostics/CustomDebug.h"
#include "framework/services/Services.h"
#include "framework/startup/InitializationQueue.h"
#include "samples/startup/SampleServices.h"

using namespace Engine;

namespace Tambrel::Samples {

namespace {

void TryStartedServices() {
    if (auto* serviceA = Services::GetService<IServiceA>()) serviceA->Test();
    if (auto* serviceB = Services::GetService<IServiceB>()) serviceB->Test();
    const auto* serviceC = Services::GetService<IServiceC>();
    CustomDebug::Log("ServiceC is on the object '" + (serviceC ? serviceC->ObjectName() : "") + "'");
}

}  // namespace

void TestInitializationQueue::Describe(Describer<TestInitializationQueue>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(TestInitializationQueue, serviceCTemplate);
}
ENGINE_REGISTER(TestInitializationQueue);

void TestInitializationQueue::OnWake() {
    InitializationQueue::Instance()
        .AddService<ServiceA>()
        .AddService<ServiceB>()
        .AddService<ServiceC>(serviceCTemplate)
        .SetOnComplete(&TryStartedServices)
        .SetOnError([](const InitializableService&, InitializationStatus) {
            CustomDebug::LogError("Initialization queue failed!");
        })
        .Apply();
}

}  // namespace Tambrel::Samples
