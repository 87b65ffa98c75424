#include "attractions/prizes/PowerMeterControllerBase.h"

#include "attractions/prizes/PowerMeterEffects.h"
#include "engine/animation/Skeleton.h"
#include "engine/drawing/ParticleSystem.h"
#include "engine/scene/TreeCopy.h"
#include "engine/tweens/Tweens.h"
#include "framework/diagnostics/CustomDebug.h"

using namespace Engine;

namespace Kit {

void PowerMeterControllerBase::Describe(Describer<PowerMeterControllerBase>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(PowerMeterControllerBase, root, animator, animations);
}

void PowerMeterControllerBase::StartMachine() {
    animator->ClearState();
    for (const Ref<SceneObject>& left : std::exchange(spawned, {})) {
        if (left) left->Destroy();
    }
    lamps.clear();
    effects = Get<PowerMeterEffects>();
    effects->StopAll();
    effects->idleFrame->Play();
    effects->idleSign->Play();

    fillProgressAnimation = PlayAnimation(animations.fillProgress, false, animations.fillAnimationIndex);
    fillProgressAnimation->timeScale = 0;
    fillProgressAnimation->trackTime = 0;
}

void PowerMeterControllerBase::StopMachine() {
    Tweens::Kill(this);
    for (Subscription* listening : {&hitEvent, &hitCompleted, &slotCompleted}) listening->End();
    powerMeterAnimation = slotAnimation = nullptr;
    if (effects) effects->StopAll();
}

std::shared_ptr<TrackEntry> PowerMeterControllerBase::PlayAnimation(const std::string& animationName, bool isLoop,
                                                                    int animationIndex) {
    if (!animator->HasAnimation(animationName)) {
        Tambrel::CustomDebug::Log("Not found anim data. Name = " + animationName);
    }
    return animator->SetAnimation(animationIndex, animationName, isLoop);
}

const PowerMeterAnimationState& PowerMeterControllerBase::StateOf(int hit) const {
    return animations.states.at(static_cast<size_t>(hit - 1));
}

void PowerMeterControllerBase::PowerMeter_OnHitStart(int hit) {
    effects->idleFrame->Stop();
    Tweens::DelayedCall(StateOf(hit).delay, [this, hit] {
        powerMeterAnimation = PlayAnimation(StateOf(hit).hit, false, animations.powerMeterAnimationIndex);
        hitEvent =
            powerMeterAnimation->EventReached.Subscribe({this, &PowerMeterControllerBase::PowerMeterAnimation_Event});
        hitCompleted = powerMeterAnimation->Completed.Subscribe([this](TrackEntry& entry) {
            // An animation that lacks the event lands at its end.
            if (hitEvent.IsActive()) PowerMeterAnimation_Event(entry, animations.fillProgressEvent);
            PowerMeterAnimation_Complete(entry);
        });
    }).Tagged(this);
}

void PowerMeterControllerBase::PowerMeterAnimation_Event(TrackEntry&, const std::string& eventName) {
    if (eventName != animations.fillProgressEvent) return;
    hitEvent.End();
    OnButtonHit(Hits());
}

void PowerMeterControllerBase::OnButtonHit(int hits) {
    constexpr float fillSeconds = 0.5f;
    OnProgressStartFill(hits);
    const auto level = static_cast<float>(hits);
    Tweens::Value(level - 1, level, fillSeconds, [this](float time) { fillProgressAnimation->trackTime = time; })
        .Tagged(this)
        .Then([this] { OnProgressFillEnd(); });
}

void PowerMeterControllerBase::OnProgressStartFill(int hits) {
    for (const PowerMeterLampsAnimationState& group : StateOf(hits).lamps) {
        Tweens::DelayedCall(group.enableDelay, [this, &group] {
            for (const std::string& boneName : group.lightBones) LightLamp(boneName);
        }).Tagged(this);
    }
}

void PowerMeterControllerBase::LightLamp(const std::string& boneName) {
    SceneObject& lampRoot = SceneObject::Create("LampFxRoot", root.Get());
    spawned.emplace_back(&lampRoot);
    lampRoot.Add<BoneFollower>().Follow(*animator, boneName);
    if (SceneObject* light = Spawn(animations.lampLightEffectTemplate, &lampRoot.Pose())) lamps.emplace_back(light);
}

void PowerMeterControllerBase::OnProgressFillEnd() {
    const int hits = Hits();
    slotAnimation = PlayAnimation(StateOf(hits).slot, false, animations.slotsAnimationIndex);
    slotCompleted = slotAnimation->Completed.Subscribe({this, &PowerMeterControllerBase::SlotAnimation_Complete});
    if (SceneObject* effect = Spawn(StateOf(hits).rewardReachEffect, root.Get())) {
        effect->Pose().SetPositionAndRotation(animations.FindRewardElementWorldPosition(hits - 1, *animator),
                                              {1, 0, 0, 0});
    }

    constexpr int burstingHit = 3;
    if (hits != burstingHit) return;
    effects->idleSign->Stop();
    effects->wiresSign->Play();
    BurstLamps();
}

void PowerMeterControllerBase::BurstLamps() {
    for (const Ref<SceneObject>& light : std::exchange(lamps, {})) {
        if (!light) continue;
        Spawn(animations.lampExplodeEffectTemplate, light->Pose().Parent());
        light->Destroy();
    }
}

void PowerMeterControllerBase::SlotAnimation_Complete(TrackEntry&) {
    slotCompleted.End();
    slotAnimation = nullptr;
}

SceneObject* PowerMeterControllerBase::Spawn(const Ref<SceneObject>& effectTemplate, Transform* parent) {
    if (!effectTemplate) return nullptr;
    SceneObject& effect = Instantiate(*effectTemplate, parent);
    SetLayer(effect, Owner().Layer());
    spawned.emplace_back(&effect);
    return &effect;
}

}  // namespace Kit
