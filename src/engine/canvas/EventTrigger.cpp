#include "engine/canvas/EventTrigger.h"

#include "engine/canvas/Listeners.h"

namespace Engine {

ENGINE_REGISTER(EventTrigger);

void EventTrigger::Add(PointerEventKind kind, Entry entry) { events[static_cast<int>(kind)].Add(std::move(entry)); }

void EventTrigger::Remove(PointerEventKind kind, const Entry& entry) { events[static_cast<int>(kind)].Remove(entry); }

void EventTrigger::Clear() {
    for (auto& event : events) event.Clear();
}

bool EventTrigger::Has(PointerEventKind kind) const { return !events[static_cast<int>(kind)].IsEmpty(); }

void EventTrigger::Raise(PointerEventKind kind, const PointerEvent& event) {
    TellListeners(*this, events[static_cast<int>(kind)], event);
}

}  // namespace Engine
