/*
 * Turns the shrinking volumes of the toy's two parts into progress. Measure compares each part
 * with its volume at the last call, adds the losses up, and raises events when the numbers move.
 * Initialize must come before the first Measure, as it sets both meshes and the volumes to start
 * from.
 */
#include "game/grinding/GrindProgress.h"

#include "engine/meshes/MeshHolder.h"
#include "engine/meshes/MeshVolume.h"
#include "engine/scene/SceneObject.h"
#include "game/grinding/GrindableSlicer.h"
#include "game/grinding/SliceHelper.h"
#include "game/grinding/VolumeToSaveProviders.h"
#include "services/ServicesHub.h"
#include "services/abtests/AbTestData.h"
#include "services/events/GameEvents.h"

using namespace Engine;

namespace Tambrel {

namespace {

// A part without a mesh counts as empty, so one that is ground away completely still measures as
// 0.
float VolumeOf(const MeshHolder& part) { return part.GetMesh() ? MeshVolume::Calculate(*part.GetMesh()) : 0; }

}  // namespace

// Copies of the ground toy are as good as the toy.
void GrindProgress::Describe(Describer<GrindProgress>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(GrindProgress, correctProgressRaw, incorrectProgress);
}
ENGINE_REGISTER(GrindProgress);

void GrindProgress::OnWake() { events = &ServicesHub::Instance().GameEventService(); }

void GrindProgress::Initialize(const MeshHolder& toCut, const MeshHolder& toSave, float newVolumeToCut) {
    meshToCut = &toCut;
    meshToSave = &toSave;
    volumeToCut = newVolumeToCut;
    volumeCutNow = VolumeOf(toCut);
    volumeSafeNow = VolumeOf(toSave);
}

void GrindProgress::Measure() {
    const float totalBefore = TotalProgress();
    // Both are differences since the last call; taking them off below leaves the fresh volumes for
    // the next one.
    const float cut = volumeCutNow - VolumeOf(*meshToCut);
    const float lost = volumeSafeNow - VolumeOf(*meshToSave);
    volumeCutNow -= cut;
    volumeSafeNow -= lost;
    volumeSafeCut += lost;

    const float volumeToSave = volumeToSaveProvider ? volumeToSaveProvider->Get() : 1;
    // The lost share is clamped before the multiplier and capped again after it. With 10 to save,
    // 0.5 lost and a multiplier of 4 this gives 0.05 * 4 = 0.2, which also holds CorrectProgress
    // down to 0.8.
    const float incorrect = std::min(
        std::clamp(volumeSafeCut / volumeToSave, 0.0f, 1.0f) * AbTestData::Instance().incorrectProgressSpeedMultiplier,
        1.0f);
    // Tiny changes are neither stored nor told, so rounding in the volumes doesn't raise an event
    // in each frame.
    if (std::abs(incorrect - incorrectProgress) > 1e-6f) {
        incorrectProgress = incorrect;
        events->GrindEvents.IncorrectProgressChanged.Raise(incorrect);
    }
    // What goes together with a piece of the part to save is no progress.
    if (lost <= 0) correctProgressRaw = std::clamp(correctProgressRaw + cut / volumeToCut, 0.0f, 1.0f);
    if (TotalProgress() > totalBefore) events->GrindEvents.ProgressChanged.Raise(TotalProgress());
}

void GrindProgress::PrepareProgressMeshObject(SceneObject& meshObject, Transform& moveParent) {
    meshObject.SetName("Progress_" + meshObject.Name());
    meshObject.Pose().SetParent(&moveParent);
    meshObject.Add<GrindableSlicer>().SetCutMaterial(SliceHelper::SkipRenderMaterial());
}

}  // namespace Tambrel
