#pragma once
#include "engine/core/Event.h"
#include "framework/startup/InitializationStatus.h"

namespace Tambrel {

// One of several services that start together, such as the ad networks behind the advertising manager.
class IInitializable {
public:
    virtual ~IInitializable() = default;

    // Raised once when the start has ended, from any thread.
    virtual Engine::Event<IInitializable&, InitializationStatus>& OnServiceInitialized() = 0;

    // Whether `Initialize` takes long and may run on a worker. What must happen on the main thread goes before it.
    virtual bool IsAsyncInitializationEnabled() const = 0;
    virtual void PreInitialize() = 0;
    virtual void SetUserConsent(bool isConsentAvailable) = 0;
    virtual void Initialize() = 0;
};

// Tells how the start of all of them ended.
class IInitializationResultNotifier {
public:
    virtual ~IInitializationResultNotifier() = default;
    virtual Engine::Event<InitializationStatus>& OnInitialized() = 0;
};

}  // namespace Tambrel
