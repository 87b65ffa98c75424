#include "engine/maths/Curve.h"

#include <algorithm>
#include <cmath>

namespace Engine {

namespace {

// The cubic through 0 and 1 with two inner points, as Bézier curves have them.
float Cubic(float inner1, float inner2, float t) {
    const float rest = 1 - t;
    return 3 * rest * rest * t * inner1 + 3 * rest * t * t * inner2 + t * t * t;
}

// How far along the cubic its value is `x`. It never falls, because both inner points lie between 0 and 1.
float SolveCubic(float inner1, float inner2, float x) {
    float low = 0, high = 1, t = x;
    for (int i = 0; i < 40 && high - low > 1e-7f; ++i) {
        const float value = Cubic(inner1, inner2, t);
        (value < x ? low : high) = t;
        const float rest = 1 - t;
        const float slope = 3 * rest * rest * inner1 + 6 * rest * t * (inner2 - inner1) + 3 * t * t * (1 - inner2);
        const float next = t - (value - x) / slope;
        t = next > low && next < high ? next : (low + high) / 2;
    }
    return t;
}

float Between(const Curve::Key& from, const Curve::Key& to, float time) {
    if (std::isinf(from.outTangent) || std::isinf(to.inTangent)) return from.value;
    const float length = to.time - from.time;
    const auto reach = [](const Curve::Key& key, Curve::Weights side, float weight) {
        const bool isWeighted = static_cast<int>(key.weights) & static_cast<int>(side);
        return isWeighted ? std::clamp(weight, 0.0f, 1.0f) : 1.0f / 3;
    };
    const float outReach = reach(from, Curve::Weights::Out, from.outWeight);
    const float inReach = reach(to, Curve::Weights::In, to.inWeight);

    const float x = (time - from.time) / length;
    const bool isEven = outReach == 1.0f / 3 && inReach == 1.0f / 3;  // then time runs evenly along the cubic
    const float t = isEven ? x : SolveCubic(outReach, 1 - inReach, x);

    const float rest = 1 - t;
    const float inner1 = from.value + from.outTangent * outReach * length;
    const float inner2 = to.value - to.inTangent * inReach * length;
    return rest * rest * rest * from.value + 3 * rest * rest * t * inner1 + 3 * rest * t * t * inner2 +
           t * t * t * to.value;
}

}  // namespace

Curve::Curve(std::vector<Key> given) : keys(std::move(given)) { std::ranges::stable_sort(keys, {}, &Key::time); }

Curve Curve::Linear(float fromTime, float fromValue, float toTime, float toValue) {
    const float slope = fromTime == toTime ? 0 : (toValue - fromValue) / (toTime - fromTime);
    return Curve({{fromTime, fromValue, slope, slope}, {toTime, toValue, slope, slope}});
}

Curve Curve::Constant(float value) { return Curve({{0, value}}); }

float Curve::At(float time) const {
    if (keys.empty()) return 0;
    const auto next = std::ranges::upper_bound(keys, time, {}, &Key::time);
    if (next == keys.begin()) return keys.front().value;
    if (next == keys.end()) return keys.back().value;
    return Between(*std::prev(next), *next, time);
}

}  // namespace Engine
