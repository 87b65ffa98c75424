#pragma once
#include "engine/maths/Colour.h"
#include "engine/maths/Geometry.h"
#include "engine/scene/Component.h"
#include "engine/scene/Transform.h"
#include "services/inventory/InventoryItem.h"

#include <compare>
#include <functional>
#include <memory>
#include <vector>

namespace Engine {
class Material;
class MeshHolder;
class SceneObject;
struct SlicedMesh;
}  // namespace Engine

namespace Tambrel {

class Grinder;

// The toy's outline where the limit line runs: how far the toy reaches in every direction there.
class GrindLimitSection {
public:
    GrindLimitSection() = default;
    explicit GrindLimitSection(
        const std::vector<Engine::Vector3>& outline,
        const Engine::Transform* sectionOrigin = nullptr);  // in the space of the origin, which is the toy

    // Degrees from 0 up to, but not including, 360, as GetSectionAngle counts them.
    float GetExtent(float ccwAngleDeg) const;
    static float GetExtent(const Engine::Vector3& point) { return glm::length(Engine::Vector2(point.x, point.z)); }

    // The planes through a point of the world and each edge of the outline, from its first corner to its last.
    void ForEachEdgePlane(const Engine::Vector3& planePoint,
                          const std::function<void(const Engine::Plane&)>& action) const;

    // Seen along the toy from behind, as the player does: +X is 0, then -Z, -X and +Z.
    static float GetSectionAngle(const Engine::Vector3& point);
    static std::partial_ordering CompareVertices(const Engine::Vector3& a, const Engine::Vector3& b) {
        return GetSectionAngle(a) <=> GetSectionAngle(b);
    }

private:
    struct Corner {
        float angle;
        Engine::Vector3 place;
    };
    Engine::Ref<const Engine::Transform> sectionOrigin;
    std::vector<Corner> corners;  // by rising angle
};

// Switches the limit line of the toys' shader, and the blinking above it.
namespace GrindLimitLineHelper {

inline constexpr const char* LimitZone = "F_LIMIT_ZONE";
inline constexpr const char* LimitZoneUpperBlink = "F_LIMIT_ZONE_UPPER_BLINK";

Engine::Material& SetActive(Engine::Material& material, bool isActive);
void SetActive(const Engine::SceneObject& object, bool isActive);  // on all that is drawn there and below

// How the line looks from now on. Only the toy that is being ground shows it.
void SetupGlobalData(GrindableType type);

}  // namespace GrindLimitLineHelper

// The line between the part of the toy to grind away and the part to save: where it is, and how the toy shows it.
class GrindLimit final : public Engine::Component {
public:
    static void Describe(Engine::Describer<GrindLimit>& type) { type.Base<Component>(); }

    // Takes the measures of the part to save, as the cut along the line has left it, and shows the line.
    void Initialize(const Engine::SlicedMesh& partToSave);
    void Hide();  // for good

    const Engine::Bounds& SafeLocalZone() const { return safeLocalZone; }  // round the part to save, in the toy's space
    const GrindLimitSection& Section() const { return section; }

private:
    void OnLateUpdate() override;

    Engine::Bounds safeLocalZone;
    GrindLimitSection section;
    std::vector<std::shared_ptr<Engine::Material>> materials;  // the toy's own ones
    float lineWidth = 0;
};

// Notices when the wheel touches the part of the toy to save, and lets the toy blink as a warning.
class GrindLimitBlink final : public Engine::Component {
public:
    static void Describe(Engine::Describer<GrindLimitBlink>& type) { type.Base<Component>(); }

    // Makes an unseen thing of the part's shape, as it is now, which moves along below the given parent.
    static GrindLimitBlink& Setup(const Engine::MeshHolder& partToSave, Engine::Transform& parent);

    void Initialize(std::shared_ptr<Engine::Material> material);  // that is to blink
    bool IsContactingGrinder() const { return static_cast<bool>(contactingGrinder); }

private:
    void OnTriggerEnter(Engine::Collider& other) override;
    void OnTriggerExit(Engine::Collider& other) override;
    void OnDestroy() override { StopBlinking(); }
    void StopBlinking();

    std::shared_ptr<Engine::Material> materialToBlink;
    Engine::Colour startColor;
    Engine::Ref<Grinder> contactingGrinder;
};

}  // namespace Tambrel
