#pragma once
#include "engine/maths/Geometry.h"
#include "engine/scene/Component.h"

#include <memory>
#include <optional>

namespace Engine {

class Body;
class Mesh;

// What casts find, bodies bump into and triggers notice. The subclasses below give the shape.
//
// Without a Body on its object or above, a collider stands still for the simulation; it may be moved at any time.
class Collider : public Component {
public:
    static void Describe(Describer<Collider>& type);

    Collider();

    // A trigger stops nobody: it and whatever enters it get OnTriggerEnter and OnTriggerExit, when at least one of them
    // has a body. Both colliders' objects are told, and the objects of their bodies. A collider that is switched off or
    // destroyed inside a trigger sends no exit; switched on there, it enters anew.
    bool IsTrigger() const { return isTrigger; }
    void SetTrigger(bool trigger) { isTrigger = trigger; }

    // The nearest body on this object or above that is switched on.
    Body* AttachedBody() const;

    // These two pass through each other, and send no trigger notices. A template says `ignored: [Fence, Gate/Bar]`.
    void SetIgnored(Collider& other, bool ignore = true);
    bool Ignores(const Collider& other) const;

    // Takes the form of a mesh that was cut or exchanged: a box its bounds, a mesh collider its shape.
    // The others stay as they are.
    virtual void FitTo(const std::shared_ptr<const Mesh>&) {}

protected:
    void OnEnable() override;
    void OnDisable() override;
    void MarkChanged() { ++shapeVersion; }

    // The shape in the world: the hull of these points, made larger all round by the radius that is returned.
    virtual float Shape(std::vector<Vector3>& points) const = 0;
    // The mesh whose every triangle counts instead, for a shape with hollows.
    virtual const Mesh* HollowShape() const { return nullptr; }

private:
    friend class Colliders;

    bool isTrigger = false;
    std::vector<Ref<Collider>> ignored;
    uint64_t creation;          // counts up, so that equal hits keep their order
    uint32_t shapeVersion = 0;  // goes up with every change of the shape
    size_t position = 0;        // in the list of colliders that are switched on
};

// A box. Unless its size was set, it fits the mesh of the MeshHolder beside it, or else is a unit cube.
class BoxCollider final : public Collider {
public:
    static void Describe(Describer<BoxCollider>& type);

    Vector3 Centre() const { return centre.value_or(Vector3(0)); }
    Vector3 Size() const { return size.value_or(Vector3(1)); }
    void SetBox(const Vector3& centre, const Vector3& size);
    void FitTo(const std::shared_ptr<const Mesh>& mesh) override;

protected:
    void OnWake() override;
    float Shape(std::vector<Vector3>& points) const override;

private:
    std::optional<Vector3> centre, size;
};

class SphereCollider final : public Collider {
public:
    static void Describe(Describer<SphereCollider>& type);

    void SetSphere(const Vector3& centre, float radius);

protected:
    float Shape(std::vector<Vector3>& points) const override;

private:
    Vector3 centre{0};
    float radius = 0.5f;
};

// A cylinder with round ends, along one of the object's axes. The height includes the ends.
class CapsuleCollider final : public Collider {
public:
    static void Describe(Describer<CapsuleCollider>& type);

    void SetCapsule(const Vector3& centre, float radius, float height, const Vector3& axis = Direction::Up);

protected:
    float Shape(std::vector<Vector3>& points) const override;

private:
    Vector3 centre{0};
    Vector3 axis = Direction::Up;
    float radius = 0.5f;
    float height = 2;
};

// The shape of a mesh. Unless one was set, it is the mesh of the MeshHolder beside it when the collider wakes.
// A convex one fills the hollows of the mesh, as every one does on a body that moves freely. One with hollows is only a
// surface: a trigger of that kind notices what touches it, not what floats inside.
class MeshCollider final : public Collider {
public:
    static void Describe(Describer<MeshCollider>& type);

    const std::shared_ptr<const Mesh>& GetMesh() const { return mesh; }
    void SetMesh(std::shared_ptr<const Mesh> newMesh);
    bool IsConvex() const { return isConvex; }
    void SetConvex(bool convex);
    void FitTo(const std::shared_ptr<const Mesh>& newMesh) override { SetMesh(newMesh); }

protected:
    void OnWake() override;
    float Shape(std::vector<Vector3>& points) const override;
    const Mesh* HollowShape() const override { return isConvex ? nullptr : mesh.get(); }

private:
    std::shared_ptr<const Mesh> mesh;
    bool isConvex = false;
};

}  // namespace Engine
