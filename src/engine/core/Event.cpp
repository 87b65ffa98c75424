/*
 * Keeps an event's handlers in a list that is copied, edited and swapped under a lock, so a raise
 * can walk the list it fetched without holding that lock. Adding, removing, subscribing and
 * clearing share this one edit step. A subscription holds the list only weakly, so it may end
 * after its event is gone.
 */
#include "engine/core/Event.h"

#include <algorithm>

namespace Engine::Details {

std::shared_ptr<Call> Call::Own(Call* made) { return std::shared_ptr<Call>(made); }

void Handlers::List::Change(const std::function<void(Entries& entries)>& edit) {
    std::shared_ptr<const Entries> old;  // handlers end after the lock, they may own anything
    std::lock_guard lock(mutex);
    auto changed = entries ? std::make_shared<Entries>(*entries) : std::make_shared<Entries>();
    edit(*changed);
    // An empty list is stored as null, which is what IsEmpty and the raises test for.
    if (changed->empty()) changed = nullptr;
    old = std::exchange(entries, std::move(changed));
}

void Handlers::Add(std::shared_ptr<Call> call) {
    if (!call) return;
    list->Change([&](Entries& entries) { entries.push_back({std::move(call), nullptr}); });
}

void Handlers::Remove(const std::shared_ptr<Call>& call) {
    if (!call) return;
    list->Change([&](Entries& entries) {
        const auto equal = [&](const Entry& entry) {
            return entry.call && (entry.call == call || entry.call->Equals(*call));
        };
        const auto last = std::find_if(entries.rbegin(), entries.rend(), equal);
        // The base of a reverse iterator lies one past its element, hence the step: with A, B, A
        // the last A goes and A, B stay.
        if (last != entries.rend()) entries.erase(std::next(last).base());
    });
}

Subscription Handlers::Subscribe(std::shared_ptr<Call> call) {
    auto active = std::make_shared<std::atomic<bool>>(true);
    list->Change([&](Entries& entries) { entries.push_back({std::move(call), active}); });
    // The flag falls first, so a raise still walking an older list skips this handler; erasing the
    // entry affects only later raises.
    return Subscription([weak = std::weak_ptr<List>(list), active] {
        *active = false;
        if (const auto list = weak.lock()) {
            list->Change([&](Entries& entries) {
                // The shared flag identifies the entry, so a handler subscribed twice loses only
                // the subscription that ended.
                std::erase_if(entries, [&](const Entry& entry) { return entry.active == active; });
            });
        }
    });
}

void Handlers::Clear() {
    list->Change([](Entries& entries) { entries.clear(); });
}

std::shared_ptr<const Handlers::Entries> Handlers::Now() const {
    std::lock_guard lock(list->mutex);
    return list->entries;
}

}  // namespace Engine::Details
