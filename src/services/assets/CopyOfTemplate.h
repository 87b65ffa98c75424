#pragma once
#include "engine/resources/ContentProblem.h"
#include "engine/scene/TreeCopy.h"

#include <string>

namespace Tambrel {

// For callers that can't do without the template at this path, or without this component at its root.
[[noreturn]] void RaiseForMissingTemplate(const std::string& path);
template <class T>
[[noreturn]] void RaiseForMissingTemplate(const std::string& path) {
    Engine::ContentProblem::Raise(
        {path + ".yaml", "", "", "A template with a " + Engine::ClassOf<T>().Name() + " at its root is needed."});
}

// A new object from the template at this path (Paths.h). An error that names the path when there is none.
Engine::SceneObject& CopyOfTemplate(const std::string& path, Engine::Transform* parent);

// The same for callers that want the component at its root.
template <class T>
T& CopyOfTemplate(const std::string& path, Engine::Transform* parent) {
    Engine::SceneObject& copy = CopyOfTemplate(path, parent);
    if (T* component = copy.Get<T>()) return *component;
    copy.DestroyNow();
    RaiseForMissingTemplate<T>(path);
}

}  // namespace Tambrel
