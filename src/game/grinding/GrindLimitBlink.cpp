/*
 * Warns by colour when the wheel reaches the part to save. Setup builds a trigger of that part's
 * shape; while a grinder is in it, an endless tween swings the part's material between its
 * starting colour and the warning colour. The tween is tagged with this component, so leaving or
 * destruction can kill it and put the starting colour back.
 */
#include "game/grinding/GrindLimitBlink.h"

#include "engine/drawing/Renderable.h"
#include "engine/physics/Collider.h"
#include "engine/scene/Need.h"
#include "engine/tweens/Tweens.h"
#include "game/grinding/Grinder.h"
#include "game/grinding/UaAbResolver.h"
#include "services/data/DataHub.h"
#include "services/data/GrindablesData.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(GrindLimitBlink);

GrindLimitBlink& GrindLimitBlink::Setup(const MeshHolder& partToSave, Transform& parent) {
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
    startColor = materialToBlink->GetColour();
}

void GrindLimitBlink::OnTriggerEnter(Collider& other) {
    // One contact at a time: a further collider that enters must not start a second tween on the
    // same material.
    if (contactingGrinder) return;
    // Stays null for a thing without a Grinder, so a later wheel still gets through. It is kept
    // even where no warning follows, as IsContactingGrinder reads it.
    contactingGrinder = other.Get<Grinder>();
    // A toy that tilts by itself always comes to the line in the end: that deserves no warning.
    if (!contactingGrinder || UaAbResolver().ResolveControlMode() == ControlMode::AutoRotateAndTilt) return;
    constexpr float halfBlinkSeconds = 0.3f;
    Tweens::Value(startColor, DataHub::Grindables().limitBlinkColor, halfBlinkSeconds,
                  [this](const Colour& colour) { materialToBlink->SetColour(colour); })
        .Endless(TweenLoops::Yoyo)
        .Tagged(this);
}

void GrindLimitBlink::OnTriggerExit(Collider& other) {
    if (!contactingGrinder || other.Get<Grinder>() != contactingGrinder.Get()) return;
    contactingGrinder = nullptr;
    StopBlinking();
}

void GrindLimitBlink::StopBlinking() {
    Tweens::Kill(this);
    // The tween may have been killed anywhere in its swing.
    if (materialToBlink) materialToBlink->SetColour(startColor);
}

}  // namespace Tambrel
