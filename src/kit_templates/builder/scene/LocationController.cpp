#include "kit_templates/builder/scene/LocationController.h"

#include "engine/resources/Template.h"
#include "engine/scene/TreeCopy.h"
#include "kit_templates/builder/BuilderService.h"
#include "kit_templates/builder/cameras/CameraShakesContainer.h"
#include "kit_templates/builder/scene/BuilderController.h"
#include "kit_templates/builder/scene/DecorObject.h"

using namespace Engine;

namespace Kit::Builder {

ENGINE_REGISTER(LocationLockVisual);
ENGINE_REGISTER(LocationController);

const Transform& LocationLockVisual::CameraRig() const {
    return CameraExtension::GetOrAddShakesContainer(BuilderController::Instance()->BuilderCamera()).ShakesRoot();
}

SceneObject& LocationLockVisual::CreateUnlockVfx() {
    const Template* effect = BuilderController::Instance()->LocationUnlockVfx();
    return effect ? Instantiate(effect->Root(), &Pose()) : SceneObject::Create("NoEffect", &Pose());
}

std::vector<std::string> LocationController::GetAllLocationIds() { return BuilderService::BuilderData().LocationIds(); }

void LocationController::OnWake() { Collect<DecorObject>(BuilderService::RequiredService().DecorService()); }

void LocationController::OnEnable() {
    BuilderEvents& events = BuilderService::RequiredService().Events();
    ListenForOpening(events.LocationVisualUnlockStarted, events.LocationVisualUnlockFinished);
}

}  // namespace Kit::Builder
