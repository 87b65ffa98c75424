#pragma once
#include "engine/drawing/Material.h"
#include "engine/scene/Component.h"

namespace Engine {

// The light that comes from everywhere, and the sky for cameras without one of their own.
// The one that was enabled last counts; without one the values below do.
class SceneLook final : public Component {
public:
    static void Describe(Describer<SceneLook>& type);

    float ambientStrength = 0.5f;
    Colour skyLight = Colour::FromBytes(0xE4, 0xF1, 0xFF);     // falls on what faces up
    Colour floorColour = Colour::FromBytes(0x3F, 0xA7, 0xF5);  // of the room; colours what faces down
    Colour rimLight = Colour::FromBytes(0xDD, 0xF3, 0xFF);     // brightens the edges of round things
    float rimStrength = 0.3f;
    std::shared_ptr<Material> skybox;

    static const SceneLook& Current();

private:
    void OnEnable() override;
    void OnDisable() override;
};

}  // namespace Engine
