#pragma once
#include <vector>

namespace Tambrel {

struct CubicFunction {
    // The real roots of a x³ + b x² + c x + d, where a isn't 0. A double one comes after the single one.
    static std::vector<float> Solutions(float a, float b, float c, float d);
};

struct QuadraticFunction {
    // Always four values for x⁴ + b x³ + c x² + d x + e, NaN where a root isn't real. `a` is taken to be 1.
    static std::vector<float> Solutions(float a, float b, float c, float d, float e);
};

}  // namespace Tambrel
