/*
 * Looks a field up by object path and name once, in the constructor; Read and Write then go
 * straight through the pointers kept. Both need a successful search, so Type must not be null, and
 * IsThere must still hold, since the owner may be destroyed between two calls.
 */
#include "engine/animation/AnimatedField.h"

#include "engine/scene/SceneObject.h"

namespace Engine {

AnimatedField::AnimatedField(const Transform& root, const std::string& path, std::string_view name) {
    const Transform* pose = path.empty() ? &root : root.Find(path);
    if (!pose) {
        fault = "There is no object \"" + path + "\" below.";
        return;
    }
    SceneObject& object = pose->Owner();
    if (name == "active") {
        owner = &object;
        type = ValueTypeOf<bool>();
        return;
    }

    const size_t dot = name.find('.');
    const std::string_view className = dot == std::string_view::npos ? "" : name.substr(0, dot);
    const std::string_view fieldName = dot == std::string_view::npos ? name : name.substr(dot + 1);
    // Without a class name the first component that has the field wins; "Image.colour" passes over
    // components of other classes.
    for (Component* component : object.Components()) {
        const Class& description = component->GetClass();
        if (!className.empty() && description.Name() != className) continue;
        field = description.FindField(fieldName);
        if (!field) continue;
        owner = component;
        start = dynamic_cast<void*>(component);
        type = field->type;
        return;
    }
    fault = "Object \"" + object.Name() + "\" has no field " + std::string(name) + ".";
}

void AnimatedField::Read(void* value) const {
    // A null `field` means the object's own switch here. Where In yields no variable to copy from,
    // the field's getter fills `value` instead.
    if (!field) *static_cast<bool*>(value) = dynamic_cast<SceneObject&>(*owner).IsActiveSelf();
    else if (const void* variable = field->In(static_cast<const void*>(start))) type->copy(value, variable);
    else field->get(start, value);
}

void AnimatedField::Write(const void* value) const {
    if (!field) dynamic_cast<SceneObject&>(*owner).SetActive(*static_cast<const bool*>(value));
    else if (void* variable = field->In(start)) type->copy(variable, value);
    else field->set(start, value);
}

}  // namespace Engine
