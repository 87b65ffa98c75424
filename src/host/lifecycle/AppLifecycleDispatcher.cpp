/*
 * Keeps handlers sorted and calls an action on each, forward or backward. While a pass is open the
 * sorted list stays untouched, so the loops can't lose their place: Add and Remove only note their
 * descriptors in two waiting lists. The end of the outermost pass replays those through the same
 * two methods. A handler added during a pass is therefore first called in a later one.
 */
#include "host/lifecycle/AppLifecycleDispatcher.h"

#include "engine/core/Errors.h"

#include <algorithm>
#include <utility>

namespace Host {

// Ends also when a handler fails.
class AppLifecycleDispatcher::Pass {
public:
    explicit Pass(AppLifecycleDispatcher& dispatcher) : dispatcher(dispatcher) { dispatcher.BeginEnumerate(); }
    ~Pass() { dispatcher.EndEnumerate(); }

private:
    AppLifecycleDispatcher& dispatcher;
};

void AppLifecycleDispatcher::Add(Descriptor descriptor) {
    if (!descriptor) throw Engine::ArgumentMissing("descriptor");
    // Duplicates aren't looked for yet; that happens when EndEnumerate calls Add again.
    if (passesInProgress > 0) return descriptorsToAdd.push_back(std::move(descriptor));
    if (Contains(descriptor->Handler())) return;
    // Stops at the first descriptor that sorts strictly later, so equals keep the order in which
    // they were added. Within one layer, a new 5 among 0, 5, 7 goes in just before the 7.
    const auto later = std::ranges::find_if(descriptors, [&](const Descriptor& other) {
        return AppLifecycleHandlerDescriptorComparer::Compare(*descriptor, *other) < 0;
    });
    descriptors.insert(later, std::move(descriptor));
}

void AppLifecycleDispatcher::Remove(Descriptor descriptor) {
    if (passesInProgress > 0) descriptorsToRemove.push_back(std::move(descriptor));
    else std::erase(descriptors, descriptor);
}

void AppLifecycleDispatcher::Remove(const IAppLifecycleHandler& handler) {
    if (Descriptor descriptor; TryGetDescriptor(handler, descriptor)) Remove(std::move(descriptor));
}

bool AppLifecycleDispatcher::Contains(const Descriptor& descriptor) const {
    return std::ranges::find(descriptors, descriptor) != descriptors.end();
}

bool AppLifecycleDispatcher::Contains(const IAppLifecycleHandler& handler) const {
    Descriptor descriptor;
    return TryGetDescriptor(handler, descriptor);
}

bool AppLifecycleDispatcher::TryGetDescriptor(const IAppLifecycleHandler& handler, Descriptor& descriptor) const {
    // Handlers are matched by address, so two equal but separate objects count as two.
    const auto found =
        std::ranges::find_if(descriptors, [&](const Descriptor& one) { return &one->Handler() == &handler; });
    descriptor = found == descriptors.end() ? nullptr : *found;
    return descriptor != nullptr;
}

void AppLifecycleDispatcher::EnumerateForward(const Action& action) {
    if (!action) return;
    const Pass pass(*this);
    for (const Descriptor& descriptor : descriptors) action(descriptor->Handler());
}

void AppLifecycleDispatcher::EnumerateBackward(const Action& action) {
    if (!action) return;
    const Pass pass(*this);
    // The test lowers i before the body uses it: with three descriptors i runs 2, 1, 0, and with
    // none the body is skipped.
    for (size_t i = descriptors.size(); i-- > 0;) action(descriptors[i]->Handler());
}

void AppLifecycleDispatcher::EnumerateBackwardSafely(const Action& action,
                                                     std::vector<std::exception_ptr>& exceptions) {
    if (!action) return;
    // The error is caught around the single call, inside the pass, so EnumerateBackward never sees
    // it and goes on to the next handler.
    EnumerateBackward([&](IAppLifecycleHandler& handler) {
        try {
            action(handler);
        } catch (...) {
            exceptions.push_back(std::current_exception());
        }
    });
}

void AppLifecycleDispatcher::EndEnumerate() {
    if (passesInProgress == 0 || --passesInProgress > 0) return;
    // The count is 0 by now, so these calls change the list at once. Removals must come first: a
    // handler removed and added anew in one pass would otherwise still be found by Add, ignored,
    // and then removed.
    for (const Descriptor& descriptor : std::exchange(descriptorsToRemove, {})) Remove(descriptor);
    for (const Descriptor& descriptor : std::exchange(descriptorsToAdd, {})) Add(descriptor);
}

}  // namespace Host
