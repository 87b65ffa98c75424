#include "game/lobby/characters/LobbyGuests.h"

#include "engine/animation/Animator.h"
#include "engine/maths/Random.h"
#include "engine/maths/Rotation.h"
#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Tambrel {

static float SecondsBetweenVisits() { return Random::Shared().Float(8, 10); }

ENGINE_REGISTER(CrowAnimationsController);

void CrowAnimationsController::Initialize(Transform& start, Transform& sits, Transform& finish) {
    animator = Get<Animator>();
    startFlyCrow = &start;
    placeCrowSits = &sits;
    finishFlyCrow = &finish;
}

void CrowAnimationsController::Fly() {
    const Quaternion right = FromAngles({0, 90, 0}), front = FromAngles({0, 180, 0}), left = FromAngles({0, 270, 0});
    const auto crow = Tweens::For(this);
    Pose().SetPositionAndRotation(startFlyCrow->Position(), right);
    Tweens::Sequence()
        .AppendCallback([this] { animator->SetBool("IsFly", true); })
        .Append(crow.MoveTo(placeCrowSits->Position(), 3))
        .AppendCallback([this] { animator->SetBool("IsFly", false); })
        .Append(crow.RotateTo(front, 0.5f))
        .AppendCallback([this] { animator->SetTrigger("Peck"); })
        .AppendInterval(1)
        .Append(crow.RotateTo(right, 0.5f))
        .AppendCallback([this] { animator->SetBool("IsFly", true); })
        .Append(crow.MoveTo(finishFlyCrow->Position(), 3))
        .Append(crow.RotateTo(left, 1))
        .Append(crow.MoveTo(startFlyCrow->Position(), 4.5f))
        .AppendInterval(SecondsBetweenVisits())
        .Then([this] { Fly(); })
        .Tagged(this);
}

void CrowCounterAnimations::Describe(Describer<CrowCounterAnimations>& type) {
    ENGINE_FIELDS(CrowCounterAnimations, start, startToLandTime, land, landToLookAroundTime, lookAround, lookAroundTime,
                  lookAroundToPeckTime, peck, peckTime, peckToEndTime, end);
}

ENGINE_REGISTER(CrowCounterAnimationsController);

void CrowCounterAnimationsController::Initialize(const CrowCounterAnimations& way) {
    animations = way;
    animator = Get<Animator>();
}

void CrowCounterAnimationsController::Appear() {
    constexpr float secondsBeforeLeaving = 0.417f;
    const Vector3 land = animations.Land().Position(), lookAround = animations.LookAround().Position();
    const Vector3 end = animations.End().Position();
    const auto move = [this](const Vector3& to, float seconds) {
        return Tweens::For(this).MoveTo(to, seconds).Eased(Ease::Linear);
    };
    const auto trigger = [this](const char* name) { return [this, name] { animator->SetTrigger(name); }; };

    Tweens::Kill(this);
    Pose().SetPosition(animations.Start().Position());
    Pose().LookAt({land.x, Pose().Position().y, land.z});
    animator->SetTrigger("Fly");
    Tweens::Sequence()
        .Append(move(land, animations.StartToLandTime()))
        .AppendCallback([this, land, lookAround] {
            Pose().SetPosition(land);
            Pose().LookAt(lookAround);
        })
        .AppendCallback(trigger("Walk"))
        .Append(move(lookAround, animations.LandToLookAroundTime()))
        .AppendCallback(trigger("LookAround"))
        .AppendInterval(animations.LookAroundTime())
        .AppendCallback(trigger("Jump"))
        .Append(move(animations.Peck().Position(), animations.LookAroundToPeckTime()))
        .AppendCallback(trigger("Peck"))
        .AppendInterval(animations.PeckTime())
        .AppendCallback([this, end] { Pose().LookAt(end); })
        .AppendCallback(trigger("Idle"))
        .AppendInterval(secondsBeforeLeaving)
        .AppendCallback(trigger("Fly"))
        .Append(move(end, animations.PeckToEndTime()))
        .AppendInterval(SecondsBetweenVisits())
        .Then([this] { Appear(); })
        .Tagged(this);
}

ENGINE_REGISTER(FatCatAnimationsController);

void FatCatAnimationsController::Initialize(Transform& start, Transform& middle, Transform& finish) {
    animator = Get<Animator>();
    startWalk = &start;
    middleWalk = &middle;
    finishWalk = &finish;
}

void FatCatAnimationsController::Walk() {
    const auto cat = Tweens::For(this);
    const auto turn = [&](float degrees) { return cat.LocalRotateTo(Vector3(0, degrees, 0), 0.5f); };
    const auto walks = [this](bool isWalk) { return [this, isWalk] { animator->SetBool("IsWalk", isWalk); }; };

    Pose().SetPosition(startWalk->Position());
    Tweens::Sequence()
        .AppendCallback(walks(true))
        .Append(turn(90))
        .Append(cat.MoveTo(middleWalk->Position(), 4).Eased(Ease::Linear))
        .Append(turn(180))
        .AppendCallback(walks(false))
        .Append(turn(225))
        .Append(turn(135))
        .Append(turn(180))
        .Append(turn(90))
        .AppendCallback(walks(true))
        .Append(cat.MoveTo(finishWalk->Position(), 4))
        .Append(turn(270))
        .Append(cat.MoveTo(startWalk->Position(), 10))
        .AppendInterval(SecondsBetweenVisits())
        .Then([this] { Walk(); })
        .Tagged(this);
}

void BallAnimationsController::Describe(Describer<BallAnimationsController>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(BallAnimationsController, animator);
}
ENGINE_REGISTER(BallAnimationsController);

void BallAnimationsController::PlayJump(bool isLeft) {
    Pose().SetLocalAngles({0, isLeft ? 0 : 180, 0});
    animator->SetTrigger("Jump");
    Tweens::DelayedCall(Random::Shared().Float(5, 8), [this, isLeft] { PlayJump(!isLeft); }).Tagged(this);
}

}  // namespace Tambrel
