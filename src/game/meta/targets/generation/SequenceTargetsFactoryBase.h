#pragma once
#include "game/meta/targets/TargetsInfo.h"

namespace Tambrel {

class LevelController;

// What is planned for one place of a row.
struct TargetGenerationResult {
    static TargetGenerationResult CreateWithTargetType(Tambrel::TargetType type) { return {type, 0}; }

    Tambrel::TargetType TargetType;
    float Health;
};

// Makes the rows of levels that are shot at once. Subclasses know where the targets stand.
class SequenceTargetsFactoryBase : public ITargetsInfoFactory {
public:
    TargetsInfo CreateTargets() override;

protected:
    struct Place {
        Engine::Vector3 position{0};
        Engine::Quaternion rotation{1, 0, 0, 0};
        float distanceFromStart = 0;
        bool isFinish = false;
        std::optional<Engine::Colour> levelColor;
    };
    virtual std::vector<Place> FindPlaces(LevelController& level) const = 0;  // from the nearest on

    virtual std::vector<TargetGenerationResult> GenerateTargets(const std::vector<TargetType>& pool,
                                                                size_t count) const;

private:
    static TargetDef& CreateTarget(Engine::Transform& root, int index, const Place& place,
                                   const TargetGenerationResult& plan);
};

}  // namespace Tambrel
