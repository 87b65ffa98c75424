/*
 * Stores an object's mesh and counts every call that sets it, even to the same mesh.
 */
#include "engine/meshes/MeshHolder.h"

namespace Engine {

void MeshHolder::Describe(Describer<MeshHolder>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(MeshHolder, mesh);
}
ENGINE_REGISTER(MeshHolder);

void MeshHolder::SetMesh(std::shared_ptr<const Mesh> newMesh) {
    mesh = std::move(newMesh);
    ++version;
}

}  // namespace Engine
