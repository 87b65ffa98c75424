/*
 * Scrolls the builder's camera along the ground as a finger drags. OnWake hands the camera, its
 * shakes root and the inertia values to the base class and then follows the builder's touch
 * events, while GetDeltaMove turns a drag into a world move.
 */
#include "ui/kit_templates/builder/cameras/BuilderCameraScrollController.h"

#include "engine/drawing/Camera.h"
#include "engine/maths/Rotation.h"
#include "engine/scene/Need.h"
#include "ui/kit_templates/builder/BuilderService.h"
#include "ui/kit_templates/builder/cameras/CameraShakesContainer.h"
#include "ui/kit_templates/builder/scene/BuilderController.h"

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
    // Flattening the right vector keeps the move level however the camera is tilted; right (1, 0,
    // 0) gives ahead (0, 0, 1).
    const Vector3 right = Normalise(GameCamera().Pose().Right() * Vector3(1, 0, 1));
    const Vector3 ahead = glm::cross(right, Direction::Up);
    const Vector3 dragged = right * viewportDelta.x + ahead * (viewportDelta.y / GameCamera().Aspect());
    // The minus moves the camera against the drag, so the ground goes with the finger.
    return dragged * -BuilderService::BuilderData().ScrollData().WidthSensitivity();
}

}  // namespace Kit::Builder
