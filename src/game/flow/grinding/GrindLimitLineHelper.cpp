#include "game/flow/grinding/GrindLimitLineHelper.h"

#include "engine/drawing/Renderable.h"
#include "engine/scene/SceneObject.h"

using namespace Engine;

namespace Tambrel::GrindLimitLineHelper {

Material& SetActive(Material& material, bool isActive) {
    for (const char* keyword : {LimitZone, LimitZoneUpperBlink}) material.SetKeyword(keyword, isActive);
    return material;
}

void SetActive(const SceneObject& object, bool isActive) {
    for (const MeshRenderer* renderer : object.GetAllBelow<MeshRenderer>()) {
        for (const auto& material : renderer->SharedMaterials()) {
            if (material) SetActive(*material, isActive);
        }
    }
}

}  // namespace Tambrel::GrindLimitLineHelper
