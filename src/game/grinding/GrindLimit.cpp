#include "game/grinding/GrindLimit.h"

#include "engine/drawing/Renderable.h"
#include "engine/meshes/Sliceable.h"
#include "engine/scene/Need.h"
#include "engine/scene/SceneObject.h"
#include "game/grinding/GrindLimitLineHelper.h"
#include "services/data/DataHub.h"
#include "services/data/GrindablesData.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(GrindLimit);

void GrindLimit::Initialize(const SlicedMesh& partToSave) {
    const Matrix4 toToy = Pose().WorldToLocal() * partToSave.holder->Pose().LocalToWorld();
    safeLocalZone = partToSave.holder->GetMesh()->LocalBounds().Transformed(toToy);
    std::vector<Vector3> outline = partToSave.caps.front();
    for (Vector3& point : outline) point = Vector3(toToy * Vector4(point, 1));
    section = GrindLimitSection(outline, &Pose());

    lineWidth = DataHub::Grindables().limitLineWidth;
    // Both parts are drawn with the same ones: the skin, and the inside that cuts lay open.
    materials = Need<MeshRenderer>(*partToSave.holder).SharedMaterials();
    for (const auto& material : materials) GrindLimitLineHelper::SetActive(*material, true);
}

void GrindLimit::Hide() {
    SetEnabled(false);
    GrindLimitLineHelper::SetActive(Owner(), false);
}

void GrindLimit::OnLateUpdate() {
    const Vector3 line = Pose().PointToWorld({0, safeLocalZone.max.y + lineWidth / 2, 0});
    for (const auto& material : materials) {
        material->SetVector("_LimitZoneOrigin", Vector4(line, 0));
        material->SetVector("_LimitZoneNormal", Vector4(Pose().Up(), 0));
    }
}

}  // namespace Tambrel
