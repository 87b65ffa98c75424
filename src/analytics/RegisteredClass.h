#pragma once
#include "engine/describe/Class.h"

namespace Analytics {

// The object's own class, which A/B data and back ends are filed under. An error when it isn't registered.
template <class Interface>
const Engine::Class& RegisteredClassOf(const Interface& object) {
    if (const Engine::Class* known = Engine::Class::FindByType(typeid(object))) return *known;
    for (const Engine::Class* type : Engine::Class::AllThatAre<Interface>()) {
        if (type->Type() == typeid(object)) return *type;
    }
    throw Engine::ArgumentError("The class of this " + Engine::ClassOf<Interface>().Name() + " isn't registered.");
}

}  // namespace Analytics
