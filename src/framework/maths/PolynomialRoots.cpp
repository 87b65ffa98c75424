/*
 * Solves cubic and quartic equations in closed form, in double precision, and narrows the roots to
 * float at the end. The cubic is first divided by its leading coefficient. The quartic in general
 * takes one real root of a resolvent cubic from MonicCubicRoots and splits into two quadratics
 * with it.
 */
#include "framework/maths/PolynomialRoots.h"

#include <cmath>
#include <numbers>

namespace Tambrel {

namespace {

// Of x³ + b x² + c x + d, with the letters of the textbook formula.
std::vector<double> MonicCubicRoots(double b, double c, double d) {
    const double Q = (b * b - 3 * c) / 9, R = (2 * b * b * b - 9 * b * c + 27 * d) / 54;
    const double shift = b / 3;
    double discriminant = R * R - Q * Q * Q;
    if (std::abs(discriminant) <= 1e-12 * R * R) discriminant = 0;  // rounding must not hide a double root

    // Three distinct real roots. Q is positive here, since its cube exceeds R².
    if (discriminant < 0) {
        const double theta = std::acos(R / std::sqrt(Q * Q * Q)) / 3, third = 2 * std::numbers::pi / 3;
        const auto root = [&](double angle) { return -2 * std::sqrt(Q) * std::cos(angle) - shift; };
        return {root(theta), root(theta + third), root(theta - third)};
    }
    // For x³ - 3x + 2, Q and R are 1, so A and B are -1 and the roots are -2 and the double 1. A
    // is 0 only for a triple root, which leaves just -shift.
    const double A = (R >= 0 ? -1 : 1) * std::cbrt(std::abs(R) + std::sqrt(discriminant));
    const double B = A == 0 ? 0 : Q / A;
    if (A != 0 && discriminant == 0) return {A + B - shift, -A - shift};
    return {A + B - shift};
}

std::vector<double> MonicQuarticRoots(double b, double c, double d, double e) {
    const double q = b * b * b / 8 - b * c / 2 + d;
    const double centre = -b / 4;
    // Handled apart because R below can be 0 here, which would spoil q / R. For x⁴ - 5x² + 4, p is
    // -5, r is 4 and s is 3, which gives ±2 and ±1.
    if (q == 0) {  // around its centre it is x⁴ + p x² + r
        const double p = c - 3 * b * b / 8, r = e - b * d / 4 + b * b * c / 16 - 3 * b * b * b * b / 256;
        const double s = std::sqrt(p * p - 4 * r);
        const double outer = std::sqrt((s - p) / 2), inner = std::sqrt((-p - s) / 2);
        return {centre + outer, centre - outer, centre + inner, centre - inner};
    }
    const double y = MonicCubicRoots(-c, b * d - 4 * e, -(d * d + (b * b - 4 * c) * e))[0];
    const double R = std::sqrt(b * b / 4 - c + y), P = b * b / 2 - c - y;
    const double upper = std::sqrt(P - 2 * q / R), lower = std::sqrt(P + 2 * q / R);
    return {centre + (R + upper) / 2, centre + (R - upper) / 2, centre + (lower - R) / 2, centre - (lower + R) / 2};
}

std::vector<float> RootsAsFloats(const std::vector<double>& roots) { return {roots.begin(), roots.end()}; }

}  // namespace

std::vector<float> CubicFunction::Solutions(float a, float b, float c, float d) {
    const double lead = a;
    return RootsAsFloats(MonicCubicRoots(b / lead, c / lead, d / lead));
}

std::vector<float> QuadraticFunction::Solutions(float, float b, float c, float d, float e) {
    return RootsAsFloats(MonicQuarticRoots(b, c, d, e));
}

}  // namespace Tambrel
