#include "framework/state/DataState.h"

using namespace Engine;

namespace Tambrel {

const std::any* DataState::Find(const std::string& path) const {
    const auto found = values.find(path);
    return found == values.end() ? nullptr : &found->second;
}

void DataState::Set(const std::string& path, const std::any& value, const std::any& zero) {
    const std::any old = std::exchange(values[path], value);
    if (const auto found = listeners.find(path); found != listeners.end()) {
        found->second.Raise(old.has_value() ? old : zero, value);
    }
}

void DataState::Remove(const std::string& path) {
    if (!values.erase(path)) return;
    const std::string below = path + ".";
    auto last = values.lower_bound(below);
    while (last != values.end() && last->first.starts_with(below)) last = values.erase(last);
}

Subscription DataState::AddListener(const std::string& path, UpdateCallback callback) {
    const auto listening = std::make_shared<Subscription>(listeners[path].Subscribe(std::move(callback)));
    std::erase_if(groups, [](const auto& member) { return member.second.expired(); });
    groups.emplace(currentGroup, listening);
    return Subscription([listening] { listening->End(); });
}

void DataState::Stop(const std::string& groupName) {
    while (const auto member = groups.extract(groupName)) {
        if (const auto listening = member.mapped().lock()) listening->End();
    }
}

}  // namespace Tambrel
