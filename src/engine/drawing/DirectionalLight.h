#pragma once
#include "engine/maths/Colour.h"
#include "engine/maths/Vector.h"
#include "engine/scene/Component.h"

namespace Engine {

// The sun: shines everywhere along its object's forward axis. The one that was enabled last counts.
class DirectionalLight final : public Component {
public:
    static void Describe(Describer<DirectionalLight>& type);

    Colour colour = Colour::FromBytes(0xFF, 0xE9, 0xC6);
    float strength = 0.92f;

    float shadowStrength = 1;      // 0 throws none
    float shadowSoftness = 0.09f;  // width of a shadow's edge for each metre between the thing and what lies in shadow
    float shadowDistance = 60;     // from the camera

    // Null when the scene has none.
    static DirectionalLight* Current();

private:
    void OnEnable() override;
    void OnDisable() override;
};

}  // namespace Engine
