/*
 * Small vector helpers that return a new value and leave their arguments alone. Those that mix a
 * flat vector with one in space first bring the second argument to the kind of the first, then
 * add; subtracting is adding the negated vector. The templates work on float vectors of any size
 * that has the component they touch.
 */
#pragma once
#include "engine/maths/Vector.h"
#include "framework/extensions/NumericExtension.h"

#include <glm/common.hpp>
#include <glm/vector_relational.hpp>

// New vectors from old ones, flat or in space.
namespace Tambrel::VectorExtension {

// GLM counts components with an int as well, which lets the compiler deduce Size from an argument.
template <int Size>
using Vector = glm::vec<Size, float>;

inline Engine::Vector2 ToVector2(const Engine::Vector3& vector) { return {vector.x, vector.y}; }
inline Engine::Vector3 ToVector3(const Engine::Vector2& vector) { return {vector.x, vector.y, 0}; }

// For a flat vector and one in space. The result is of the first argument's kind, and only x and y change.
inline Engine::Vector3 Add(const Engine::Vector3& vector, const Engine::Vector2& other) {
    // The other vector gets a z of 0, so the z of the first survives.
    return vector + ToVector3(other);
}
inline Engine::Vector2 Add(const Engine::Vector2& vector, const Engine::Vector3& other) {
    return vector + ToVector2(other);
}
// (5, 5, 5) less (1, 2) gives (4, 3, 5).
inline Engine::Vector3 Sub(const Engine::Vector3& vector, const Engine::Vector2& other) { return Add(vector, -other); }
inline Engine::Vector2 Sub(const Engine::Vector2& vector, const Engine::Vector3& other) { return Add(vector, -other); }

template <int Size>
Vector<Size> Translate(const Vector<Size>& vector, const Vector<Size>& offset) {
    // Both have the same size here; a flat offset for a vector in space takes the overload below.
    return vector + offset;
}
inline Engine::Vector3 Translate(const Engine::Vector3& vector, const Engine::Vector2& offset) {
    return Add(vector, offset);
}
inline Engine::Vector2 Translate(const Engine::Vector2& vector, float dx, float dy) {
    return vector + Engine::Vector2(dx, dy);
}
inline Engine::Vector3 Translate(const Engine::Vector3& vector, float dx, float dy, float dz) {
    return vector + Engine::Vector3(dx, dy, dz);
}
inline Engine::Vector3 Translate(const Engine::Vector2& vector, float dx, float dy, float dz) {
    // The offset is the one in space, so its dz becomes the z of the result.
    return Add(Engine::Vector3(dx, dy, dz), vector);
}

// The vector comes by value, so the change is made to a copy.
template <int Size>
Vector<Size> SetX(Vector<Size> vector, float value) {
    vector.x = value;
    return vector;
}
template <int Size>
Vector<Size> SetY(Vector<Size> vector, float value) {
    vector.y = value;
    return vector;
}
inline Engine::Vector3 SetZ(const Engine::Vector3& vector, float value) { return {vector.x, vector.y, value}; }

template <int Size>
Vector<Size> FlipX(const Vector<Size>& vector) {
    return SetX(vector, -vector.x);
}
template <int Size>
Vector<Size> FlipY(const Vector<Size>& vector) {
    return SetY(vector, -vector.y);
}
inline Engine::Vector3 FlipZ(const Engine::Vector3& vector) { return SetZ(vector, -vector.z); }

// Whether every component differs by less than epsilon.
template <int Size>
bool CompareTo(const Vector<Size>& a, const Vector<Size>& b, float epsilon) {
    // This compares along each axis, not by distance: (0, 0) and (0.9, 0.9) pass with an epsilon
    // of 1, though they lie about 1.27 apart. A difference of exactly epsilon fails, so with an
    // epsilon of 0 even equal vectors do.
    return glm::all(glm::lessThan(glm::abs(a - b), Vector<Size>(epsilon)));
}

// Each component on its own.
template <int Size>
Vector<Size> Clamp(Vector<Size> vector, float min, float max) {
    // The limits may cross: with min 5 and max 1, a 3 becomes 5 and a 7 becomes 1.
    for (int i = 0; i < Size; ++i) vector[i] = NumericExtension::Clamp(vector[i], min, max);
    return vector;
}

}  // namespace Tambrel::VectorExtension
