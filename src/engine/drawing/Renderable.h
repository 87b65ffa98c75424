#pragma once
#include "engine/drawing/Material.h"
#include "engine/maths/Geometry.h"
#include "engine/scene/Component.h"

namespace Engine {

// A component that shows something: a mesh, a sprite, particles, a trail, a text in the world.
class Renderable : public Component {
public:
    static void Describe(Describer<Renderable>& type);

    // One for each part of the mesh. Changing a shared material shows on everyone who uses it.
    const std::vector<std::shared_ptr<Material>>& SharedMaterials() const { return materials; }
    void SetSharedMaterials(std::vector<std::shared_ptr<Material>> newMaterials);
    std::shared_ptr<Material> SharedMaterial() const { return materials.empty() ? nullptr : materials.front(); }
    void SetSharedMaterial(std::shared_ptr<Material> material);

    // This one's own first material. The first call makes a copy, which from then on is its shared one.
    Material& OwnMaterial();

    bool ReceivesShadows() const { return receivesShadows; }
    void SetReceivesShadows(bool receives) { receivesShadows = receives; }
    bool CastsShadows() const { return castsShadows; }
    void SetCastsShadows(bool casts) { castsShadows = casts; }

    // Transparent things are drawn by layer, then by order, then from far to near.
    int sortingLayer = 0;
    int sortingOrder = 0;

protected:
    std::vector<std::shared_ptr<Material>> materials;
    bool receivesShadows = true;
    bool castsShadows = true;

private:
    bool ownsMaterial = false;
};

// Draws the mesh that the MeshHolder beside it has.
class MeshRenderer final : public Renderable {
public:
    static void Describe(Describer<MeshRenderer>& type);

    Bounds WorldBounds() const;
};

}  // namespace Engine
