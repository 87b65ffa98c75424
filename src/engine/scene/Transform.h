#pragma once
#include "engine/scene/Component.h"

namespace Engine {

// Where an object is, how it is turned and how large it is, in its parent's space; and who its children are.
class Transform : public Component {
public:
    static void Describe(Describer<Transform>& type);

    Vector3 Position() const;  // in the world
    void SetPosition(const Vector3& position);
    Quaternion Rotation() const;
    void SetRotation(const Quaternion& rotation);
    void SetPositionAndRotation(const Vector3& position, const Quaternion& rotation);
    Vector3 Angles() const;  // degrees, 0 to 360, turned about z, then x, then y
    void SetAngles(const Vector3& degrees);
    Vector3 WorldScale() const;  // exact only while no parent is both turned and stretched

    const Vector3& LocalPosition() const { return localPosition; }
    void SetLocalPosition(const Vector3& position);
    const Quaternion& LocalRotation() const { return localRotation; }
    void SetLocalRotation(const Quaternion& rotation);
    Vector3 LocalAngles() const;
    void SetLocalAngles(const Vector3& degrees);
    const Vector3& LocalScale() const { return localScale; }
    void SetLocalScale(const Vector3& scale);
    void ResetLocal();  // at the parent's origin, not turned, scale 1

    Vector3 Right() const;
    Vector3 Up() const;
    Vector3 Forward() const;
    void SetForward(const Vector3& direction);

    // Points follow position, rotation and scale; vectors rotation and scale; directions rotation only.
    Vector3 PointToWorld(const Vector3& local) const;
    Vector3 PointToLocal(const Vector3& world) const;
    Vector3 VectorToWorld(const Vector3& local) const;
    Vector3 DirectionToWorld(const Vector3& local) const;
    Vector3 DirectionToLocal(const Vector3& world) const;
    const Matrix4& LocalToWorld() const;
    Matrix4 WorldToLocal() const;

    enum class Space { World, Self };
    void Rotate(const Vector3& axis, float degrees, Space space = Space::Self);
    void Translate(const Vector3& by, Space space = Space::Self);
    void LookAt(const Vector3& point, const Vector3& up = Direction::Up);

    // Null for an object at the scene's root.
    Transform* Parent() const { return parent; }
    enum class Keep { World, Local };
    void SetParent(Transform* newParent, Keep keep = Keep::World);
    bool IsBelow(const Transform& other) const;  // also true for itself

    size_t ChildCount() const { return children.size(); }
    Transform& Child(size_t position) const;
    const std::vector<Transform*>& Children() const { return children; }
    Transform* Find(std::string_view path) const;  // "Barrel/Muzzle", below this one
    size_t SiblingIndex() const;
    void SetSiblingIndex(size_t position);
    void SetAsLastSibling();

    // Goes up whenever the world pose changed, for those who keep something derived from it.
    uint32_t PoseVersion() const;

protected:
    // Tells children and whoever keeps derived values that the pose is another now.
    void MarkMoved();
    // Where the local position comes from; a rectangle on a canvas works it out from its anchors.
    virtual void OnParentChanged() {}

    Vector3 localPosition{0};
    Quaternion localRotation{1, 0, 0, 0};
    Vector3 localScale{1};

private:
    friend class Scene;
    friend class SceneObject;
    friend class TreeCopy;

    const Matrix4& Refresh() const;

    Transform* parent = nullptr;
    std::vector<Transform*> children;
    mutable Matrix4 localToWorld{1};
    mutable Quaternion worldRotation{1, 0, 0, 0};
    mutable uint32_t poseVersion = 0;
    mutable bool isStale = true;
};

}  // namespace Engine

#include "engine/scene/SceneObject.h"
