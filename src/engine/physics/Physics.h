#pragma once
#include "engine/core/Ref.h"
#include "engine/maths/Geometry.h"
#include "engine/scene/SceneObject.h"

#include <limits>
#include <span>
#include <vector>

namespace Engine {

class Collider;

// The layers that a cast looks at, one bit each.
using LayerMask = uint32_t;
constexpr LayerMask MaskOf(Layer layer) { return 1u << static_cast<unsigned>(layer); }
inline constexpr LayerMask AllLayers = ~0u;
inline constexpr LayerMask CastLayers = AllLayers & ~MaskOf(Layer::NoCast);  // what casts see unless told otherwise

// Where a cast met a collider.
struct CastHit {
    Ref<Collider> collider;
    Vector3 point{0};                // on the collider
    Vector3 normal = Direction::Up;  // of its surface there, towards the cast shape
    float distance = 0;              // how far the cast shape had moved
};

// Casts, triggers and bodies.
//
// Casts tell of every collider they meet, triggers too, one hit for each, nearest first; equal ones in the order in
// which the colliders were made. Colliders that were moved a line earlier are found at their new place. The direction's
// length doesn't count, only `distance` does.
//
// A swept sphere or box that overlaps a collider at its start tells of it with distance 0 and the collider's point
// nearest to the shape's centre; with a direction of no length it tells only of those. A ray doesn't tell of a collider
// that it starts in.
//
// The calls with a buffer fill it with the nearest hits, return how many, and allocate nothing.
class Physics {
public:
    static constexpr float Endless = std::numeric_limits<float>::infinity();

    static std::vector<CastHit> CastRay(const Vector3& origin, const Vector3& direction, float distance = Endless,
                                        LayerMask layers = CastLayers);
    static size_t CastRay(const Vector3& origin, const Vector3& direction, std::span<CastHit> buffer,
                          float distance = Endless, LayerMask layers = CastLayers);

    static std::vector<CastHit> CastSphere(const Vector3& centre, float radius, const Vector3& direction,
                                           float distance = Endless, LayerMask layers = CastLayers);
    static size_t CastSphere(const Vector3& centre, float radius, const Vector3& direction, std::span<CastHit> buffer,
                             float distance = Endless, LayerMask layers = CastLayers);

    // The box is as large as `size` and lies along the world's axes unless turned.
    static std::vector<CastHit> CastBox(const Vector3& centre, const Vector3& size, const Vector3& direction,
                                        float distance = Endless, const Quaternion& rotation = {1, 0, 0, 0},
                                        LayerMask layers = CastLayers);
    static size_t CastBox(const Vector3& centre, const Vector3& size, const Vector3& direction,
                          std::span<CastHit> buffer, float distance = Endless,
                          const Quaternion& rotation = {1, 0, 0, 0}, LayerMask layers = CastLayers);

    static void Step(float seconds);  // simulates, then tells about triggers
    static void Clear();

private:
    friend class Triggers;
    static void TellAboutTrigger(const Ref<Collider>& first, const Ref<Collider>& second, bool enters);
};

}  // namespace Engine
