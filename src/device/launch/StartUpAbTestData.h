#pragma once
#include "engine/core/Log.h"
#include "framework/contracts/AbTests.h"

namespace Tambrel {

// The A/B values for a check at launch. Without them the check goes by the defaults: it must come to an end.
template <class T>
T StartUpAbTestData(IAbTestService* service) {
    try {
        if (service) return service->GetTestData<T>();
    } catch (const Engine::Error& error) {
        Engine::Log::Error("The start goes on without " + Engine::ClassOf<T>().Name() + ": " + error.what());
    }
    return T();
}

}  // namespace Tambrel
