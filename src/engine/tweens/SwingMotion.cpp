/*
 * Makes rows of fading offsets for shakes and punches, and runs a value through them around what
 * it was at Begin. The last point stays 0, which brings the value back to its start.
 */
#include "engine/tweens/TweenMotion.h"

#include "engine/maths/Random.h"
#include "engine/maths/Rotation.h"
#include "engine/tweens/Ease.h"

#include <glm/common.hpp>

#include <algorithm>

namespace Engine {

// One point for each swing, and the way back to the start as the last.
static size_t CountPoints(float seconds, int vibrato) {
    // At least one swing and the way back; a vibrato of 10 for 0.5 seconds gives 5 points.
    return static_cast<size_t>(std::max(2.0f, static_cast<float>(vibrato) * seconds));
}

std::vector<Vector3> SwingMotion::ShakePoints(const Vector3& strength, float seconds, int vibrato, float randomness) {
    std::vector<Vector3> points(CountPoints(seconds, vibrato), Vector3(0));
    Random& random = Random::Shared();
    Vector3 direction;  // as a share of the strength of each axis
    for (int axis = 0; axis < 3; ++axis) direction[axis] = random.Int(0, 2) ? 1.0f : -1.0f;

    for (size_t i = 0; i + 1 < points.size(); ++i) {
        const float rest = 1 - static_cast<float>(i) / static_cast<float>(points.size());
        // Turning can lift one coordinate of the direction above 1; the clamp keeps the offset
        // within the strength.
        points[i] = strength * glm::clamp(direction, -1.0f, 1.0f) * rest;
        direction = -(FromAxis(random.OnUnitSphere(), random.Float(0, randomness)) * direction);
    }
    return points;
}

std::vector<Vector3> SwingMotion::PunchPoints(const Vector3& strength, float seconds, int vibrato, float elasticity) {
    std::vector<Vector3> points(CountPoints(seconds, vibrato), Vector3(0));
    for (size_t i = 0; i + 1 < points.size(); ++i) {
        const float rest = 1 - static_cast<float>(i) / static_cast<float>(points.size());
        // With 5 points and elasticity 0.5 the shares of the strength are 1, -0.4, 0.6, -0.2 and
        // the final 0.
        points[i] = strength * (i % 2 ? -elasticity * rest : rest);
    }
    return points;
}

SwingMotion::SwingMotion(Getter get, Setter set, std::vector<Vector3> points)
    : get(std::move(get)), set(std::move(set)), points(std::move(points)) {}

void SwingMotion::Begin(bool) { start = get(); }

void SwingMotion::Show(float progress) {
    const float way = std::clamp(progress, 0.0f, 1.0f) * static_cast<float>(points.size());
    // At progress 1 `way` equals the number of points, so the index is held at the last one, which
    // is then fully reached. `points` must not be empty, or the subtraction would wrap around.
    const size_t swing = std::min(static_cast<size_t>(way), points.size() - 1);
    const Vector3 from = swing ? points[swing - 1] : Vector3(0);
    set(start + Between(from, points[swing], EaseAt(Ease::OutQuad, way - static_cast<float>(swing))));
}

}  // namespace Engine
