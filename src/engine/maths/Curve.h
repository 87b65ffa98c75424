#pragma once
#include "engine/maths/Colour.h"

#include <vector>

namespace Engine {

// A number that changes over time, drawn by a designer: keys with tangents between which the value eases.
class Curve {
public:
    enum class Weights { None = 0, In = 1, Out = 2, Both = 3 };
    struct Key {
        float time = 0, value = 0;
        float inTangent = 0, outTangent = 0;              // slope; infinite means a step
        float inWeight = 1.0f / 3, outWeight = 1.0f / 3;  // reach of the tangents, used where `weights` says so
        Weights weights = Weights::None;
        bool operator==(const Key&) const = default;
    };

    Curve() = default;
    explicit Curve(std::vector<Key> keys);
    static Curve Linear(float fromTime, float fromValue, float toTime, float toValue);
    static Curve Constant(float value);

    // Before the first key and after the last one the value stays. A curve without keys is 0.
    float At(float time) const;

    const std::vector<Key>& Keys() const { return keys; }
    bool operator==(const Curve&) const = default;

private:
    std::vector<Key> keys;  // sorted by time
};

// Colours along a line from 0 to 1, with opacity on keys of its own.
class Gradient {
public:
    enum class Mode { Blend = 0, Fixed = 1 };
    struct ColourKey {
        float time = 0;
        Colour colour = Colour::White;
        bool operator==(const ColourKey&) const = default;
    };
    struct AlphaKey {
        float time = 0, alpha = 1;
        bool operator==(const AlphaKey&) const = default;
    };

    Gradient() = default;
    Gradient(std::vector<ColourKey> colours, std::vector<AlphaKey> alphas, Mode mode = Mode::Blend);

    Colour At(float time) const;

    const std::vector<ColourKey>& Colours() const { return colours; }
    const std::vector<AlphaKey>& Alphas() const { return alphas; }
    Mode BlendMode() const { return mode; }
    bool operator==(const Gradient&) const = default;

private:
    std::vector<ColourKey> colours;
    std::vector<AlphaKey> alphas;
    Mode mode = Mode::Blend;
};

}  // namespace Engine
