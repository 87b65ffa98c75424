/*
 * Builds object trees outside the scene, copies them and lets them join once they are complete.
 * Copy goes over the original twice: first it creates all objects and components and notes which
 * copy belongs to which original, then it fills in the fields and redirects references through
 * that map. Join links the finished tree to its parent and hands it to Scene, unless the parent
 * belongs to a template. Instantiate is Copy followed by Join, with a world pose set in between
 * when one is given.
 */
#include "engine/scene/TreeCopy.h"

#include "engine/describe/CopyFields.h"
#include "engine/scene/Origin.h"

#include <memory_resource>
#include <unordered_map>

namespace Engine {

namespace {

using Counterparts = std::pmr::unordered_map<const Object*, Object*>;

// Leaves references as they are unless they point into the copied tree.
void PointIntoCopy(const ValueType& type, void* value, const Counterparts& counterparts) {
    switch (type.kind) {
        case ValueKind::Reference:
            // Null and objects outside the tree aren't in the map, so such references stay
            // untouched.
            if (const auto found = counterparts.find(type.getObject(value)); found != counterparts.end()) {
                type.setObject(value, found->second);
            }
            break;
        case ValueKind::Record:
            for (const Field& field : type.record().Fields()) {
                if (void* part = field.In(value)) PointIntoCopy(*field.type, part, counterparts);
            }
            break;
        case ValueKind::Optional:
        case ValueKind::List:
        case ValueKind::Dictionary:
            if (!type.element) break;
            for (size_t i = 0, count = type.count(value); i < count; ++i) {
                // Recurses because an element can itself be a record or list that holds
                // references.
                PointIntoCopy(*type.element(), type.at(value, i), counterparts);
            }
            break;
        default: break;
    }
}

}  // namespace

SceneObject& TreeCopy::CreateDetached(std::string name, const Class& transformClass) {
    return *new SceneObject(std::move(name), transformClass);
}

Component& TreeCopy::AddDetached(SceneObject& object, const Class& componentClass) {
    auto* component = static_cast<Component*>(componentClass.CreateObject());
    component->owner = &object;
    component->description = &componentClass;
    object.components.push_back(component);
    return *component;
}

void TreeCopy::AttachDetached(SceneObject& child, SceneObject& parent) {
    // The local pose is kept, so the child moves along with its new parent. Neither Scene nor
    // OnParentChanged is called here; Join does that for the tree's top.
    child.transform->parent = parent.transform;
    child.transform->MarkMoved();
    parent.transform->children.push_back(child.transform);
}

// Sets the bare flag, whereas Component::SetEnabled would also call Scene.
void TreeCopy::SetComponentEnabled(Component& component, bool enabled) { component.enabled = enabled; }

void TreeCopy::Discard(SceneObject& tree) {
    // Children go first: the list being walked belongs to the transform, which is deleted with its
    // object, and that destructor doesn't delete child objects.
    for (Transform* child : tree.transform->children) Discard(child->Owner());
    delete &tree;
}

SceneObject& TreeCopy::Copy(const SceneObject& original) {
    // Declared before the map that draws on it, so it outlives the map; its memory is released in
    // one go when Copy returns.
    std::pmr::monotonic_buffer_resource memory;
    Counterparts counterparts(&memory);
    const auto copyObject = [&](const auto& self, const SceneObject& from) -> SceneObject& {
        SceneObject& to = CreateDetached(from.name, from.transform->GetClass());
        to.layer = from.layer;
        to.isActive = from.isActive;
        Origin::Inherit(to, from);
        counterparts.emplace(&from, &to);
        for (const Component* component : from.components) {
            // CreateDetached has already made the transform, so adding it again would give the
            // copy two.
            Component& copy = component == from.transform ? *to.transform : AddDetached(to, component->GetClass());
            copy.enabled = component->enabled;
            counterparts.emplace(component, &copy);
        }
        for (const Transform* child : from.transform->children) AttachDetached(self(self, child->Owner()), to);
        return to;
    };
    // The map has to be complete before any field is copied, since a reference may point to an
    // object that comes later in the tree.
    SceneObject& copy = copyObject(copyObject, original);

    const ValueAdjuster pointIntoCopy = [&](const ValueType& type, void* value) {
        PointIntoCopy(type, value, counterparts);
    };
    const auto copyValues = [&](const auto& self, const SceneObject& from, SceneObject& to) -> void {
        for (size_t i = 0; i < from.components.size(); ++i) {
            // Indexes match because the first pass added components and children in the original's
            // order.
            Component& component = *to.components[i];
            // Fields are described from the start of the most derived object.
            void* start = dynamic_cast<void*>(&component);
            CopyFields(component.GetClass(), dynamic_cast<const void*>(from.components[i]), start, pointIntoCopy);
            // Runs once this component's own fields are filled in; later components and the
            // children below still lack their values at this point.
            component.GetClass().CallAfterLoading(start);
        }
        for (size_t i = 0; i < from.transform->children.size(); ++i) {
            self(self, from.transform->children[i]->Owner(), to.transform->children[i]->Owner());
        }
    };
    copyValues(copyValues, original, copy);
    return copy;
}

void TreeCopy::Join(SceneObject& tree, Transform* parent) {
    if (parent && !Ref(parent)) {
        // Join takes over the tree, so it has to be deleted before the throw or nobody would.
        Discard(tree);
        throw InvalidOperation("A destroyed object takes no children.");
    }
    if (parent) AttachDetached(tree, parent->Owner());
    tree.transform->MarkMoved();
    tree.transform->OnParentChanged();
    // Below a template's object the tree stays out of the scene and nothing wakes.
    if (!parent || !parent->Owner().IsTemplate()) Scene::Enter(tree);
}

Component& TreeCopy::Counterpart(const Component& original, const SceneObject& copy) {
    const std::vector<Component*>& siblings = original.Owner().Components();
    for (size_t i = 0; i < siblings.size(); ++i) {
        // The third component of the original gives the third of the copy; at() throws if the copy
        // has fewer.
        if (siblings[i] == &original) return *copy.Components().at(i);
    }
    throw InvalidOperation("The component isn't one of its own object.");
}

SceneObject& Instantiate(const SceneObject& original, Transform* parent) {
    SceneObject& copy = TreeCopy::Copy(original);
    TreeCopy::Join(copy, parent);
    return copy;
}

SceneObject& Instantiate(const SceneObject& original, const Vector3& position, const Quaternion& rotation,
                         Transform* parent) {
    SceneObject& copy = TreeCopy::Copy(original);
    // The copy has no parent yet, so the world pose is converted by hand. Setting it before Join
    // means the components wake in their final place. Under a parent turned 90 degrees about y, a
    // wanted turn of 90 about y becomes no local turn.
    if (parent) {
        const Quaternion parentRotation = parent->Rotation();
        copy.Pose().SetLocalPosition(parent->PointToLocal(position));
        copy.Pose().SetLocalRotation(glm::inverse(parentRotation) * rotation);
    } else {
        copy.Pose().SetLocalPosition(position);
        copy.Pose().SetLocalRotation(rotation);
    }
    TreeCopy::Join(copy, parent);
    return copy;
}

}  // namespace Engine
