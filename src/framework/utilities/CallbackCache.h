#pragma once
#include "engine/core/Event.h"

#include <algorithm>
#include <map>
#include <string>

namespace Tambrel {

// Who waits for the answer to a question that is under way, by the question's key. Each is called once.
template <class T>
class CallbackCache {
public:
    using Callback = Engine::Delegate<const T&>;

    // Unless an equal one waits there already.
    void AddCallback(const std::string& key, Callback callback) {
        std::vector<Callback>& waiting = callbacks[key];
        if (std::ranges::find(waiting, callback) == waiting.end()) waiting.push_back(std::move(callback));
    }

    // False when nobody waits. One that a callback adds waits for the next answer. After an error all go on waiting.
    bool Call(const std::string& key, const T& argument) {
        const auto called = callbacks.extract(key);
        if (!called) return false;
        try {
            for (const Callback& callback : called.mapped()) callback(argument);
        } catch (...) {
            for (const Callback& added : std::exchange(callbacks[key], called.mapped())) AddCallback(key, added);
            throw;
        }
        return true;
    }

    bool DoesCallersExist(const std::string& key) const { return callbacks.contains(key); }
    void RemoveAll(const std::string& key) { callbacks.erase(key); }

private:
    std::map<std::string, std::vector<Callback>> callbacks;
};

}  // namespace Tambrel
