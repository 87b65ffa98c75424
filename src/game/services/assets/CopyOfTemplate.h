#pragma once
#include "engine/resources/ContentProblem.h"
#include "engine/scene/TreeCopy.h"

#include <string>

namespace Tambrel {

// A new object from the template at this path (Paths.h). An error that names the path when there is none.
Engine::SceneObject& CopyOfTemplate(const std::string& path, Engine::Transform* parent);

// The same for callers that want the component at its root.
template <class T>
T& CopyOfTemplate(const std::string& path, Engine::Transform* parent) {
    Engine::SceneObject& copy = CopyOfTemplate(path, parent);
    if (T* component = copy.Get<T>()) return *component;
    copy.DestroyNow();
    Engine::ContentProblem::Raise(
        {path + ".yaml", "", "", "It has no " + Engine::ClassOf<T>().Name() + " at its root."});
}

}  // namespace Tambrel
