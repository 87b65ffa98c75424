#pragma once
#include <cmath>
#include <concepts>

namespace Tambrel::NumericExtension {

// Unlike std::clamp it takes limits that cross; the lower one is asked first.
template <class T>
constexpr T Clamp(const T& value, const T& min, const T& max) {
    return value < min ? min : value <= max ? value : max;
}

// Towards zero: -1.239 cut to two decimals is -1.23.
inline float Cut(float value, int decimals) {
    const float factor = std::pow(10.0f, static_cast<float>(decimals));
    return std::trunc(value * factor) / factor;
}

constexpr bool IsEven(std::integral auto number) { return number % 2 == 0; }
constexpr bool IsOdd(std::integral auto number) { return !IsEven(number); }

}  // namespace Tambrel::NumericExtension
