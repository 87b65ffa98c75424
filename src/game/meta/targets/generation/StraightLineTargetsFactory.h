#pragma once
#include "game/meta/targets/generation/SequenceTargetsFactoryBase.h"

namespace Tambrel {

struct TargetsSequenceLevelData;

// A row straight ahead of the cannon.
class StraightLineTargetsFactory final : public SequenceTargetsFactoryBase {
public:
    explicit StraightLineTargetsFactory(const TargetsSequenceLevelData& data) : data(data) {}

private:
    std::vector<Place> FindPlaces(LevelController& level) const override;

    const TargetsSequenceLevelData& data;  // the level's
};

}  // namespace Tambrel
