#include "attractions/park/LightBulbsController.h"

#include "attractions/park/InitialRoots.h"
#include "engine/tweens/Tweens.h"

#include <algorithm>

using namespace Engine;

namespace Kit {

ENGINE_REGISTER(LightBulbsController);

void LightBulbsController::OnWake() {
    for (Transform* part : Owner().GetAllBelow<Transform>(false)) {
        if (NameEndsWith(part->Owner(), "_halo")) bulbHalos.emplace_back(part);
    }
    std::ranges::stable_sort(bulbHalos, {},
                             [this](const Ref<Transform>& halo) { return Pose().PointToLocal(halo->Position()).x; });
}

void LightBulbsController::OnEnable() {
    constexpr float period = 1.6f, largest = 1.6f;
    float ahead = 0;
    for (const Ref<Transform>& halo : bulbHalos) {
        halo->SetLocalScale(Vector3(1));
        Tweens::Sequence()
            .Append(Tweens::For(halo).ScaleTo(largest, period / 2).Eased(Ease::OutQuad))
            .Append(Tweens::For(halo).ScaleTo(1.0f, period / 2).Eased(Ease::InQuad))
            .Endless()
            .Tagged(this)
            .GoTo(ahead);
        ahead += period / 4;
    }
}

void LightBulbsController::OnDisable() { Tweens::Kill(this); }

}  // namespace Kit
