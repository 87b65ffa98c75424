/*
 * Gives the share of a change that is done at a share of its time. EaseAt splits the number of an
 * ease into a shape and a way to use it: forwards, backwards or one after the other.
 * EaseChoice::At takes the curve instead where one is meant and has keys.
 */
#include "engine/tweens/Ease.h"

#include <cmath>
#include <numbers>

namespace Engine {

namespace {

constexpr float pi = std::numbers::pi_v<float>;

// Each shape is written for "in". "Out" is the same backwards, "in-out" one after the other.
float Sine(float t) { return 1 - std::cos(t * pi / 2); }
float Quad(float t) { return t * t; }
float Cubic(float t) { return t * t * t; }
float Quart(float t) { return t * t * t * t; }
float Quint(float t) { return t * t * t * t * t; }
// Gives about 0.001 at 0; EaseAt answers the ends itself, so the change still starts at exactly 0.
float Expo(float t) { return std::exp2(10 * (t - 1)); }
float Circ(float t) { return 1 - std::sqrt(1 - t * t); }

float Elastic(float t) {
    constexpr float period = 0.3f;
    return -std::exp2(10 * (t - 1)) * std::sin((t - 1 - period / 4) * 2 * pi / period);
}

float Back(float t) {
    constexpr float overshoot = 1.70158f;  // a tenth of the way
    return t * t * ((overshoot + 1) * t - overshoot);
}

float Bounce(float t) {
    constexpr float gravity = 7.5625f;
    const float left = 1 - t;
    // The arcs meet at 0: when `left` is 1 / 2.75, gravity times its square is 1.
    const auto hop = [&](float middle, float height) {
        return 1 - (gravity * (left - middle) * (left - middle) + height);
    };
    if (left < 1 / 2.75f) return hop(0, 0);
    if (left < 2 / 2.75f) return hop(1.5f / 2.75f, 0.75f);
    if (left < 2.5f / 2.75f) return hop(2.25f / 2.75f, 0.9375f);
    return hop(2.625f / 2.75f, 0.984375f);
}

using Shape = float (*)(float);
// Must keep the order of Ease, where In, Out and InOut of a shape follow one another.
constexpr Shape shapes[] = {Sine, Quad, Cubic, Quart, Quint, Expo, Circ, Elastic, Back, Bounce};

}  // namespace

float EaseAt(Ease ease, float time) {
    if (time <= 0) return 0;
    if (time >= 1) return 1;
    // InOutCubic is 10, so its position is 8: shape 2, Cubic, and remainder 2, in-out. Custom and
    // Linear come out negative and stay linear.
    const int position = static_cast<int>(ease) - static_cast<int>(Ease::InSine);
    if (position < 0 || position >= 3 * static_cast<int>(std::size(shapes))) return time;

    const Shape in = shapes[position / 3];
    switch (position % 3) {
        case 0: return in(time);
        case 1: return 1 - in(1 - time);
        default: return time < 0.5f ? in(2 * time) / 2 : 1 - in(2 - 2 * time) / 2;
    }
}

float EaseChoice::At(float time) const {
    return ease == Ease::Custom && !curve.Keys().empty() ? curve.At(time) : EaseAt(ease, time);
}

}  // namespace Engine
