#pragma once
#include "engine/core/Event.h"

namespace Tambrel {

class IInAppUpdateChecker {
public:
    virtual ~IInAppUpdateChecker() = default;

    // Calls back with true, on the main thread, when the game may go on: never after a forced update was asked for.
    virtual void CheckForUpdates(Engine::Delegate<bool> callback = nullptr) = 0;
};

}  // namespace Tambrel
