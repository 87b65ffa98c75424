#include "kit_templates/power_meter/WorldStage.h"

using namespace Engine;

namespace Kit {

void WorldStage::Describe(Describer<WorldStage>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(WorldStage, stage);
}
ENGINE_REGISTER(WorldStage);

void WorldStage::OnWake() {
    stage->Pose().SetParent(nullptr, Transform::Keep::Local);
    stage->KeepAcrossScenes();  // a pooled screen may be kept as well
}

void WorldStage::OnEnable() { stage->SetActive(true); }

void WorldStage::OnDisable() {
    if (stage) stage->SetActive(false);
}

void WorldStage::OnDestroy() {
    if (stage) stage->Destroy();
}

}  // namespace Kit
