/*
 * Turns the events of a shot into sounds: the charge when the aim is finished, a loop while the
 * dart flies, a break and a chime for a destroyed target, and a last hit when the shot ends. Which
 * mode is played is read from the components on the same object, so a minigun or a boss changes
 * what is heard. The handle in flightLoop links the start of the loop to its end.
 */
#include "game/meta/sounds/ShootingGallerySoundsController.h"

#include "engine/loop/Time.h"
#include "engine/scene/SceneObject.h"
#include "engine/sound/SoundSource.h"
#include "game/flow/judges/JudgeEvents.h"
#include "game/flow/modes/BossModeController.h"
#include "game/flow/modes/MinigunShotModeController.h"
#include "game/meta/sounds/TargetBreakSounds.h"
#include "game/meta/targets/TargetDef.h"
#include "game/services/data/DataHub.h"
#include "game/services/data/JudgesData.h"
#include "game/services/data/ShootingGalleryData.h"

#include <cmath>

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(ShootingGallerySoundsController);

namespace {

AudioKeys::Key CrowdSound(JudgeReactionType reaction) {
    switch (reaction) {
        case JudgeReactionType::Positive: return AudioKeys::Level::CrowdHappy;
        case JudgeReactionType::Negative: return AudioKeys::Level::CrowdSad;
        default: return AudioKeys::Level::CrowdNeutral;
    }
}

}  // namespace

void ShootingGallerySoundsController::Listen(IGameEventService& events) {
    ShootEvents& shooting = events.ShootEvents;
    On(shooting.AimFinished, [this](const AimFinishEventInfo& aim) { Fire(aim.AimZone); });
    On(shooting.CannonShot, [this] {
        // Once the handle is overwritten, nothing here could stop the earlier loop any more.
        Stop(flightLoop);
        flightLoop = sounds->Play(AudioKeys::Level::DartFlyingLoop);
    });
    On(shooting.TargetDestroyed, [this](const ShootGrindableHitInfo& hit) { BreakTarget(hit); });
    On(shooting.ShootFinished, [this](const ShootFinishEventInfo& shot) { EndShot(shot); });
    PlayOn(events.BossEvents.TargetFallDownEnded, AudioKeys::Level::BossLands);
    On(JudgeEvents::Instance().JudgesReactionStarted, [this](int score, const std::vector<int>&) {
        sounds->Play(CrowdSound(DataHub::Judges().GetReaction(score).Reaction));
    });
}

void ShootingGallerySoundsController::OnStart() {
    if (Get<BossModeController>()) sounds->Play(AudioKeys::Level::BossNewOpened);
}

void ShootingGallerySoundsController::OnDisable() {
    EventSounds::OnDisable();
    // A shot may be left in mid-flight, with no EndShot to end its loop.
    Stop(flightLoop);
}

void ShootingGallerySoundsController::Fire(AimZone zone) {
    PlayShotSound(AudioKeys::Level::ChargeWeaponAndFire);
    // The minigun is asked about first, so its shots get no extra sound for a perfect aim.
    if (Get<MinigunShotModeController>()) sounds->Play(InTurn(AudioKeys::Level::MinigunShotSounds));
    else if (zone == AimZone::Green) sounds->Play(AudioKeys::Level::AimPerfect);
}

// A minigun's shots follow each other so quickly that what all of them sound like is softer.
void ShootingGallerySoundsController::PlayShotSound(AudioKeys::Key key) {
    constexpr float oftenHeard = 0.4f;
    const auto sound = sounds->Play(key);
    // Scales the volume the sound came with, so one set to 0.5 plays at 0.2. Play may return
    // nothing, hence the check.
    if (sound && Get<MinigunShotModeController>()) sound->Source()->volume *= oftenHeard;
}

void ShootingGallerySoundsController::BreakTarget(const ShootGrindableHitInfo& hit) {
    const TargetDef& target = *hit.TargetDef;
    if (target.IsFinish()) sounds->Play(AudioKeys::Level::TargetBreakFinal);
    const auto* sound = target.GetBelow<TargetSound>();
    // A target without a TargetSound counts as None and still gets a break sound.
    sounds->Play(GetRandomAudioKey(sound ? sound->TargetSoundType() : TargetSoundType::None));
    Chime();
}

// A shot through the whole row plays a scale.
void ShootingGallerySoundsController::Chime() {
    const ShootingGalleryData& data = DataHub::ShootingGallery();
    // Without steps there is no scale, and the remainder below would divide by zero.
    if (data.chimeSteps.empty()) return;
    // Compared before lastChime is renewed, so the pause is measured from the previous chime. Only
    // a longer gap starts the scale again.
    if (Time::Now() - lastChime > data.chimePause) chimes = 0;
    lastChime = Time::Now();
    const auto chime = sounds->Play(AudioKeys::Level::TargetChime);
    // With the steps 0, 4 and 7 the fourth chime in a row is back at 0.
    const float step = data.chimeSteps[chimes++ % data.chimeSteps.size()];
    // Steps are semitones: 12 doubles the pitch and 0 leaves it at 1.
    if (chime) chime->Source()->pitch = std::exp2(step / 12);
}

void ShootingGallerySoundsController::EndShot(const ShootFinishEventInfo& shot) {
    Stop(flightLoop);
    PlayShotSound(HitSound(shot.FinalTarget));
    ++shots;
}

// Only a boss that still stands complains, in the voice of the target that was hit. A missing
// target or a destroyed boss becomes None and falls through to the ordinary hit.
AudioKeys::Key ShootingGallerySoundsController::HitSound(const TargetDef* target) const {
    const auto* boss = Get<BossModeController>();
    const bool canComplain = boss && !boss->IsTargetDestroyed();
    switch (canComplain && target ? target->TargetType() : TargetType::None) {
        case TargetType::Boss_Phone: return InTurn(AudioKeys::Level::BossPainPhoneSounds);
        case TargetType::Boss_Diamond: return InTurn(AudioKeys::Level::BossPainCrystalSounds);
        case TargetType::Boss_Safe: return InTurn(AudioKeys::Level::BossPainSafeSounds);
        default: return AudioKeys::Level::DartHitFalseVibration;
    }
}

}  // namespace Tambrel
