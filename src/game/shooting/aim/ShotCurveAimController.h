#pragma once
#include "game/shooting/cannon/IAimController.h"

namespace Tambrel {

class CurveShotPhysics;

// Swings the cannon over the beginnings of the level's curves, with the angle bar. The tap picks the one that the shot
// will take.
class ShotCurveAimController final : public IAimController {
public:
    static void Describe(Engine::Describer<ShotCurveAimController>& type) { type.Base<IAimController>(); }

    void Initialize(CurveShotPhysics& shot);
    void FinishAim(Engine::Delegate<> onFinish) override;

    // The curve that lies there, from left (0) to right (1).
    static const std::string& GetCurvePath(const std::vector<std::string>& leftToRight, float leftToRightRatio);

private:
    void OnUpdate() override;
    float LeftToRightRatio() const;

    std::vector<std::string> curvePaths;  // from left to right
    Engine::Ref<CurveShotPhysics> shotPhysics;
    Engine::Quaternion leftRotation{1, 0, 0, 0}, rightRotation{1, 0, 0, 0};  // at the first and the last curve
};

}  // namespace Tambrel
