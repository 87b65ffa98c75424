#include "game/level/LevelPaint.h"

#include "engine/drawing/Renderable.h"
#include "engine/scene/SceneObject.h"

using namespace Engine;

namespace Tambrel {

void LevelPaint::Describe(Describer<LevelPaint>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(LevelPaint, colours);
}
ENGINE_REGISTER(LevelPaint);

void LevelPaint::OnWake() {
    const std::vector<MeshRenderer*> parts = Owner().GetAllBelow<MeshRenderer>(true);
    for (const auto& [name, colour] : colours) {
        const auto paint = std::make_shared<Material>();
        paint->SetColour(colour);
        for (MeshRenderer* part : parts) {
            if (part->Name() == name) part->SetSharedMaterial(paint);
        }
    }
}

}  // namespace Tambrel
