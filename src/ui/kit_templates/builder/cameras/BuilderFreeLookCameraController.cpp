/*
 * Ties the shared free-look camera to the builder's park. OnWake adds a scroll controller to the
 * same object and adopts it, and OnEnable listens to the builder's events and its decor events.
 */
#include "ui/kit_templates/builder/cameras/BuilderFreeLookCameraController.h"

#include "ui/kit_templates/builder/BuilderService.h"
#include "ui/kit_templates/builder/cameras/BuilderCameraScrollController.h"
#include "ui/kit_templates/builder/scene/BuilderController.h"
#include "ui/kit_templates/builder/scene/DecorObject.h"
#include "ui/kit_templates/builder/scene/LocationController.h"

using namespace Engine;

namespace Kit::Builder {

ENGINE_REGISTER(BuilderFreeLookTarget);
ENGINE_REGISTER(BuilderFreeLookCameraController);

void BuilderFreeLookCameraController::OnWake() { Adopt(Owner().Add<BuilderCameraScrollController>()); }

void BuilderFreeLookCameraController::OnEnable() {
    IBuilderService& builder = BuilderService::RequiredService();
    Listen(builder.Events(), builder.DecorEvents());
}

Transform& BuilderFreeLookCameraController::GetStartLocationCameraAnchor() const {
    const Ref<BuilderController> park = Get<BuilderController>();
    // The first location that is unlocked by default is the start; at(0) throws if that list is
    // empty.
    return Ref(park->FindLocationController(BuilderService::BuilderData().LocationIdsUnlockedByDefault().at(0)))
        ->CameraAnchor();
}

}  // namespace Kit::Builder
