#include "device/identity/AdvertisingIdentifierService.h"

#include "device/bridge/Utilities.h"
#include "device/bridge/XqAndroidJavaSingletone.h"
#include "engine/app/Application.h"
#include "engine/tasks/Waiting.h"
#include "framework/contracts/Device.h"
#include "framework/scheduling/Scheduler.h"
#include "framework/services/Services.h"
#include "framework/startup/InitQueueService.h"

using namespace Engine;

namespace Tambrel {

void AdvertisingIdentifierService::Describe(Describer<AdvertisingIdentifierService>& type) {
    InitQueueService<IAdvertisingIdentifier>(type, -20000);
}
ENGINE_REGISTER(AdvertisingIdentifierService);

void AdvertisingIdentifierService::InitializeService(IServiceContainer&, OnComplete onComplete, OnError) {
    GetAdvertisingIdentifier(nullptr);
    onComplete();
}

void AdvertisingIdentifierService::GetAdvertisingIdentifier(Callback callback, bool shouldResetCachedId) {
    if (shouldResetCachedId) advertisingIdentifier->clear();
    if (!advertisingIdentifier->empty()) return callback(std::string(*advertisingIdentifier));

    const auto deliver = [cache = advertisingIdentifier, callback](const std::string& identifier) {
        *cache = identifier;
        callback(identifier);
    };
    const auto onAnswer = [target = SchedulerTarget(this), deliver](const std::string& identifier) {
        Scheduler::Instance().CallMethodFromMainThread(target, std::bind_front(deliver, identifier));
    };
    if (!Application::RequestAdvertisingId(onAnswer)) deliver(AskStore());
}

std::string AdvertisingIdentifierService::AskStore() const {
    using Plugin = XqAndroidJavaSingletone<Utilities>;
    if (store == AndroidTarget::GooglePlay)
        return Plugin::CallStatic<std::string>(GetGooglePlayAdvertisingIdMethodName);
    if (store == AndroidTarget::Amazon) return Plugin::CallStatic<std::string>(GetAmazonAdvertisingIdMethodName);
    IHuaweiServices* huawei = store == AndroidTarget::Huawei ? Services::GetService<IHuaweiServices>() : nullptr;
    return huawei ? huawei->GetAdvertisingIdentifier().value_or(DefaultAdvertisingId) : DefaultAdvertisingId;
}

Task<std::string> AdvertisingIdentifierService::GetAdvertisingIdentifierAsync(int delay, bool shouldResetCachedId) {
    const std::shared_ptr<std::string> cache = advertisingIdentifier;
    const auto hasAnswer = std::make_shared<bool>(false);
    GetAdvertisingIdentifier([hasAnswer](const std::string&) { *hasAnswer = true; }, shouldResetCachedId);
    while (!*hasAnswer) co_await Delay(static_cast<float>(delay) / 1000);
    co_return *cache;
}

}  // namespace Tambrel
