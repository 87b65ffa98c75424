#pragma once
#include "engine/maths/Vector.h"

namespace Engine {

// Equal but for the last digits that calculating costs: by share for large numbers, exactly near zero.
bool AboutEqual(float a, float b);
// Closer together than a hundredth of a thousandth.
bool AboutEqual(const Vector2& a, const Vector2& b);
bool AboutEqual(const Vector3& a, const Vector3& b);
bool AboutEqual(const Vector4& a, const Vector4& b);

// To the nearest whole number; halves go to the even one: 2.5 gives 2 and 3.5 gives 4.
int Round(double number);

// Where `value` lies between both ends, held from 0 to 1; 0 when they are the same.
float ShareBetween(float from, float to, float value);

}  // namespace Engine
