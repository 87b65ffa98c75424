/*
 * Shows how far a toy may be ground and warns when the grinder touches the part to save.
 * GrindLimit takes the outline and bounds of that part, switches on the line in its materials and
 * moves the line with the toy in every late update. GrindLimitSection answers questions about the
 * outline by angle or by edge. GrindLimitBlink is a separate trigger in the shape of the part,
 * which makes its colour pulse during contact.
 */
#include "game/grinding/GrindLimit.h"

#include "engine/core/Errors.h"
#include "engine/drawing/Renderable.h"
#include "engine/maths/Rotation.h"
#include "engine/meshes/Sliceable.h"
#include "engine/physics/Collider.h"
#include "engine/scene/Need.h"
#include "engine/scene/SceneObject.h"
#include "engine/tweens/Tweens.h"
#include "game/grinding/Grinder.h"
#include "game/grinding/UaAbResolver.h"
#include "services/data/DataHub.h"
#include "services/data/GrindablesData.h"

#include <algorithm>
#include <cmath>

using namespace Engine;

namespace Tambrel {

GrindLimitSection::GrindLimitSection(const std::vector<Vector3>& outline, const Transform* sectionOrigin)
    : sectionOrigin(sectionOrigin) {
    for (const Vector3& point : outline) corners.push_back({GetSectionAngle(point), point});
    std::ranges::sort(corners, [](const Corner& a, const Corner& b) { return CompareVertices(a.place, b.place) < 0; });
}

float GrindLimitSection::GetSectionAngle(const Vector3& point) {
    // Angles run from +x towards -z: a point on -z gives 90, and one on +z gives -90, which
    // becomes 270 to stay within 0 to 360.
    const float angle = glm::degrees(std::atan2(-point.z, point.x));
    return angle < 0 ? angle + 360 : angle;
}

float GrindLimitSection::GetExtent(float ccwAngleDeg) const {
    // Written as a negation so that NaN is refused too.
    if (!(ccwAngleDeg >= 0 && ccwAngleDeg < 360)) throw ArgumentOutOfRange("ccwAngleDeg");
    if (corners.empty()) throw InvalidOperation("The section has no outline.");

    // Finds the two corners around the angle, going round the end of the list if need be. The
    // search needs corners that rise by angle.
    const auto next = std::ranges::lower_bound(corners, ccwAngleDeg, {}, &Corner::angle);
    const Corner& after = next == corners.end() ? corners.front() : *next;
    const Corner& before = next == corners.begin() ? corners.back() : *(next - 1);
    // Measures the way from the corner before, across 0 degrees if necessary. Between corners at
    // 350 and 10 the whole way is 20, and 355 lies 5 along it, so a quarter of the way is mixed
    // in. A lone corner gives a whole of 0 and is used as it is.
    const auto wayFrom = [&](float angle) { return std::fmod(angle - before.angle + 360, 360.0f); };
    const float whole = wayFrom(after.angle);
    return GetExtent(glm::mix(before.place, after.place, whole > 0 ? wayFrom(ccwAngleDeg) / whole : 0));
}

void GrindLimitSection::ForEachEdgePlane(const Vector3& planePoint,
                                         const std::function<void(const Plane&)>& action) const {
    // With an origin the corners are turned into world positions, so planePoint must be given in
    // world space as well.
    const auto wayTo = [&](const Corner& corner) {
        return (sectionOrigin ? sectionOrigin->PointToWorld(corner.place) : corner.place) - planePoint;
    };
    for (size_t i = 0; i + 1 < corners.size(); ++i) {
        // The plane holds planePoint and both corners. The order of the corners decides which way
        // its normal faces.
        action(Plane(Normalise(glm::cross(wayTo(corners[i]), wayTo(corners[i + 1]))), planePoint));
    }
}

namespace GrindLimitLineHelper {

Material& SetActive(Material& material, bool isActive) {
    for (const char* keyword : {LimitZone, LimitZoneUpperBlink}) material.SetKeyword(keyword, isActive);
    return material;
}

void SetActive(const SceneObject& object, bool isActive) {
    for (const MeshRenderer* renderer : object.GetAllBelow<MeshRenderer>()) {
        for (const auto& material : renderer->SharedMaterials()) {
            if (material) SetActive(*material, isActive);
        }
    }
}

void SetupGlobalData(GrindableType type) {
    const GrindablesData& all = DataHub::Grindables();
    const auto toy = all.Get(type);
    // These values are global, so each call replaces those of the toy before. A toy without a line
    // colour of its own gets the common one.
    Material::SetGlobalColour("_LimitZoneColor", toy->TryGetCustomLimitLineColor().value_or(all.limitLineColor));
    Material::SetGlobalFloat("_LimitZoneWidth", all.limitLineWidth);
    Material::SetGlobalColour("_LimitZoneUpperBlinkColor", toy->limitLineUpperBlinkColor);
    Material::SetGlobalFloat("_LimitZoneUpperBlinkSpeed", all.limitLineUpperBlinkSpeed);
}

}  // namespace GrindLimitLineHelper

ENGINE_REGISTER(GrindLimit);

void GrindLimit::Initialize(const SlicedMesh& partToSave) {
    // Read from right to left: from the part's space to the world, and from there into the toy's
    // space. Bounds and outline then stay valid however the toy moves.
    const Matrix4 toToy = Pose().WorldToLocal() * partToSave.holder->Pose().LocalToWorld();
    safeLocalZone = partToSave.holder->GetMesh()->LocalBounds().Transformed(toToy);
    // The part must have at least one cap. The outline is copied, so the sliced mesh keeps its own
    // coordinates.
    std::vector<Vector3> outline = partToSave.caps.front();
    for (Vector3& point : outline) point = Vector3(toToy * Vector4(point, 1));
    section = GrindLimitSection(outline, &Pose());

    lineWidth = DataHub::Grindables().limitLineWidth;
    // Both parts are drawn with the same ones: the skin, and the inside that cuts lay open.
    materials = Need<MeshRenderer>(*partToSave.holder).SharedMaterials();
    for (const auto& material : materials) GrindLimitLineHelper::SetActive(*material, true);
}

void GrindLimit::Hide() {
    // Stops the updates of the line, while the next step takes it off the materials.
    SetEnabled(false);
    GrindLimitLineHelper::SetActive(Owner(), false);
}

void GrindLimit::OnLateUpdate() {
    // The line's middle lies half its width above the part to save, so that its lower edge meets
    // the border: with a top at 1.2 and a width of 0.1 it is at 1.25.
    const Vector3 line = Pose().PointToWorld({0, safeLocalZone.max.y + lineWidth / 2, 0});
    for (const auto& material : materials) {
        material->SetVector("_LimitZoneOrigin", Vector4(line, 0));
        material->SetVector("_LimitZoneNormal", Vector4(Pose().Up(), 0));
    }
}

ENGINE_REGISTER(GrindLimitBlink);

GrindLimitBlink& GrindLimitBlink::Setup(const MeshHolder& partToSave, Transform& parent) {
    // The new object has a collider but no renderer of its own. What blinks is the material of the
    // part itself.
    SceneObject& object = SceneObject::Create("Blink_" + partToSave.Name(), &parent);
    object.Pose().SetPositionAndRotation(partToSave.Pose().Position(), partToSave.Pose().Rotation());
    auto& shape = object.Add<MeshCollider>();
    shape.SetMesh(partToSave.GetMesh());
    shape.SetConvex(true);
    shape.SetTrigger(true);

    auto& blink = object.Add<GrindLimitBlink>();
    blink.Initialize(Need<MeshRenderer>(partToSave).SharedMaterial());
    return blink;
}

void GrindLimitBlink::Initialize(std::shared_ptr<Material> material) {
    materialToBlink = std::move(material);
    // Must be read before any blinking, since this is the colour that StopBlinking restores.
    startColor = materialToBlink->GetColour();
}

void GrindLimitBlink::OnTriggerEnter(Collider& other) {
    // One grinder counts at a time. A second one is ignored until the first has left.
    if (contactingGrinder) return;
    contactingGrinder = other.Get<Grinder>();
    // A toy that tilts by itself always comes to the line in the end: that deserves no warning.
    if (!contactingGrinder || UaAbResolver().ResolveControlMode() == ControlMode::AutoRotateAndTilt) return;
    constexpr float halfBlinkSeconds = 0.3f;
    // Goes to the warning colour in 0.3 seconds and back in another 0.3, until StopBlinking kills
    // it by its tag.
    Tweens::Value(startColor, DataHub::Grindables().limitBlinkColor, halfBlinkSeconds,
                  [this](const Colour& colour) { materialToBlink->SetColour(colour); })
        .Endless(TweenLoops::Yoyo)
        .Tagged(this);
}

void GrindLimitBlink::OnTriggerExit(Collider& other) {
    // Other colliders leaving the part must not end the warning.
    if (!contactingGrinder || other.Get<Grinder>() != contactingGrinder.Get()) return;
    contactingGrinder = nullptr;
    StopBlinking();
}

void GrindLimitBlink::StopBlinking() {
    // The tween goes first, or it could paint over the restored colour.
    Tweens::Kill(this);
    if (materialToBlink) materialToBlink->SetColour(startColor);
}

}  // namespace Tambrel
