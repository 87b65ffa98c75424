#pragma once
#include "engine/maths/Vector.h"

#include <cstdlib>
#include <functional>
#include <string>
#include <string_view>

namespace Tambrel {

// A cell of a grid, or a step on it.
struct Vector2i {
    static const Vector2i zero, one, left, right, up, down;

    constexpr Vector2i() = default;
    constexpr Vector2i(int x, int y) : x(x), y(y) {}
    // From two numbers with spaces between them. A piece that is no number is 0; so are both unless there are two.
    explicit Vector2i(std::string_view text);

    std::string ToString() const;  // "3  -4"
    Engine::Vector3 ConvertToV3() const { return Engine::Vector3(x, y, 0); }
    static int Distance(Vector2i a, Vector2i b) { return std::abs(a.x - b.x) + std::abs(a.y - b.y); }  // in steps

    constexpr Vector2i operator+(Vector2i other) const { return {x + other.x, y + other.y}; }
    bool operator==(const Vector2i&) const = default;

    int x = 0, y = 0;
};

inline constexpr Vector2i Vector2i::zero{0, 0}, Vector2i::one{1, 1};
inline constexpr Vector2i Vector2i::left{-1, 0}, Vector2i::right{1, 0}, Vector2i::up{0, 1}, Vector2i::down{0, -1};

}  // namespace Tambrel

template <>
struct std::hash<Tambrel::Vector2i> {
    size_t operator()(Tambrel::Vector2i cell) const { return static_cast<size_t>(cell.x ^ cell.y); }
};
