#pragma once
#include "engine/scene/SceneObject.h"

#include <string>

// `Get`, `GetBelow` and `GetAbove` for a component that code can't do without. When a template has left it out, that
// is a fault of the content (`ContentProblem::Raise`), told with the template's file.
//
//     Need<Animator>(*this).SetTrigger("Fly");
namespace Engine {

// For whatever else a template has got wrong about this object.
[[noreturn]] void BlameTemplateOf(const SceneObject& object, std::string field, std::string message);

namespace Details {

inline const SceneObject& ObjectOf(const SceneObject& object) { return object; }
inline const SceneObject& ObjectOf(const Component& component) { return component.Owner(); }

[[noreturn]] void BlameForMissing(const SceneObject& object, const std::string& fullName, const char* where);

template <class T>
T& Needed(T* found, const SceneObject& object, const char* where) {
    if (!found) BlameForMissing(object, TypeNames::FullNameOf<std::remove_const_t<T>>(), where);
    return *found;
}

}  // namespace Details

// `place` is an object, or one of its components.
template <class T>
T& Need(const auto& place) {
    const SceneObject& object = Details::ObjectOf(place);
    return Details::Needed(object.Get<T>(), object, "on it");
}

template <class T>
T& NeedBelow(const auto& place, bool withInactive = false) {
    const SceneObject& object = Details::ObjectOf(place);
    return Details::Needed(object.GetBelow<T>(withInactive), object, "on it or below");
}

template <class T>
T& NeedAbove(const auto& place) {
    const SceneObject& object = Details::ObjectOf(place);
    return Details::Needed(object.GetAbove<T>(), object, "on it or above");
}

}  // namespace Engine
