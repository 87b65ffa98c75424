#include "game/lobby/items/CounterUnlockAnimations.h"

#include "engine/tweens/Tweens.h"
#include "game/lobby/items/NamedParts.h"

#include <algorithm>
#include <cmath>

using namespace Engine;

namespace Tambrel {

void CounterUnlockAnimation::FindOrnaments(const Transform& parent, std::string_view suffix) {
    ornaments = PartsEndingWith(parent, suffix, false);
    std::ranges::stable_sort(ornaments, {}, [this](const Ref<Transform>& ornament) {
        return std::abs(Pose().PointToLocal(ornament->Position()).x);
    });
}

void CounterUnlockAnimation::Enter(const std::string& itemId) {
    constexpr float secondsToTheLast = 1.9f, popSeconds = 0.1f;
    Tweens::Kill(this);
    const Sequence pops = Tweens::Sequence().Tagged(this);
    const float gaps = std::max(static_cast<float>(ornaments.size()) - 1, 1.0f);  // a single one comes at once
    for (size_t i = 0; i < ornaments.size(); ++i) {
        const Ref<Transform> ornament = ornaments[i];
        const float time = secondsToTheLast * static_cast<float>(i) / gaps;
        ornament->SetLocalScale(Vector3(0));
        pops.Insert(time, Tweens::For(ornament).ScaleTo(1.0f, popSeconds));
        pops.InsertCallback(time, [this, ornament, itemId] { PlaySpawnVfx(*ornament, itemId); });
    }
}

void CounterLightsUnlockAnimation::Describe(Describer<CounterLightsUnlockAnimation>& type) {
    type.Base<CounterUnlockAnimation>();
    ENGINE_FIELDS(CounterLightsUnlockAnimation, lightsParent);
}
ENGINE_REGISTER(CounterLightsUnlockAnimation);

void CounterLightsUnlockAnimation::OnWake() {
    CounterUnlockAnimation::OnWake();
    FindOrnaments(*lightsParent, "_light");
}

void CounterStarsUnlockAnimation::Describe(Describer<CounterStarsUnlockAnimation>& type) {
    type.Base<CounterUnlockAnimation>();
    ENGINE_FIELDS(CounterStarsUnlockAnimation, starsParent);
}
ENGINE_REGISTER(CounterStarsUnlockAnimation);

void CounterStarsUnlockAnimation::OnWake() {
    CounterUnlockAnimation::OnWake();
    FindOrnaments(*starsParent, "_star");
}

}  // namespace Tambrel
