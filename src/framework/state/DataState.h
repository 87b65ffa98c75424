#pragma once
#include "engine/core/Event.h"

#include <any>
#include <map>
#include <string>

namespace Tambrel {

// Values of any kind under dotted paths, and who listens to them. A path may hold a value and have others below it.
class DataState {
public:
    using UpdateCallback = Engine::Delegate<const std::any&, const std::any&>;  // the old value and the new one

    const std::any* Find(const std::string& path) const;
    // Tells the listeners of exactly this path, also when nothing has changed. They hear `zero` as the old value of a
    // path that had none.
    void Set(const std::string& path, const std::any& value, const std::any& zero);
    // With all below it. A path without a value keeps what is below.
    void Remove(const std::string& path);

    [[nodiscard]] Engine::Subscription AddListener(const std::string& path, UpdateCallback callback);
    void Listen(std::string groupName) { currentGroup = std::move(groupName); }  // of listeners added from now on
    void Stop(const std::string& groupName);                                     // ends all of that group

private:
    std::map<std::string, std::any> values;  // in order, so what is below a path follows it
    std::map<std::string, Engine::Event<const std::any&, const std::any&>> listeners;
    std::multimap<std::string, std::weak_ptr<Engine::Subscription>> groups;
    std::string currentGroup = "default";
};

}  // namespace Tambrel
