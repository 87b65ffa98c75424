#pragma once
#include "game/meta/targets/generation/SequenceTargetsFactoryBase.h"

namespace Tambrel {

class IShotCurvesProvider;

// A row along the one curve that is right.
class ShotCurveTargetsFactory final : public SequenceTargetsFactoryBase {
public:
    explicit ShotCurveTargetsFactory(const IShotCurvesProvider& data) : data(data) {}

private:
    std::vector<Place> FindPlaces(LevelController& level) const override;
    static void WindAlong(const Engine::Transform& plank, const std::vector<Place>& places, float rowHeight);

    const IShotCurvesProvider& data;  // the level's
};

}  // namespace Tambrel
