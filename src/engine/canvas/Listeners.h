#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Engine {

void LogListenerError(const Component* widget);  // inside a catch

// Calls everyone who listens to a widget. An error in one is logged with the widget's path, and the others still hear
// of it.
template <class... Args>
void TellListeners(const Component& widget, const Event<Args...>& event, std::type_identity_t<Args>... args) {
    const Ref<const Component> source = &widget;
    event.RaiseToEach([&] { LogListenerError(source.Get()); }, args...);
}

}  // namespace Engine
