#pragma once
#include "engine/drawing/Renderable.h"

namespace Tambrel {

struct ShootGrindableHitInfo;

// Lets the surface beside it take the colour of each target that is hit. Targets without one give it its own back.
class LevelColorChanger final : public Engine::Component {
public:
    static void Describe(Engine::Describer<LevelColorChanger>& type) { type.Base<Component>(); }

private:
    void OnWake() override;
    void OnEnable() override;
    void OnHit(const ShootGrindableHitInfo& hit);
    void ChangeColor(std::optional<Engine::Colour> colour);

    Engine::Material* material = nullptr;  // the renderer's own, which is there as long as we are
    Engine::Colour ownColour;
};

}  // namespace Tambrel
