#pragma once
#include "game/grinding/controls/GrindableMover.h"

namespace Tambrel {

// Moves a toy that the player tilts by hand. See StickRoller for the tilting.
class StickGrindableMover final : public GrindableMover {
public:
    static void Describe(Engine::Describer<StickGrindableMover>& type) { type.Base<GrindableMover>(); }

private:
    void OnStart() override;
    void OnCameIn() override;
};

}  // namespace Tambrel
