#pragma once
#include "game/shooting/targets/generation/SequenceTargetsFactoryBase.h"

namespace Tambrel {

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

}  // namespace Tambrel
