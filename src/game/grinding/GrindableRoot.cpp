/*
 * Builds the toy to be ground and takes its grinding gear away afterwards. Initialize creates the
 * model below a turning root, Split cuts it at the limit line and adds what measures and warns,
 * and RefreshControls fits the controls to the current mode, again at each change of the
 * overrides. The end of grinding leads to Finish, which ends the subscriptions and strips the
 * controls, while the two parts and the measured progress stay.
 */
#include "game/grinding/GrindableRoot.h"

#include "engine/drawing/Renderable.h"
#include "engine/meshes/MeshHolder.h"
#include "engine/physics/Collider.h"
#include "engine/scene/Need.h"
#include "engine/scene/SceneObject.h"
#include "game/assets/PlayAssets.h"
#include "game/grinding/GrindLimit.h"
#include "game/grinding/GrindProgress.h"
#include "game/grinding/GrindableSlicer.h"
#include "game/grinding/GrindableTrailPositioner.h"
#include "game/grinding/SplitHelper.h"
#include "game/grinding/UaAbResolver.h"
#include "game/grinding/VolumeToSaveProviders.h"
#include "game/grinding/controls/GrindableMover.h"
#include "game/grinding/controls/StickRoller.h"
#include "services/ServicesHub.h"
#include "services/assets/IAssetServices.h"
#include "services/data/DataHub.h"
#include "services/data/GrindablesData.h"
#include "services/events/GameEvents.h"
#include "services/overrides/IUaService.h"

using namespace Engine;

