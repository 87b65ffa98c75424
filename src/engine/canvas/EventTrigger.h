#pragma once
#include "engine/canvas/PointerEvents.h"
#include "engine/core/Event.h"

namespace Engine {

ENGINE_ENUM(PointerEventKind, int, Down = 0, Up, Exit, Click, DragBegin, Drag, DragEnd)

// Hands the pointer events of its object to entries that code adds:
//
//     tapArea->Add(PointerEventKind::Down, {this, &ShootingScreen::Fire});
class EventTrigger final : public Component {
public:
    static void Describe(Describer<EventTrigger>& type) { type.Base<Component>(); }

    using Entry = Delegate<const PointerEvent&>;
    void Add(PointerEventKind kind, Entry entry);
    void Remove(PointerEventKind kind, const Entry& entry);
    void Clear();  // also the entries of others

    // Events without an entry go to the nearest object above that takes them.
    bool Has(PointerEventKind kind) const;
    void Raise(PointerEventKind kind, const PointerEvent& event);

private:
    Event<const PointerEvent&> events[7];
};

}  // namespace Engine
