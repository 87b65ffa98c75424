#pragma once
#include "engine/maths/Colour.h"
#include "engine/maths/Vector.h"

#include <cmath>
#include <functional>
#include <memory>
#include <type_traits>
#include <utility>
#include <vector>

namespace Engine {

// What a tween changes. The tween itself knows only when.
class TweenMotion {
public:
    virtual ~TweenMotion() = default;

    // Reads where it starts; anew for each loop of an incremental sequence. Relative: the end that was given is a way
    // from there.
    virtual void Begin(bool isRelative) = 0;

    // 0 is the start and 1 the end. An ease may lead beyond both; incremental loops go on to 2, 3 and so forth.
    virtual void Show(float progress) = 0;
};

// The value at a share of the way, which may lie beyond the ends.
template <class V>
V Between(const V& from, const V& to, float share) {
    if (share == 0) return from;
    if (share == 1) return to;  // exactly, whatever calculating costs
    if constexpr (std::is_integral_v<V>) {
        const double way = static_cast<double>(to) - static_cast<double>(from);
        return static_cast<V>(std::nearbyint(static_cast<double>(from) + way * share));
    } else {
        return from + (to - from) * share;
    }
}

// Moves a value between where it is and an end, through a getter and a setter.
template <class V, class Getter, class Setter>
class ValueMotion final : public TweenMotion {
public:
    ValueMotion(Getter get, Setter set, V given) : get(std::move(get)), set(std::move(set)), given(std::move(given)) {}

    void Begin(bool isRelative) override {
        start = get();
        end = isRelative ? start + given : given;
    }
    void Show(float progress) override { set(Between(start, end, progress)); }

private:
    Getter get;
    Setter set;
    V given, start{}, end{};
};

// Swings a point about its start value, each time less far, and ends exactly there.
class SwingMotion final : public TweenMotion {
public:
    using Getter = std::function<Vector3()>;
    using Setter = std::function<void(const Vector3&)>;

    // `points` are where it turns, away from the start; the last one should be zero.
    SwingMotion(Getter get, Setter set, std::vector<Vector3> points);

    // To and fro, in directions that turn by up to `randomness` degrees from one swing to the next.
    static std::vector<Vector3> ShakePoints(const Vector3& strength, float seconds, int vibrato, float randomness);
    // Out along the strength, and back past the start by the share `elasticity`.
    static std::vector<Vector3> PunchPoints(const Vector3& strength, float seconds, int vibrato, float elasticity);

    void Begin(bool isRelative) override;
    void Show(float progress) override;

private:
    Getter get;
    Setter set;
    std::vector<Vector3> points;
    Vector3 start{0};
};

}  // namespace Engine
