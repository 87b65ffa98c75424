#include "game/lobby/LobbyFunFairController.h"

#include "engine/animation/Animator.h"
#include "engine/input/Input.h"
#include "engine/scene/Need.h"
#include "services/ServicesHub.h"
#include "services/events/GameEvents.h"

using namespace Engine;

namespace Tambrel {

void LobbyFunFairController::Describe(Describer<LobbyFunFairController>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(LobbyFunFairController, cameraTransform);
}
ENGINE_REGISTER(LobbyFunFairController);

void LobbyFunFairController::OnWake() {
    gameEventService = &ServicesHub::Instance().GameEventService();
    cameraAnimator = NeedBelow<FunFairCameraAnimator>(*this).Get<Animator>();
}

void LobbyFunFairController::OnUpdate() {
    if (Input::WasPointerPressed()) gameEventService->LobbyEvents.FunFairSkipRequested.Raise();
}

void LobbyFunFairController::RunCameraFly() {
    cameraAnimator->SetTrigger("CameraFly");
    cameraAnimator->Advance(0);
    gameEventService->LobbyEvents.FunFairCameraFlyStarted.Raise(*cameraTransform);
}

void FunFairCameraAnimator::Describe(Describer<FunFairCameraAnimator>& type) {
    type.Base<Component>();
    type.Method("Animator_OnFinishBegan", &FunFairCameraAnimator::Animator_OnFinishBegan);
    type.Method("Animator_OnFinished", &FunFairCameraAnimator::Animator_OnFinished);
}
ENGINE_REGISTER(FunFairCameraAnimator);

void FunFairCameraAnimator::OnWake() {
    gameEventService = &ServicesHub::Instance().GameEventService();
    cameraAnimator = Get<Animator>();
}

void FunFairCameraAnimator::Animator_OnFinishBegan() {
    const float secondsLeft = (1 - cameraAnimator->NormalisedTime()) * cameraAnimator->ClipLength();
    gameEventService->LobbyEvents.FunFairCameraFlyFinishBegan.Raise(secondsLeft);
}

void FunFairCameraAnimator::Animator_OnFinished() { gameEventService->LobbyEvents.FunFairCameraFlyFinished.Raise(); }

}  // namespace Tambrel
