/*
 * Puts the game camera's shake root where the lobby wants it: at the room's anchor when a room
 * becomes active, or on a moving transform when the fun fair's flight starts. Both controllers
 * steer the same transform, so the last event handled decides where the camera is.
 */
#include "game/meta/lobby/LobbyCameraControllers.h"

#include "engine/tweens/Tweens.h"
#include "game/flow/cameras/CameraShakesContainer.h"
#include "game/flow/cameras/GameCamera.h"
#include "game/meta/lobby/ILobbyRoomService.h"
#include "game/meta/lobby/LobbyAnchors.h"
#include "game/meta/lobby/LobbyRoomController.h"
#include "game/services/ServicesHub.h"
#include "game/services/events/GameEvents.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(LobbyCameraController);
ENGINE_REGISTER(LobbyFunFairCameraController);

void LobbyCameraController::OnWake() {
    lobbyRoomService = &ServicesHub::Instance().LobbyRoomService();
    cameraTransform = &GetOrAddShakesContainer(GameCamera()).ShakesRoot();
}

void LobbyCameraController::Listen(LobbyEvents& events) {
    subscriptions.Add(events.RoomSetActive, [this, &events](bool isActive) {
        if (!isActive) return;
        const Transform& anchor =
            LobbyRoomControllerExtension::GetAnchors(lobbyRoomService->ActiveRoom()).CameraLobby();
        // A tween still running on the transform would overwrite the pose set below.
        Tweens::Kill(cameraTransform);
        // Frees the camera from the fair's fly transform, which would otherwise carry it off the
        // anchor.
        cameraTransform->SetParent(nullptr);
        cameraTransform->SetPositionAndRotation(anchor.Position(), anchor.Rotation());
        // Raised last, so that listeners find the camera already in place.
        events.LobbyCameraSet.Raise();
    });
}

void LobbyFunFairCameraController::OnWake() { cameraTransform = &GetOrAddShakesContainer(GameCamera()).ShakesRoot(); }

void LobbyFunFairCameraController::Listen(LobbyEvents& events) {
    subscriptions.Add(events.FunFairCameraFlyStarted, [this](Transform& flyTransform) {
        Tweens::Kill(cameraTransform);
        cameraTransform->SetParent(&flyTransform);
        // With its local pose reset the camera sits exactly on the fly transform and follows it
        // from there.
        cameraTransform->ResetLocal();
    });
}

// A camera that still hung in the hidden fair would be switched off with it, and the game would stay dark.
void LobbyFunFairCameraController::OnDisable() {
    LobbyListener::OnDisable();
    // Acts only when the fair's own object is switched off and the camera hangs somewhere below
    // it; a camera already back in the lobby is left alone.
    if (!Owner().IsActiveSelf() && cameraTransform && cameraTransform->IsBelow(Pose()))
        cameraTransform->SetParent(nullptr);
}

}  // namespace Tambrel
