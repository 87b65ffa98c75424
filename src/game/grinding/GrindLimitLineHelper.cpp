/*
 * Switches the limit line by two shader keywords on single materials, and sets its look by global
 * shader values. So the keywords decide who shows the line, while the latest SetupGlobalData
 * decides how it looks on all who do.
 */
#include "game/grinding/GrindLimitLineHelper.h"

#include "engine/drawing/Renderable.h"
#include "engine/scene/SceneObject.h"
#include "services/data/DataHub.h"
#include "services/data/GrindablesData.h"

using namespace Engine;

namespace Tambrel::GrindLimitLineHelper {

Material& SetActive(Material& material, bool isActive) {
    for (const char* keyword : {LimitZone, LimitZoneUpperBlink}) material.SetKeyword(keyword, isActive);
    return material;
}

void SetActive(const SceneObject& object, bool isActive) {
    for (const MeshRenderer* renderer : object.GetAllBelow<MeshRenderer>()) {
        for (const auto& material : renderer->SharedMaterials()) {
            // A renderer may have empty material slots, which are passed over.
            if (material) SetActive(*material, isActive);
        }
    }
}

void SetupGlobalData(GrindableType type) {
    const GrindablesData& all = DataHub::Grindables();
    const auto toy = all.Get(type);
    // A toy's own line colour goes first; without one, the colour common to all toys is used.
    Material::SetGlobalColour("_LimitZoneColor", toy->TryGetCustomLimitLineColor().value_or(all.limitLineColor));
    Material::SetGlobalFloat("_LimitZoneWidth", all.limitLineWidth);
    Material::SetGlobalColour("_LimitZoneUpperBlinkColor", toy->limitLineUpperBlinkColor);
    Material::SetGlobalFloat("_LimitZoneUpperBlinkSpeed", all.limitLineUpperBlinkSpeed);
}

}  // namespace Tambrel::GrindLimitLineHelper
