#pragma once
#include "engine/maths/Colour.h"
#include "engine/maths/Curve.h"
#include "engine/resources/Asset.h"
#include "engine/tweens/Tween.h"

#include <vector>

namespace Engine {
class ParticleSystem;
class Transform;
}  // namespace Engine

namespace Kit {

// How a wheel of fortune looks and turns, whatever is on it. Its segments count clockwise from the pointer.
class RouletteWheelData : public Engine::DataAsset {
public:
    static void Describe(Engine::Describer<RouletteWheelData>& type);

    std::vector<Engine::Colour> alternationSegmentColors;  // again and again around the wheel
    float anglesLimitForSegment = 45;                      // degrees of one segment
    int additionalRoundsForSpin = 3;                       // turns before the wheel stops
    float rotateDuration = 3;                              // seconds
    Engine::Curve spinCurve;

    int SegmentsCount() const;
    Engine::Colour FindSegmentColor(int index) const;
    float AngleForSegment(int index) const;  // how far the wheel turns to stop in the middle of the segment

    // The whole way to the angle, with all its turns.
    Engine::Tween Spin(Engine::Transform& wheel, float angle, float seconds) const;
    static Engine::Sequence PlaySpinEffect(Engine::ParticleSystem& effect, float seconds);

protected:
    // The place of one of them, each by its share. An error when none has any.
    size_t DrawByWeight(const std::vector<int>& weights) const;
};

}  // namespace Kit
