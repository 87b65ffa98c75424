/*
 * Shows a cross at the pointer while it is held, and removes it on release or when no camera shows
 * the canvas.
 */
#include "services/overrides/components/UaTapPositionsPresenter.h"

#include "engine/canvas/Canvas.h"
#include "engine/drawing/Camera.h"
#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "services/SceneRoots.h"
#include "services/assets/CopyOfTemplate.h"
#include "services/assets/Paths.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(UaTapPositionsPresenter);

void UaTapPositionsPresenter::OnUpdate() {
    Transform& gui = *SceneRoots::Instance().Gui;
    const Camera* camera = Canvas::Above(gui)->ShownBy();
    if (!camera || !Input::IsPointerHeld()) return RemoveCross();
    // Made once per press; later frames only move it.
    if (!cross) cross = &CopyOfTemplate(Paths::Ua::Cross, &gui);
    Transform& pose = cross->Pose();
    pose.SetPosition(camera->ScreenToWorld({Input::PointerPosition(), 0}));
    // The world point brings a depth of its own; this sets the local z to 0 and leaves x and y.
    pose.SetLocalPosition({Vector2(pose.LocalPosition()), 0});
}

void UaTapPositionsPresenter::RemoveCross() {
    if (cross) cross->Destroy();
    // Otherwise the next press would move a destroyed object instead of making a new cross.
    cross = nullptr;
}

}  // namespace Tambrel
