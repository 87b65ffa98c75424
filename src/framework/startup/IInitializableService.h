#pragma once
#include "engine/core/Event.h"
#include "framework/startup/InitializationStatus.h"

namespace Tambrel {

class IServiceContainer;

// A service that has something to do before others may use it.
class IInitializableService {
public:
    using OnComplete = Engine::Delegate<>;
    using OnError = Engine::Delegate<IInitializableService&, InitializationStatus>;

    virtual ~IInitializableService() = default;

    // Calls exactly one of the two, now or later, on the main thread. The container holds all services that started
    // earlier. After a Warning the start-up goes on; after any other status it ends.
    virtual void InitializeService(IServiceContainer& container, OnComplete onComplete, OnError onError) = 0;
};

}  // namespace Tambrel
