#include "ui/framework/money/CoinsFlightController.h"

#include "engine/maths/Random.h"
#include "engine/scene/TreeCopy.h"
#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Tambrel {

void CoinsFlightController::Describe(Describer<CoinsFlightController>& type) {
    type.Base<Component>();
    type.Field("targetRoot", &CoinsFlightController::targetRoot);
    type.Field("coinTemplate", &CoinsFlightController::coinTemplate);
    type.Field("flyingCoinsCount", &CoinsFlightController::flyingCoinsCount);
    type.Field("movementRandomSide", &CoinsFlightController::movementRandomSide);
    type.Field("scaleTime", &CoinsFlightController::scaleTime);
    type.Field("flightOutTime", &CoinsFlightController::flightOutTime);
    type.Field("flightOutCurve", &CoinsFlightController::flightOutCurve);
    type.Field("flightTime", &CoinsFlightController::flightTime);
    type.Field("flightCurve", &CoinsFlightController::flightCurve);
}
ENGINE_REGISTER(CoinsFlightController);

void CoinsFlightController::ProcessCoinsAnimation(const Transform& start, Delegate<> onFinish) {
    Tweens::Kill(this, true);

    const Sequence flight = Tweens::Sequence().Tagged(this);
    std::vector<Ref<SceneObject>> coins;
    for (int i = 0; i < flyingCoinsCount; ++i) {
        SceneObject& coin = Instantiate(*coinTemplate, targetRoot.Get());
        Transform& pose = coin.Pose();
        coin.SetName("Coin" + std::to_string(i));
        coin.SetActive(true);
        pose.SetPosition(start.Position());
        pose.SetLocalPosition({Vector2(pose.LocalPosition()), 0});
        pose.SetLocalScale(Vector3(0));
        coins.emplace_back(&coin);

        const Vector3 scatter(Random::Shared().Float(-movementRandomSide, movementRandomSide),
                              Random::Shared().Float(-movementRandomSide, movementRandomSide), 0);
        const Vector3 burst = pose.LocalPosition() + scatter;
        flight.Insert(0, Tweens::For(coin).ScaleTo(1, scaleTime));
        flight.Insert(0, Tweens::For(coin).LocalMoveTo(burst, flightOutTime).Eased(flightOutCurve));
        flight.Insert(flightOutTime, Tweens::For(coin).LocalMoveTo(Vector3(0), flightTime).Eased(flightCurve));
    }
    flight.AppendCallback([onFinish] { onFinish(); }).Then([coins] {
        for (const Ref<SceneObject>& coin : coins) {
            if (coin) coin->Destroy();
        }
    });
}

bool CoinsFlightController::IsAnimating() const { return Tweens::IsTweening(this); }

// The money must be counted even when the screen goes meanwhile.
void CoinsFlightController::OnDestroy() { Tweens::Kill(this, true); }

}  // namespace Tambrel
