#pragma once
#include "engine/core/Event.h"
#include "engine/tasks/Task.h"

#include <string>

namespace Tambrel {

// Who the player is to advertisers. It is looked up once, unless the cached one is reset or was empty.
class IAdvertisingIdentifier {
public:
    using Callback = Engine::Delegate<const std::string&>;

    virtual ~IAdvertisingIdentifier() = default;

    // Calls back at once, or later on the main thread.
    virtual void GetAdvertisingIdentifier(Callback callback, bool shouldResetCachedId = false) = 0;
    // Looks for the answer every `delay` milliseconds.
    virtual Engine::Task<std::string> GetAdvertisingIdentifierAsync(int delay = 250,
                                                                    bool shouldResetCachedId = false) = 0;
};

}  // namespace Tambrel