namespace Tambrel {

namespace {

// The toy's template names the one mesh that is ground.
SceneObject& FindModel(const SceneObject& toy) {
    SceneObject* found = nullptr;
    for (MeshRenderer* renderer : toy.GetAllBelow<MeshRenderer>(true)) {
        // The name may have more before or after "_Base"; all other meshes are left out and so are
        // not cut.
        if (renderer->Name().find("_Base") == std::string::npos) continue;
        if (found) BlameTemplateOf(toy, "", "It has several meshes called _Base.");
        found = &renderer->Owner();
    }
    // BlameTemplateOf must not return here, as the model is used right after.
    if (!found) BlameTemplateOf(toy, "", "It has no mesh called _Base.");
    if (!Need<MeshHolder>(*found).GetMesh()) BlameTemplateOf(*found, "MeshHolder.mesh", "There is nothing to grind.");
    return *found;
}

template <class T>
void SetPresent(SceneObject& object, bool present) {
    T* found = object.Get<T>();
    if (present && !found) object.Add<T>();
    // Destroyed at once, so that another refresh doesn't find the outgoing component and take it
    // for present.
    if (!present && found) DestroyNow(*found);
}

// At the end of the frame, as it may be what has ended the grinding.
template <class T>
void Remove(const SceneObject& object) {
    T* found = object.Get<T>();
    if (!found) return;
    // Disabled first, so that it does nothing more while it waits for its destruction.
    found->SetEnabled(false);
    Destroy(*found);
}

}  // namespace

// What a copy of the ground toy needs: some levels shoot several.
void GrindableRoot::Describe(Describer<GrindableRoot>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(GrindableRoot, type, meshToCut, meshToSave, trailRoot);
}
ENGINE_REGISTER(GrindableRoot);

std::shared_ptr<const GrindableAssetData> GrindableRoot::Data() const { return DataHub::Grindables().Get(type); }
GrindProgress& GrindableRoot::GetProgress() const { return Need<GrindProgress>(*this); }
GrindLimit& GrindableRoot::GetGrindLimit() const { return Need<GrindLimit>(*this); }

void GrindableRoot::Initialize(GrindableType newType) {
    type = newType;
    ServicesHub& hub = ServicesHub::Instance();
    events = &hub.GameEventService();
    autoRotationRoot = &SceneObject::Create("Auto_rotation_root_" + NameOf(type), &Pose()).Pose();
    Split(FindModel(hub.AssetServices().Grindable().InstantiateGrindable(type, autoRotationRoot.Get())));

    if (SceneObject* trail = FindTrail(Owner())) {
        trailRoot = trail;
        trail->Add<GrindableTrailPositioner>();
        // Hidden until SetTrailActive shows it.
        trail->SetActive(false);
    }

    // Only after Split, which has added the GrindProgress that this needs. Called once by hand, so
    // the controls are there without waiting for a change.
    RefreshControls();
    controlsChanged = hub.UaService().Input().OnUpdated.Subscribe([this](const Ua::IInput&) { RefreshControls(); });
    grindFinished = events->GrindEvents.GrindFinished.Subscribe([this](const GrindFinishEventInfo&) { Finish(); });
    // Told last, when both parts, the blinking thing and the controls are in place for the
    // listeners.
    events->GrindEvents.GrindableInited.Raise({&meshToCut->Owner(), &meshToSave->Owner(), &grindLimitBlink->Owner()});
}

void GrindableRoot::Split(SceneObject& model) {
    const auto data = Data();
    Need<MeshRenderer>(model).SetReceivesShadows(false);
    Need<MeshRenderer>(model).OwnMaterial();  // it will show the line
    model.Add<BoxCollider>().SetTrigger(true);
    auto& sliceable = model.Add<GrindableSlicer>();
    // One copy serves all cut faces of this toy and leaves the material in the data untouched.
    const std::shared_ptr<Material> cutFaces = data->sliceMaterial->Copy();
    cutFaces->SetName(data->sliceMaterial->Name() + " (Shared Clone)");
    sliceable.SetCutMaterial(cutFaces);

    // The callback has to run before Split returns, as the lines below use both parts right away.
    SplitHelper::Split(sliceable, data->grindLimitHeightRatio, [&](const SliceResult& result) {
        // A cut without a cap has laid open no face, so there would be no outline for the limit
        // line. The list is checked for being empty before its front is read.
        if (!result.wasSliced || result.negativeMeshes.empty() || result.negativeMeshes.front().caps.empty()) {
            BlameTemplateOf(model, "", "The limit line that " + data->Path() + " sets misses the toy.");
        }
        meshToCut = result.positive->Get<MeshHolder>();
        meshToSave = result.negative->Get<MeshHolder>();
        Owner().Add<GrindLimit>().Initialize(result.negativeMeshes.front());
    });
    GrindLimitLineHelper::SetupGlobalData(type);
    grindLimitBlink = &GrindLimitBlink::Setup(*meshToSave, *autoRotationRoot);
    Owner().Add<GrindProgress>().Initialize(*meshToCut, *meshToSave, data->volumeToCut);
    // Only now, after the split: the part to grind is itself the positive piece of that cut and
    // would have been thrown away. From here on, each cut by the wheel drops its positive piece.
    for (const auto& part : {meshToCut, meshToSave}) part->Owner().Add<DestroyPositiveCutPart>();
}

void GrindableRoot::RefreshControls() {
    grindingMode = GetGrindingMode(UaAbResolver().ResolveControlMode());
    const bool tilts = grindingMode == GrindingMode::AutoRotateAndTilt;
    // With AutoRotateAndTilt the toy turns and tilts by itself and has no stick controls. With
    // AutoRotate it turns by itself but keeps the stick; in other modes the stick does it all.
    SetPresent<AutoRotation>(autoRotationRoot->Owner(), tilts || grindingMode == GrindingMode::AutoRotate);
    SetPresent<AutoAttackAngle>(Owner(), tilts);
    SetPresent<StickGrindableMover>(Owner(), !tilts);
    SetPresent<StickRoller>(Owner(), !tilts);
    if (auto* roller = Get<StickRoller>()) roller->SetGrindableRoot(*this);
    // GrindProgress keeps its losses as volumes, so after a change of mode the next Measure weighs
    // them anew by the new provider.
    if (tilts) GetProgress().SetVolumeToSaveProvider(std::make_shared<AutoRotateAndTiltVolumeToSaveProvider>(type));
    else GetProgress().SetVolumeToSaveProvider(std::make_shared<ManualControlVolumeToSaveProvider>(type));
}

void GrindableRoot::Finish() {
    // Ended first, or a later change of the overrides would bring the controls back to a finished
    // toy.
    controlsChanged.End();
    grindFinished.End();
    Remove<AutoRotation>(autoRotationRoot->Owner());
    Remove<AutoAttackAngle>(Owner());
    Remove<StickGrindableMover>(Owner());
    Remove<StickRoller>(Owner());
    // Disabled and not removed, as GetProgress must still find it with the final numbers.
    GetProgress().SetEnabled(false);
    GetGrindLimit().Hide();
    if (grindLimitBlink) grindLimitBlink->Owner().Destroy();
    // From now on IsPassingGrindLimit is false, whenever the object itself goes.
    grindLimitBlink = nullptr;
}

bool GrindableRoot::IsPassingGrindLimit() const { return grindLimitBlink && grindLimitBlink->IsContactingGrinder(); }

void GrindableRoot::SetTrailActive(bool isActive) {
    if (trailRoot) trailRoot->SetActive(isActive);
}

SceneObject* GrindableRoot::FindTrail(const SceneObject& object) {
    for (Transform* pose : object.GetAllBelow<Transform>()) {
        // The first match wins, and only the end of the name counts.
        if (pose->Name().ends_with("_Trail")) return &pose->Owner();
    }
    return nullptr;
}

Vector3 GrindableRoot::GetBottomMeshWorldPosition() const {
    Bounds bounds;
    for (const auto& part : {meshToCut, meshToSave}) {
        // A part that is ground away may have no mesh left, and then adds nothing.
        if (part->GetMesh()) bounds.Add(part->GetMesh()->LocalBounds());
    }
    // The lowest y of both parts is placed by the pose of the one to cut, so the two must share a
    // pose. If one reaches down to -1 and the other to -5, the point is (0, -5, 0) in that space.
    return meshToCut->Pose().PointToWorld({0, bounds.min.y, 0});
}

}  // namespace Tambrel
