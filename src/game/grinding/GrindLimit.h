#pragma once
#include "engine/maths/Geometry.h"
#include "engine/scene/Component.h"
#include "game/grinding/GrindLimitSection.h"

#include <memory>
#include <vector>

namespace Engine {
class Material;
struct SlicedMesh;
}  // namespace Engine

namespace Tambrel {

// The line between the part of the toy to grind away and the part to save: where it is, and how the toy shows it.
class GrindLimit final : public Engine::Component {
public:
    static void Describe(Engine::Describer<GrindLimit>& type) { type.Base<Component>(); }

    // Takes the measures of the part to save, as the cut along the line has left it, and shows the line.
    void Initialize(const Engine::SlicedMesh& partToSave);
    void Hide();  // for good

    const Engine::Bounds& SafeLocalZone() const { return safeLocalZone; }  // round the part to save, in the toy's space
    const GrindLimitSection& Section() const { return section; }

private:
    void OnLateUpdate() override;

    Engine::Bounds safeLocalZone;
    GrindLimitSection section;
    std::vector<std::shared_ptr<Engine::Material>> materials;  // the toy's own ones
    float lineWidth = 0;
};

}  // namespace Tambrel
