#pragma once
#include <glm/gtc/quaternion.hpp>
#include <glm/mat4x4.hpp>
#include <glm/vec2.hpp>
#include <glm/vec3.hpp>
#include <glm/vec4.hpp>

namespace Engine {

// The world is left-handed: +X right, +Y up, +Z forward. Angles are in degrees, times in seconds.
using Vector2 = glm::vec2;
using Vector3 = glm::vec3;
using Vector4 = glm::vec4;
using Vector2Int = glm::ivec2;
using Quaternion = glm::quat;
using Matrix4 = glm::mat4;

namespace Direction {
inline constexpr Vector3 Right{1, 0, 0}, Up{0, 1, 0}, Forward{0, 0, 1};
inline constexpr Vector3 Left{-1, 0, 0}, Down{0, -1, 0}, Back{0, 0, -1};
}  // namespace Direction

}  // namespace Engine
