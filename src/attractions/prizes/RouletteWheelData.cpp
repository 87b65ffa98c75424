#include "attractions/prizes/RouletteWheelData.h"

#include "engine/drawing/ParticleSystem.h"
#include "engine/maths/Random.h"
#include "engine/text/Format.h"
#include "engine/tweens/Tweens.h"

#include <algorithm>
#include <cmath>

using namespace Engine;

namespace Kit {

void RouletteWheelData::Describe(Describer<RouletteWheelData>& type) {
    type.Base<DataAsset>();
    ENGINE_FIELDS(RouletteWheelData, alternationSegmentColors, anglesLimitForSegment, additionalRoundsForSpin,
                  rotateDuration, spinCurve);
}

int RouletteWheelData::SegmentsCount() const { return static_cast<int>(std::lround(360 / anglesLimitForSegment)); }

Colour RouletteWheelData::FindSegmentColor(int index) const {
    if (alternationSegmentColors.empty()) return Colour::White;
    return alternationSegmentColors[static_cast<size_t>(index) % alternationSegmentColors.size()];
}

float RouletteWheelData::AngleForSegment(int index) const {
    const float turns = static_cast<float>(additionalRoundsForSpin);
    return turns * 360 + anglesLimitForSegment * (static_cast<float>(index) + 0.5f);
}

Tween RouletteWheelData::Spin(Transform& wheel, float angle, float seconds) const {
    return Tweens::For(wheel).LocalSpinTo({0, 0, angle}, seconds).Eased(spinCurve);
}

Sequence RouletteWheelData::PlaySpinEffect(ParticleSystem& effect, float seconds) {
    effect.Play();
    return Tweens::Sequence().AppendInterval(std::max(seconds, 0.0f)).AppendCallback([effect = Ref(&effect)] {
        if (effect) effect->Stop();
    });
}

size_t RouletteWheelData::DrawByWeight(const std::vector<int>& weights) const {
    int total = 0;
    for (const int weight : weights) total += std::max(weight, 0);
    int chosen = Random::Shared().Int(0, total);
    for (size_t i = 0; i < weights.size(); ++i) {
        chosen -= std::max(weights[i], 0);
        if (chosen < 0) return i;
    }
    throw NotImplemented(Format("Randomized reward is NULL in {0}", Name()));
}

}  // namespace Kit
