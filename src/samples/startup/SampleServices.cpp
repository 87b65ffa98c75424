#include "samples/startup/SampleServices.h"

#include "framework/diagnostics/CustomDebug.h"
#include "framework/startup/InitQueueService.h"

using namespace Engine;

namespace Tambrel::Samples {

void ServiceA::Describe(Describer<ServiceA>& type) { InitQueueService<IServiceA>(type, 10); }
ENGINE_REGISTER(ServiceA);

ServiceA::ServiceA() { CustomDebug::Log("ServiceA::ctor"); }
void ServiceA::InitializeService(IServiceContainer&, OnComplete onComplete, OnError) {
    CustomDebug::Log("ServiceA:: register");
    onComplete();
}
void ServiceA::Test() { CustomDebug::Log("ServiceA::Test"); }

void ServiceAMock::Describe(Describer<ServiceAMock>& type) { InitQueueService<IServiceA>(type, 10); }
ENGINE_REGISTER(ServiceAMock);

void ServiceAMock::InitializeService(IServiceContainer&, OnComplete onComplete, OnError) { onComplete(); }
void ServiceAMock::Test() { CustomDebug::Log("ServiceAMock::Test"); }

void ServiceB::Describe(Describer<ServiceB>& type) { InitQueueService<IServiceB>(type, 1); }
ENGINE_REGISTER(ServiceB);

ServiceB::ServiceB() { CustomDebug::Log("ServiceB::ctor"); }
void ServiceB::InitializeService(IServiceContainer&, OnComplete onComplete, OnError) {
    CustomDebug::Log("ServiceB:: register");
    onComplete();
}
void ServiceB::Test() { CustomDebug::Log("ServiceB::Test"); }

void ServiceC::Describe(Describer<ServiceC>& type) {
    type.Base<Component>();
    InitQueueService<IServiceC>(type, -1);
}
ENGINE_REGISTER(ServiceC);

void ServiceC::InitializeService(IServiceContainer&, OnComplete onComplete, OnError) {
    CustomDebug::Log("ServiceC::registered");
    onComplete();
}

}  // namespace Tambrel::Samples
