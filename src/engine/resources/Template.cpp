#include "engine/resources/Template.h"

#include "engine/scene/TreeCopy.h"

#include <malloc.h>

namespace Engine {

Template::Template(SceneObject& root) : root(&root) {}
Template::~Template() { TreeCopy::Discard(*root); }

static size_t MemoryOf(const SceneObject& object) {
    const auto of = [](const Object* part) {
        return malloc_usable_size(const_cast<void*>(dynamic_cast<const void*>(part)));
    };
    size_t bytes = of(&object);
    for (const Component* component : object.Components()) bytes += of(component);
    for (const Transform* child : object.Pose().Children()) bytes += MemoryOf(child->Owner());
    return bytes;
}
size_t Template::MemoryUse() const {
    if (!bytes) bytes = MemoryOf(*root);
    return bytes;
}

}  // namespace Engine
