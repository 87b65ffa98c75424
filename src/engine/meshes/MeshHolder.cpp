#include "engine/meshes/MeshHolder.h"

namespace Engine {

void MeshHolder::Describe(Describer<MeshHolder>& type) {
    type.Base<Component>();
    type.Field("mesh", &MeshHolder::mesh);
}
ENGINE_REGISTER(MeshHolder);

void MeshHolder::SetMesh(std::shared_ptr<const Mesh> newMesh) {
    mesh = std::move(newMesh);
    ++version;
}

}  // namespace Engine
