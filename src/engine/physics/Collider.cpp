#include "engine/physics/Collider.h"

#include "engine/maths/Rotation.h"
#include "engine/meshes/MeshHolder.h"
#include "engine/physics/Body.h"
#include "engine/physics/Colliders.h"
#include "engine/physics/MeshHull.h"
#include "engine/physics/Triggers.h"
#include "engine/scene/SceneObject.h"

#include <algorithm>

namespace Engine {

namespace {

uint64_t collidersMade = 0;

float LargestOf(const Vector3& scale) { return std::max({std::abs(scale.x), std::abs(scale.y), std::abs(scale.z)}); }

}  // namespace

void Collider::Describe(Describer<Collider>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(Collider, isTrigger, ignored);
}

Collider::Collider() : creation(++collidersMade) {}

void Collider::OnEnable() { Colliders::Add(*this); }
void Collider::OnDisable() {
    Colliders::Remove(*this);
    Triggers::Forget(*this);
}

Body* Collider::AttachedBody() const {
    for (const Transform* level = &Pose(); level; level = level->Parent()) {
        if (Body* body = level->Get<Body>(); body && body->Enabled()) return body;
    }
    return nullptr;
}

void Collider::SetIgnored(Collider& other, bool ignore) {
    std::erase_if(ignored, [&](const Ref<Collider>& one) { return !one || one == &other; });
    if (ignore) ignored.emplace_back(&other);
    else std::erase(other.ignored, Ref<Collider>(this));
}

bool Collider::Ignores(const Collider& other) const {
    return std::ranges::any_of(ignored, [&](const Ref<Collider>& one) { return one == &other; }) ||
           std::ranges::any_of(other.ignored, [&](const Ref<Collider>& one) { return one == this; });
}

// Boxes.

void BoxCollider::Describe(Describer<BoxCollider>& type) {
    type.Base<Collider>();
    ENGINE_FIELDS(BoxCollider, centre, size);
}
ENGINE_REGISTER(BoxCollider);

// The mesh counts as it is now; later it may be cut.
void BoxCollider::OnWake() {
    const auto* holder = Get<MeshHolder>();
    if (!size && holder && holder->GetMesh()) FitTo(holder->GetMesh());
}

void BoxCollider::SetBox(const Vector3& newCentre, const Vector3& newSize) {
    centre = newCentre;
    size = newSize;
    MarkChanged();
}

void BoxCollider::FitTo(const std::shared_ptr<const Mesh>& mesh) {
    SetBox(mesh->LocalBounds().Centre(), mesh->LocalBounds().Size());
}

float BoxCollider::Shape(std::vector<Vector3>& points) const {
    const Matrix4& matrix = Pose().LocalToWorld();
    const Vector3 half = Size() * 0.5f;
    for (int corner = 0; corner < 8; ++corner) {
        const Vector3 side(corner & 1 ? 1 : -1, corner & 2 ? 1 : -1, corner & 4 ? 1 : -1);
        points.push_back(matrix * Vector4(Centre() + half * side, 1));
    }
    return 0;
}

// Spheres.

void SphereCollider::Describe(Describer<SphereCollider>& type) {
    type.Base<Collider>();
    ENGINE_FIELDS(SphereCollider, centre, radius);
}
ENGINE_REGISTER(SphereCollider);

void SphereCollider::SetSphere(const Vector3& newCentre, float newRadius) {
    centre = newCentre;
    radius = newRadius;
    MarkChanged();
}

float SphereCollider::Shape(std::vector<Vector3>& points) const {
    points.push_back(Pose().PointToWorld(centre));
    return radius * LargestOf(Pose().WorldScale());
}

// Capsules.

void CapsuleCollider::Describe(Describer<CapsuleCollider>& type) {
    type.Base<Collider>();
    ENGINE_FIELDS(CapsuleCollider, centre, axis, radius, height);
}
ENGINE_REGISTER(CapsuleCollider);

void CapsuleCollider::SetCapsule(const Vector3& newCentre, float newRadius, float newHeight, const Vector3& newAxis) {
    centre = newCentre;
    radius = newRadius;
    height = newHeight;
    axis = newAxis;
    MarkChanged();
}

float CapsuleCollider::Shape(std::vector<Vector3>& points) const {
    // A taller object has a taller capsule, a thicker one a thicker.
    const float thickness = radius * LargestOf(Pose().WorldScale() * (1.0f - glm::abs(axis)));
    const Vector3 top = Pose().VectorToWorld(axis * height * 0.5f), middle = Pose().PointToWorld(centre);
    const Vector3 along = Normalise(top) * std::max(glm::length(top) - thickness, 0.0f);
    points.push_back(middle - along);
    points.push_back(middle + along);
    return thickness;
}

// Meshes.

void MeshCollider::Describe(Describer<MeshCollider>& type) {
    type.Base<Collider>();
    ENGINE_FIELDS(MeshCollider, mesh, isConvex);
}
ENGINE_REGISTER(MeshCollider);

void MeshCollider::OnWake() {
    const auto* holder = Get<MeshHolder>();
    if (!mesh && holder) SetMesh(holder->GetMesh());
}

void MeshCollider::SetMesh(std::shared_ptr<const Mesh> newMesh) {
    mesh = std::move(newMesh);
    MarkChanged();
}

void MeshCollider::SetConvex(bool convex) {
    isConvex = convex;
    if (isConvex && mesh) PrepareHull(*mesh);
    MarkChanged();
}

float MeshCollider::Shape(std::vector<Vector3>& points) const {
    if (!mesh) return 0;
    const Matrix4 matrix = Pose().LocalToWorld();
    if (isConvex) {
        const std::vector<Vector3>& hull = HullOf(*mesh);
        points.assign(hull.begin(), hull.end());
        for (Vector3& point : points) point = matrix * Vector4(point, 1);
        return 0;
    }
    for (size_t subMesh = 0; subMesh < mesh->SubMeshCount(); ++subMesh) {
        for (const uint32_t corner : mesh->SubMesh(subMesh)) {
            points.push_back(matrix * Vector4(mesh->Vertices()[corner].position, 1));
        }
    }
    if (glm::determinant(glm::mat3(matrix)) < 0) {  // a mirror image: its faces must still look outwards
        for (size_t i = 0; i + 2 < points.size(); i += 3) std::swap(points[i + 1], points[i + 2]);
    }
    return 0;
}

}  // namespace Engine
