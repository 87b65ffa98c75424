#pragma once
#include "game/shooting/targets/generation/SequenceTargetsFactoryBase.h"

namespace Engine {
class Spline;
}

namespace Tambrel {

class IShotCurvesProvider;

// A row along the one curve that is right.
class ShotCurveTargetsFactory final : public SequenceTargetsFactoryBase {
public:
    explicit ShotCurveTargetsFactory(const IShotCurvesProvider& data) : data(data) {}

private:
    static constexpr float CannonSafeDistance = 10;  // to the first target
    static constexpr int TargetsCount = 12, FinishTargetsCount = 3;

    void PrepareCreating() override;
    void DisposeCreating() override;
    int GetTargetsCount() const override { return TargetsCount; }
    void PlaceTarget(Engine::Transform& targetTransform, int index) const override;
    bool IsFinishTarget(int index) const override { return index >= TargetsCount - FinishTargetsCount; }
    float GetTargetDistanceFromStart(int index) const override;

    void WindAlong(const Engine::Transform& plank) const;

    const IShotCurvesProvider& data;        // the level's
    Engine::Ref<Engine::Spline> shotCurve;  // while the row is made
};

}  // namespace Tambrel
