#pragma once
#include "engine/core/Subscriptions.h"

#include <functional>
#include <string>

namespace Tambrel {

// Listens to the main events of the game and passes them on by name.
class GameWatcher {
public:
    // Events that come in every frame are passed on as quiet ones: they can be waited for, but aren't worth a line.
    using Notice = std::function<void(const std::string& event, const std::string& details, bool isQuiet)>;
    explicit GameWatcher(Notice notice);

private:
    template <class... Args>
    void Watch(const char* name, Engine::Event<Args...>& event, bool isQuiet = false);

    Notice notice;
    Engine::Subscriptions subscriptions;
};

}  // namespace Tambrel
