#pragma once
#include "engine/core/Ref.h"
#include "game/meta/targets/TargetDef.h"

#include <memory>
#include <vector>

namespace Tambrel {

class LevelController;

// The level's row of targets, from the nearest on. They are scene objects and may be gone after they broke.
class TargetsInfo {
public:
    TargetsInfo() = default;
    explicit TargetsInfo(std::vector<Engine::Ref<TargetDef>> targets) : targets(std::move(targets)) {}

    // Makes the row, as the level's mode wants it.
    static TargetsInfo CreateFromLevel(const LevelController& level);

    const std::vector<Engine::Ref<TargetDef>>& Targets() const { return targets; }
    TargetDef* GetTargetById(int index) const;  // null when there is none

private:
    std::vector<Engine::Ref<TargetDef>> targets;
};

// Makes the row of a level. Each play mode has the one for its level.
class ITargetsInfoFactory {
public:
    virtual ~ITargetsInfoFactory() = default;
    virtual TargetsInfo CreateTargets() = 0;
};

}  // namespace Tambrel
