#pragma once
#include "game/shooting/targets/TargetsInfo.h"

namespace Tambrel {

class LevelAnchors;

// What is planned for one place of a row.
struct TargetGenerationResult {
    static TargetGenerationResult CreateWithTargetType(Tambrel::TargetType type) { return {type, 0}; }

    Tambrel::TargetType TargetType;
    float Health;
};

// Makes the rows of levels that are shot at once. Subclasses know where the targets stand.
class SequenceTargetsFactoryBase : public ITargetsInfoFactory {
public:
    TargetsInfo CreateTargets() override;  // the row comes back to the factory for each target, so that must stay

protected:
    // Before the first target and after the last. Some frames may lie between the two.
    virtual void PrepareCreating() {}
    virtual void DisposeCreating() {}

    // The targets are counted from the nearest on.
    virtual int GetTargetsCount() const = 0;
    virtual void PlaceTarget(Engine::Transform& targetTransform, int index) const = 0;
    virtual bool IsFinishTarget(int index) const = 0;
    virtual std::optional<Engine::Colour> GetLevelColor(int) const { return std::nullopt; }
    virtual float GetTargetDistanceFromStart(int index) const = 0;
    static float GetFeetLabelTargetDistance(int index);  // what the player is told instead

    virtual std::vector<TargetGenerationResult> GenerateTargets(const std::vector<TargetType>& pool,
                                                                size_t count) const;

    LevelAnchors& Anchors() const;  // of the level that the row is made for

private:
    TargetDef& CreateTarget(int index, const TargetGenerationResult& plan) const;

    Engine::Ref<LevelAnchors> anchors;
};

}  // namespace Tambrel
