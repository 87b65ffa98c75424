#include "kit_templates/builder/cameras/BuilderFreeLook.h"

#include "engine/drawing/Camera.h"
#include "engine/maths/Rotation.h"
#include "engine/scene/Need.h"
#include "kit_templates/builder/BuilderService.h"
#include "kit_templates/builder/cameras/CameraShakesContainer.h"
#include "kit_templates/builder/scene/BuilderController.h"
#include "kit_templates/builder/scene/DecorObject.h"
#include "kit_templates/builder/scene/LocationController.h"

using namespace Engine;

namespace Kit::Builder {

ENGINE_REGISTER(BuilderScrollZone);
ENGINE_REGISTER(BuilderCameraScrollController);

void BuilderCameraScrollController::OnWake() {
    Camera& camera = Need<BuilderController>(*this).BuilderCamera();
    const BuilderScrollData& scrollData = BuilderService::BuilderData().ScrollData();
    Attach(camera, CameraExtension::GetOrAddShakesContainer(camera).ShakesRoot(),
           {scrollData.Inertia(), scrollData.InertiaStopSpeed()});

    BuilderEvents& events = BuilderService::RequiredService().Events();
    Follow(events.TouchBegan, events.TouchEnded);
}

Vector3 BuilderCameraScrollController::GetDeltaMove(const Vector2& viewportDelta) const {
    const Vector3 right = Normalise(GameCamera().Pose().Right() * Vector3(1, 0, 1));
    const Vector3 ahead = glm::cross(right, Direction::Up);
    const Vector3 dragged = right * viewportDelta.x + ahead * (viewportDelta.y / GameCamera().Aspect());
    return dragged * -BuilderService::BuilderData().ScrollData().WidthSensitivity();
}

ENGINE_REGISTER(BuilderFreeLookTarget);
ENGINE_REGISTER(BuilderFreeLookCameraController);

void BuilderFreeLookCameraController::OnWake() { Adopt(Owner().Add<BuilderCameraScrollController>()); }

void BuilderFreeLookCameraController::OnEnable() {
    IBuilderService& builder = BuilderService::RequiredService();
    Listen(builder.Events(), builder.DecorEvents());
}

Transform& BuilderFreeLookCameraController::GetStartLocationCameraAnchor() const {
    const Ref<BuilderController> park = Get<BuilderController>();
    return Ref(park->FindLocationController(BuilderService::BuilderData().LocationIdsUnlockedByDefault().at(0)))
        ->CameraAnchor();
}

}  // namespace Kit::Builder
