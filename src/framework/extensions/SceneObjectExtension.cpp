/*
 * Walks the tree of a scene object to search it, change it or draw it. Render makes a short-lived
 * object for each part that has both a mesh and a renderer; that object is drawn with the frame
 * and removes itself in a later update. Render reads `replaceShader` while it runs, so the shader
 * has to be set before the call.
 */
#include "framework/extensions/SceneObjectExtension.h"

#include "engine/canvas/Canvas.h"
#include "engine/drawing/DrawList.h"
#include "engine/drawing/Renderable.h"
#include "engine/loop/Time.h"

using namespace Engine;

namespace Tambrel::SceneObjectExtension {

namespace {

// Everything is drawn at the frame's end, so a preview stands in the scene until then.
class PreviewMesh final : public Renderable {
public:
    static void Describe(Describer<PreviewMesh>& type) { type.Base<Renderable>(); }

    void Show(DrawList& list) override {
        list.Add(*this, *mesh, Pose().LocalToWorld());
        wasShown = true;
    }

    std::shared_ptr<const Mesh> mesh;

private:
    void OnUpdate() override {
        // One made in frame 10 and not shown still waits in frame 11, and goes in its first update
        // from frame 12 on.
        if (wasShown || Time::FrameCount() > madeInFrame + 1) Owner().Destroy();  // no camera may ever see it
    }

    int madeInFrame = Time::FrameCount();
    bool wasShown = false;
};

// Works on its own copy of the list and puts new materials into it, so the renderer's list and the
// shared materials stay as they are. Empty places stay empty.
std::vector<std::shared_ptr<Material>> PreviewMaterials(std::vector<std::shared_ptr<Material>> materials) {
    for (std::shared_ptr<Material>& material : materials) {
        if (!material || replaceShader.empty()) continue;
        const auto replaced = std::make_shared<Material>(replaceShader);
        replaced->SetColour(material->GetColour());
        replaced->SetPicture(Material::mainPicture, material->GetPicture());
        material = replaced;
    }
    return materials;
}

}  // namespace

// An inactive parent is passed over, but the climb goes on above it.
Component* GetComponentOnlyInParent(const SceneObject& object, const Class& type) {
    for (const Transform* above = object.Pose().Parent(); above; above = above->Parent()) {
        if (!above->Owner().IsActive()) continue;
        for (Component* component : above->Owner().Components()) {
            if (component->GetClass().Is(type)) return component;
        }
    }
    return nullptr;
}

void SetLayerRecursively(SceneObject* object, Layer layer) {
    if (object) object->SetLayer(layer, true);
}

void SetSortingLayerRecursively(SceneObject* object, int sortingLayerId, std::optional<int> order) {
    if (!object) return;
    const auto sort = [&](auto* sorted) {
        sorted->sortingLayer = sortingLayerId;
        // Asks whether an order was given, so an order of 0 is set too.
        if (order) sorted->sortingOrder = *order;
    };
    std::ranges::for_each(object->GetAllBelow<Renderable>(true), sort);
    std::ranges::for_each(object->GetAllBelow<Canvas>(true), sort);
}

void Render(const SceneObject& object, const Vector3& position, const Quaternion& rotation, const Vector3& scale) {
    for (const MeshHolder* part : object.GetAllBelow<MeshHolder>(true)) {
        const auto* renderer = part->Get<MeshRenderer>();
        if (!renderer || !part->GetMesh()) continue;
        SceneObject& preview = SceneObject::Create("Preview");
        preview.SetLayer(part->Owner().Layer());
        const Transform& pose = part->Pose();
        // With the object at x = 5, the part at x = 6 and `position` at x = 20, the preview stands
        // at x = 21.
        preview.Pose().SetPositionAndRotation(position + pose.Position() - object.Pose().Position(),
                                              rotation * pose.Rotation());
        // The preview isn't put under the part's parents, so their scale has to be in its own.
        preview.Pose().SetLocalScale(scale * pose.WorldScale());
        PreviewMesh& shown = preview.Add<PreviewMesh>();
        shown.mesh = part->GetMesh();
        shown.SetSharedMaterials(PreviewMaterials(renderer->SharedMaterials()));
    }
}

}  // namespace Tambrel::SceneObjectExtension
