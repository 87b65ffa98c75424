#pragma once
#include "engine/scene/Component.h"

#include <vector>

namespace Engine {

// A smooth curve through points, along which things fly. The parameter t runs from 0 at the first point to 1 at the
// last, evenly from point to point; distances are metres along the curve. All results are in the world.
class Spline final : public Component {
public:
    static void Describe(Describer<Spline>& type);

    const std::vector<Vector3>& Points() const { return points; }  // in the object's own space
    void SetPoints(std::vector<Vector3> newPoints);

    // Measures the curve again, which is needed after the object was given another size.
    void Refresh();

    float Length() const;
    Vector3 PointAt(float t) const;
    Quaternion RotationAt(float t) const;     // forward runs along the curve
    float ParameterAt(float distance) const;  // the ends are as far as it goes

private:
    Vector3 LocalPointAt(float t) const;

    std::vector<Vector3> points;
    std::vector<float> distances;  // from the start, at even steps of t
};

}  // namespace Engine
