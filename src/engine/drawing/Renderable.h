#pragma once
#include "engine/drawing/Material.h"
#include "engine/maths/Geometry.h"
#include "engine/meshes/MeshHolder.h"
#include "engine/scene/Component.h"

#include <vector>

namespace Engine {

class DrawList;

// A component that shows something: a mesh, a sprite, particles, a trail, a text in the world.
class Renderable : public Component {
public:
    static void Describe(Describer<Renderable>& type);

    // One for each part of the mesh; the last one serves further parts too, and without any the shader "Toy" as it is.
    // Changing a shared material shows on everyone who uses it.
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

    // Cameras don't draw it nearer than this, so that it can't fly over the picture. Its shadow stays.
    float leastDistance = 0;

    // Where it can throw shadows from; empty when it throws none.
    virtual Bounds WorldBounds() const { return {}; }

    // Those that can be seen now, in the order of enabling.
    static const std::vector<Renderable*>& All();

    // Adds what it shows to a camera's list. Called for each camera that sees its layer.
    virtual void Show(DrawList& list) = 0;

protected:
    virtual void OnShow() {}  // these two in place of OnEnable and OnDisable
    virtual void OnHide() {}

    std::vector<std::shared_ptr<Material>> materials;
    bool receivesShadows = true;
    bool castsShadows = true;

private:
    void OnEnable() final;
    void OnDisable() final;

    bool ownsMaterial = false;
};

// Draws the mesh that the MeshHolder beside it has.
class MeshRenderer final : public Renderable {
public:
    static void Describe(Describer<MeshRenderer>& type);

    Bounds WorldBounds() const override;
    void Show(DrawList& list) override;

private:
    const MeshHolder* Holder() const;

    // Where the mesh was when it was last asked for.
    mutable Ref<MeshHolder> holder;
    mutable Bounds worldBounds;
    mutable uint32_t boundsOfPose = 0, boundsOfMesh = 0;
};

}  // namespace Engine
