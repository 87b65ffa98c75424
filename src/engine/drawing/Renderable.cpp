#include "engine/drawing/Renderable.h"

#include "engine/drawing/DrawList.h"
#include "engine/scene/SceneObject.h"

namespace Engine {

namespace {
std::vector<Renderable*> visible;
}

void Renderable::Describe(Describer<Renderable>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(Renderable, materials, receivesShadows, castsShadows, sortingLayer, sortingOrder, leastDistance);
}

const std::vector<Renderable*>& Renderable::All() { return visible; }

void Renderable::OnEnable() {
    visible.push_back(this);
    OnShow();
}

void Renderable::OnDisable() {
    std::erase(visible, this);
    OnHide();
}

void Renderable::SetSharedMaterials(std::vector<std::shared_ptr<Material>> newMaterials) {
    ownsMaterial = ownsMaterial && !newMaterials.empty() && newMaterials.front() == materials.front();
    materials = std::move(newMaterials);
}

void Renderable::SetSharedMaterial(std::shared_ptr<Material> material) {
    if (materials.empty()) materials.emplace_back();
    materials.front() = std::move(material);
    ownsMaterial = false;
}

Material& Renderable::OwnMaterial() {
    if (materials.empty()) materials.emplace_back();
    if (!ownsMaterial) {
        const std::shared_ptr<Material>& shared = materials.front();
        materials.front() = shared ? shared->Copy() : std::make_shared<Material>();
        ownsMaterial = true;
    }
    return *materials.front();
}

void MeshRenderer::Describe(Describer<MeshRenderer>& type) { type.Base<Renderable>(); }
ENGINE_REGISTER(MeshRenderer);

const MeshHolder* MeshRenderer::Holder() const {
    if (!holder) {
        holder = Get<MeshHolder>();
        boundsOfPose = 0;
    }
    return holder.Get();
}

Bounds MeshRenderer::WorldBounds() const {
    const MeshHolder* mesh = Holder();
    if (!mesh || !mesh->GetMesh()) return {};
    const uint32_t pose = Pose().PoseVersion();
    if (pose != boundsOfPose || mesh->Version() != boundsOfMesh) {
        worldBounds = mesh->GetMesh()->LocalBounds().Transformed(Pose().LocalToWorld());
        boundsOfPose = pose;
        boundsOfMesh = mesh->Version();
    }
    return worldBounds;
}

void MeshRenderer::Show(DrawList& list) {
    const Bounds bounds = WorldBounds();
    if (bounds.IsEmpty() || !list.Eye().Sees(bounds)) return;
    list.Add(*this, *holder->GetMesh(), Pose().LocalToWorld());
}

}  // namespace Engine
