#pragma once
#include "device/identity/IAdvertisingIdentifier.h"
#include "engine/describe/Class.h"
#include "framework/PlatformInfo.h"
#include "framework/startup/IInitializableService.h"

namespace Tambrel {

// Asks the engine, and where that has no answer, the store that the build is for. The start-up doesn't wait for it.
class AdvertisingIdentifierService final : public IAdvertisingIdentifier, public IInitializableService {
public:
    static constexpr const char* DefaultAdvertisingId = "00000000-0000-0000-0000-000000000000";
    static constexpr const char* GetAmazonAdvertisingIdMethodName = "UtilitiesGetAmazonAdvertisingId";
    static constexpr const char* GetGooglePlayAdvertisingIdMethodName = "UtilitiesGetGooglePlayAdvertisingId";

    static void Describe(Engine::Describer<AdvertisingIdentifierService>& type);

    AdvertisingIdentifierService() = default;
    explicit AdvertisingIdentifierService(AndroidTarget store) : store(store) {}

    void InitializeService(IServiceContainer& container, OnComplete onComplete, OnError onError) override;

    void GetAdvertisingIdentifier(Callback callback, bool shouldResetCachedId = false) override;
    Engine::Task<std::string> GetAdvertisingIdentifierAsync(int delay = 250, bool shouldResetCachedId = false) override;

private:
    std::string AskStore() const;

    AndroidTarget store = PlatformInfo::AndroidTarget;
    std::shared_ptr<std::string> advertisingIdentifier = std::make_shared<std::string>();  // an answer may outlast this
};

}  // namespace Tambrel
