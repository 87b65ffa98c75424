#pragma once
#include "engine/meshes/Mesh.h"
#include "engine/scene/Component.h"

namespace Engine {

// Says which mesh an object has. The MeshRenderer beside it draws it, a mesh collider takes its shape from it.
class MeshHolder final : public Component {
public:
    static void Describe(Describer<MeshHolder>& type);

    const std::shared_ptr<const Mesh>& GetMesh() const { return mesh; }
    void SetMesh(std::shared_ptr<const Mesh> newMesh);

    // Goes up with every new mesh, for those who keep something derived from it.
    uint32_t Version() const { return version; }

private:
    std::shared_ptr<const Mesh> mesh;
    uint32_t version = 0;
};

}  // namespace Engine
