#pragma once
#include "engine/core/Ref.h"
#include "game/shooting/targets/TargetDef.h"

#include <functional>
#include <memory>
#include <vector>

namespace Tambrel {

class LevelController;

// The level's row of targets, from the nearest on. They are scene objects and may be gone after they broke.
class TargetsInfo {
public:
    TargetsInfo() = default;
    explicit TargetsInfo(std::vector<Engine::Ref<TargetDef>> targets)
        : targets(std::move(targets)), count(this->targets.size()) {}
    // A long row takes a while to make, so its targets come one by one, from the nearest on.
    TargetsInfo(size_t count, std::function<TargetDef&(size_t index)> make) : count(count), make(std::move(make)) {}
    TargetsInfo(TargetsInfo&&) = default;
    TargetsInfo& operator=(TargetsInfo&&) = default;

    // Makes the row, as the level's mode wants it.
    static TargetsInfo CreateFromLevel(const LevelController& level);

    bool MakeNext() const;                                       // false when all are there
    const std::vector<Engine::Ref<TargetDef>>& Targets() const;  // makes the missing ones first
    TargetDef* GetTargetById(int index) const;                   // null when there is none

private:
    mutable std::vector<Engine::Ref<TargetDef>> targets;
    size_t count = 0;
    std::function<TargetDef&(size_t)> make;
};

// Makes the row of a level. Each play mode has the one for its level.
class ITargetsInfoFactory {
public:
    virtual ~ITargetsInfoFactory() = default;
    virtual TargetsInfo CreateTargets() = 0;
};

}  // namespace Tambrel
