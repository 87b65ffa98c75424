/*
 * Keeps each pose relative to its parent and works out the world pose only when it is asked for.
 * Setters write the local values and mark the subtree stale; Refresh later brings the parents up
 * to date first, then caches the matrix and rotation. Setters for world values convert into the
 * parent's space and end in the local ones. SetParent keeps the parent link, the child lists and
 * the scene's root list in step, and tells Scene when the move changes whether the object is
 * active.
 */
#include "engine/scene/Transform.h"

#include "engine/maths/Rotation.h"
#include "engine/scene/SceneObject.h"

#include <glm/gtc/matrix_inverse.hpp>

#include <algorithm>

namespace Engine {

namespace {

// A parent that is flat in one axis hides whatever lies across it; treat that axis as unscaled.
Vector3 Unscale(const Vector3& vector, const Vector3& scale) {
    Vector3 result = vector;
    for (int axis = 0; axis < 3; ++axis) {
        // With scale (2, 0, 1), the vector (4, 3, 5) becomes (2, 3, 5): the flat axis passes
        // through instead of being divided by zero.
        if (scale[axis] != 0) result[axis] /= scale[axis];
    }
    return result;
}

}  // namespace

void Transform::Describe(Describer<Transform>& type) {
    type.Base<Component>();
    // Bound to the setters, not the fields, so a value written through a property also marks the
    // pose stale, and a rotation is normalised.
    type.Property<Vector3>("position", &Transform::LocalPosition, &Transform::SetLocalPosition);
    type.Property<Quaternion>("rotation", &Transform::LocalRotation, &Transform::SetLocalRotation);
    type.Property<Vector3>("scale", &Transform::LocalScale, &Transform::SetLocalScale);
}
ENGINE_REGISTER(Transform);

// Whoever is stale has only stale children, so marking stops there.
void Transform::MarkMoved() {
    // This relies on Refresh cleaning a parent before its child: a fresh child below a stale
    // parent would be missed here and keep its old pose.
    if (isStale) return;
    isStale = true;
    for (Transform* child : children) child->MarkMoved();
}

const Matrix4& Transform::Refresh() const {
    if (!isStale) return localToWorld;
    const glm::mat3 turned = glm::mat3_cast(localRotation);
    // Scaling the rotation's columns applies scale first, then rotation, then position. Unturned
    // with x scale 2, the first column is (2, 0, 0, 0).
    const Matrix4 local(Vector4(turned[0] * localScale.x, 0), Vector4(turned[1] * localScale.y, 0),
                        Vector4(turned[2] * localScale.z, 0), Vector4(localPosition, 1));
    // The parent's Refresh has to run before the next line, which reads the parent's cached
    // rotation directly.
    localToWorld = parent ? parent->Refresh() * local : local;
    worldRotation = parent ? parent->worldRotation * localRotation : localRotation;
    // Counts recalculations, not moves: three setter calls with no read in between raise it by
    // one.
    ++poseVersion;
    isStale = false;
    return localToWorld;
}

Vector3 Transform::Position() const { return Refresh()[3]; }
// The comma runs Refresh first, so the cached rotation is current when it is returned.
Quaternion Transform::Rotation() const { return Refresh(), worldRotation; }
const Matrix4& Transform::LocalToWorld() const { return Refresh(); }
Matrix4 Transform::WorldToLocal() const { return glm::affineInverse(Refresh()); }
uint32_t Transform::PoseVersion() const { return Refresh(), poseVersion; }

Vector3 Transform::WorldScale() const {
    // Turning the world matrix back leaves the scale on the diagonal: scale 2 under a parent of
    // scale 3 gives 6. Shear from turned, stretched parents lands beside the diagonal and is
    // dropped.
    const glm::mat3 unturned = glm::mat3_cast(glm::conjugate(Rotation())) * glm::mat3(Refresh());
    return {unturned[0][0], unturned[1][1], unturned[2][2]};
}

void Transform::SetPosition(const Vector3& position) {
    SetLocalPosition(parent ? parent->PointToLocal(position) : position);
}
void Transform::SetRotation(const Quaternion& rotation) {
    // The conjugate undoes a unit rotation. Under a parent turned 30 degrees about y, a world turn
    // of 90 about y is stored as 60.
    SetLocalRotation(parent ? glm::conjugate(parent->Rotation()) * rotation : rotation);
}
void Transform::SetPositionAndRotation(const Vector3& position, const Quaternion& rotation) {
    SetPosition(position);
    SetRotation(rotation);
}
Vector3 Transform::Angles() const { return ToAngles(Rotation()); }
void Transform::SetAngles(const Vector3& degrees) { SetRotation(FromAngles(degrees)); }

void Transform::SetLocalPosition(const Vector3& position) {
    localPosition = position;
    MarkMoved();
}
void Transform::SetLocalRotation(const Quaternion& rotation) {
    // Conjugates serve as inverses throughout, which holds only for unit length; this also stops
    // rounding errors from building up over repeated turns.
    localRotation = glm::normalize(rotation);
    MarkMoved();
}
void Transform::SetLocalScale(const Vector3& scale) {
    localScale = scale;
    MarkMoved();
}
Vector3 Transform::LocalAngles() const { return ToAngles(localRotation); }
void Transform::SetLocalAngles(const Vector3& degrees) { SetLocalRotation(FromAngles(degrees)); }
void Transform::ResetLocal() {
    SetLocalPosition(Vector3(0));
    SetLocalRotation({1, 0, 0, 0});
    SetLocalScale(Vector3(1));
}

Vector3 Transform::Right() const { return Rotation() * Direction::Right; }
Vector3 Transform::Up() const { return Rotation() * Direction::Up; }
Vector3 Transform::Forward() const { return Rotation() * Direction::Forward; }
void Transform::SetForward(const Vector3& direction) { SetRotation(LookRotation(direction)); }

Vector3 Transform::PointToWorld(const Vector3& local) const { return Refresh() * Vector4(local, 1); }
Vector3 Transform::PointToLocal(const Vector3& world) const {
    Vector3 point = world;
    // Works down from the root, each level undoing position, then rotation, then scale. With an
    // unturned root at (10, 0, 0) of scale 2, the world point (14, 0, 0) becomes (2, 0, 0). No
    // matrix is inverted, so a scale of zero is no obstacle.
    if (parent) point = parent->PointToLocal(point);
    return Unscale(glm::conjugate(localRotation) * (point - localPosition), localScale);
}
// The 0 in the fourth place leaves the translation out.
Vector3 Transform::VectorToWorld(const Vector3& local) const { return Refresh() * Vector4(local, 0); }
Vector3 Transform::DirectionToWorld(const Vector3& local) const { return Rotation() * local; }
Vector3 Transform::DirectionToLocal(const Vector3& world) const { return glm::conjugate(Rotation()) * world; }

void Transform::Rotate(const Vector3& axis, float degrees, Space space) {
    const Quaternion turn = FromAxis(axis, degrees);
    // Multiplying on the right turns about the object's own axis, on the left about the world's.
    if (space == Space::Self) SetLocalRotation(localRotation * turn);
    else SetRotation(turn * Rotation());
}

void Transform::Translate(const Vector3& by, Space space) {
    // Only the direction follows the object in Self space, not the length: a step of 1 stays 1
    // world unit under a parent of scale 2.
    SetPosition(Position() + (space == Space::Self ? DirectionToWorld(by) : by));
}

void Transform::LookAt(const Vector3& point, const Vector3& up) { SetRotation(LookRotation(point - Position(), up)); }

void Transform::SetParent(Transform* newParent, Keep keep) {
    // Nothing happens for the same parent, so the place among the siblings stays too.
    if (newParent == parent) return;
    // What is gone can still be reached until the frame ends. Whatever is tied to it then would point to nothing.
    if (!Ref(this)) throw InvalidOperation("A destroyed object takes no parent.");
    if (newParent && !Ref(newParent)) throw InvalidOperation("A destroyed object takes no children.");
    // IsBelow also holds for the object itself, so this covers both itself and its descendants. A
    // loop would make every walk up the parents endless.
    if (newParent && newParent->IsBelow(*this)) throw InvalidOperation("An object can't become its own child.");
    SceneObject& object = Owner();
    // The active state and world pose are read while the old parent still counts; once the links
    // change, the same local values mean another pose.
    const bool wasActive = object.isInScene && object.IsActive();
    const Vector3 position = Position(), scale = WorldScale();
    const Quaternion rotation = Rotation();

    // An object in the scene is listed in exactly one place, its parent's children or the roots,
    // so it leaves one before it joins the other.
    if (parent) std::erase(parent->children, this);
    else if (object.isInScene) std::erase(Scene::MutableRoots(), &object);
    parent = newParent;
    if (parent) parent->children.push_back(this);
    else if (object.isInScene) Scene::MutableRoots().push_back(&object);

    // Needed for Keep::Local as well, where no setter runs but the new parent changes the world
    // pose.
    MarkMoved();
    OnParentChanged();
    if (keep == Keep::World) {
        SetPositionAndRotation(position, rotation);
        // A world scale of 6 under a parent of scale 3 is stored as 2.
        SetLocalScale(parent ? Unscale(scale, parent->WorldScale()) : scale);
    }

    if (!object.isInScene) return;
    // Also when its old parent was off: that may be on the way to switching this off.
    if (!object.IsActive()) Scene::Deactivate(object);
    else if (!wasActive) Scene::Activate(object);
}

bool Transform::IsBelow(const Transform& other) const {
    for (const Transform* level = this; level; level = level->parent) {
        if (level == &other) return true;
    }
    return false;
}

Transform& Transform::Child(size_t position) const {
    if (position >= children.size()) throw ArgumentOutOfRange("position");
    return *children[position];
}

Transform* Transform::Find(std::string_view path) const {
    const size_t slash = path.find('/');
    // Without a slash, substr takes the whole path as the name.
    const std::string_view first = path.substr(0, slash);
    for (Transform* child : children) {
        if (child->Name() != first) continue;
        if (slash == std::string_view::npos) return child;
        // Siblings may share a name: if the first "Barrel" has no "Muzzle", the next "Barrel" is
        // tried.
        if (Transform* found = child->Find(path.substr(slash + 1))) return found;
    }
    return nullptr;
}

size_t Transform::SiblingIndex() const {
    if (parent) return static_cast<size_t>(std::ranges::find(parent->children, this) - parent->children.begin());
    const std::vector<SceneObject*>& roots = Scene::Roots();
    return static_cast<size_t>(std::ranges::find(roots, &Owner()) - roots.begin());
}

void Transform::SetSiblingIndex(size_t position) {
    const auto move = [position](auto& siblings, auto* self) {
        const auto from = std::ranges::find(siblings, self);
        if (from == siblings.end()) return;
        // Positions past the end mean the last place. The list holds at least this object, so size
        // minus 1 can't wrap.
        const auto to = siblings.begin() + static_cast<ptrdiff_t>(std::min(position, siblings.size() - 1));
        // Rotating shifts only what lies between the two places. In A B C D, moving B to 2 gives A
        // C B D; moving D to 0 gives D A B C.
        if (from < to) std::rotate(from, from + 1, to + 1);
        else std::rotate(to, from, from + 1);
    };
    if (parent) move(parent->children, this);
    else if (Owner().isInScene) move(Scene::MutableRoots(), &Owner());
}

// The cast gives the largest size_t, which SetSiblingIndex cuts down to the last place.
void Transform::SetAsLastSibling() { SetSiblingIndex(static_cast<size_t>(-1)); }

}  // namespace Engine
