/*
 * Runs two tween decorations without end: halos that swell in a wave along a row of bulbs, and an
 * object that drifts out and back, each time in a new direction. The tweens are tagged with their
 * component, which lets the bulbs stop all of theirs with one call.
 */
#include "game/meta/lobby/items/LobbyDecorations.h"

#include "engine/maths/Random.h"
#include "engine/tweens/Tweens.h"
#include "game/meta/lobby/items/NamedParts.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(LightBulbsController);
ENGINE_REGISTER(FloatingAnimation);

void LightBulbsController::OnWake() {
    bulbHalos = PartsEndingWith(Pose(), "_halo", false);
    // Sorted by x in the row's own space, so the wave runs along the bulbs in whatever order the
    // parts were found.
    std::ranges::stable_sort(bulbHalos, {},
                             [this](const Ref<Transform>& halo) { return Pose().PointToLocal(halo->Position()).x; });
}

void LightBulbsController::OnEnable() {
    constexpr float period = 1.6f, largest = 1.6f;
    float ahead = 0;
    for (const Ref<Transform>& halo : bulbHalos) {
        // A pulse killed halfway leaves its halo enlarged, so it goes back to 1 before the new one
        // starts.
        halo->SetLocalScale(Vector3(1));
        Tweens::Sequence()
            .Append(Tweens::For(halo).ScaleTo(largest, period / 2).Eased(Ease::OutQuad))
            .Append(Tweens::For(halo).ScaleTo(1.0f, period / 2).Eased(Ease::InQuad))
            .Endless()
            .Tagged(this)
            .GoTo(ahead);
        // Each halo is 0.4 seconds further into its 1.6 second pulse than the one before, so the
        // fifth is in step with the first.
        ahead += period / 4;
    }
}

void LightBulbsController::OnDisable() { Tweens::Kill(this); }

void FloatingAnimation::Restart() {
    constexpr float speed = 0.3f;
    const Vector3 direction = Normalise(Vector3(Random::Shared().InUnitCircle(), 0));
    const float distance = Random::Shared().Float(0.6f, 0.8f);
    // At 0.3 units a second, a drift of 0.6 takes 2 seconds each way.
    const auto drift = [&](float by) {
        return Tweens::For(this).LocalMoveTo(direction * by, distance / speed).Relative().Eased(Ease::Linear);
    };
    // The two relative moves cancel out, so a round ends where it began and the object does not
    // wander off over time.
    Tweens::Sequence().Append(drift(distance)).Append(drift(-distance)).Then([this] { Restart(); }).Tagged(this);
}

}  // namespace Tambrel
