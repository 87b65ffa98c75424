#pragma once
#include "engine/core/Event.h"
#include "engine/scene/SceneObject.h"

namespace Tambrel {

class CannonPower;
class CurveShotPhysics;
class MortarLevelAssetData;

// Turns the cannon to where the bar was stopped. It sits on the cannon, and goes when the next shot is loaded.
class IAimController : public Engine::Component {
public:
    static void Describe(Engine::Describer<IAimController>& type) { type.Base<Component>(); }

    virtual void FinishAim(Engine::Delegate<> onFinish) = 0;  // now or when the cannon has turned

    // At once, and a turn that is under way with it.
    void Dispose() { Engine::DestroyNow(*this); }
};

// Fires straight ahead.
class DefaultAimController final : public IAimController {
public:
    static void Describe(Engine::Describer<DefaultAimController>& type) { type.Base<IAimController>(); }

    void FinishAim(Engine::Delegate<> onFinish) override { onFinish(); }
};

// Raises and lowers the barrel with the power bar. The tap leaves it at the height of the zone that was met.
class MortarAimController final : public IAimController {
public:
    static void Describe(Engine::Describer<MortarAimController>& type) { type.Base<IAimController>(); }

    void FinishAim(Engine::Delegate<> onFinish) override;

private:
    void OnWake() override;
    void OnUpdate() override;
    void Raise(float degrees);

    const MortarLevelAssetData* levelData = nullptr;  // the level's
    Engine::Ref<CannonPower> power;
    Engine::Ref<Engine::Transform> barrel;
};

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

// Turns the cannon to a point of the boss: the better the aim, the nearer to its weak spot. Each shot takes another
// side.
class BossAimController final : public IAimController {
public:
    static void Describe(Engine::Describer<BossAimController>& type) { type.Base<IAimController>(); }

    void FinishAim(Engine::Delegate<> onFinish) override;
};

}  // namespace Tambrel
