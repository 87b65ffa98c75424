#pragma once
#include "engine/describe/Class.h"
#include "framework/startup/IInitializableService.h"

namespace Tambrel {

// Ends the start-up for good, with a popup that says so, where the A/B values switch the game off.
class RemoteAvailabilityService final : public IInitializableService {
public:
    static void Describe(Engine::Describer<RemoteAvailabilityService>& type);

    void InitializeService(IServiceContainer& container, OnComplete onComplete, OnError onError) override;
};

}  // namespace Tambrel
