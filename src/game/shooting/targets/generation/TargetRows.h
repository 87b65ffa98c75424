#pragma once
#include "game/shooting/targets/TargetsInfo.h"
#include "game/shooting/targets/generation/SequenceTargetsFactoryBase.h"

namespace Engine {
class Spline;
}

namespace Tambrel {

class IBossLevelData;
class IShotCurvesProvider;
class LevelAnchors;
class MinigunLevelAssetData;
class MinigunTargetsMoveController;
struct TargetsSequenceLevelData;

// A row straight ahead of the cannon.
class StraightLineTargetsFactory final : public SequenceTargetsFactoryBase {
public:
    explicit StraightLineTargetsFactory(const TargetsSequenceLevelData& data) : data(data) {}

private:
    int GetTargetsCount() const override;
    void PlaceTarget(Engine::Transform& targetTransform, int index) const override;
    bool IsFinishTarget(int index) const override;
    std::optional<Engine::Colour> GetLevelColor(int index) const override;
    float GetTargetDistanceFromStart(int index) const override;

    Engine::Vector3 GetTargetPosition(int index) const;

    const TargetsSequenceLevelData& data;  // the level's
};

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

// Targets at the level's own places, each of another kind. They break at the first touch.
class AnchorsTargetsFactory : public SequenceTargetsFactoryBase {
protected:
    int GetTargetsCount() const override;
    void PlaceTarget(Engine::Transform& targetTransform, int index) const override;
    std::vector<TargetGenerationResult> GenerateTargets(const std::vector<TargetType>& pool,
                                                        size_t count) const override;
};

// The row of a mortar level: it ends with the last anchor's target.
class MortarTargetsFactory final : public AnchorsTargetsFactory {
private:
    bool IsFinishTarget(int index) const override { return index + 1 == GetTargetsCount(); }
    float GetTargetDistanceFromStart(int) const override { return 0; }
};

// Any targets of the place, on a belt that moves past the cannon.
class MinigunTargetsFactory final : public ITargetsInfoFactory {
public:
    MinigunTargetsFactory(const MinigunLevelAssetData& data, MinigunTargetsMoveController& belt)
        : data(data), belt(belt) {}

    TargetsInfo CreateTargets() override;

private:
    const MinigunLevelAssetData& data;  // both are the level's
    MinigunTargetsMoveController& belt;
};

// One big target.
class BossModeTargetsFactory final : public ITargetsInfoFactory {
public:
    BossModeTargetsFactory(const IBossLevelData& data, LevelAnchors& anchors) : data(data), anchors(anchors) {}

    TargetsInfo CreateTargets() override;

private:
    const IBossLevelData& data;  // both are the level's
    LevelAnchors& anchors;
};

}  // namespace Tambrel
