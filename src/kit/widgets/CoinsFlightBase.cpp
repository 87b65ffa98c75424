/*
 * Builds one sequence in which copies of a coin template scatter from a start point and then
 * gather at the target root. Fly makes the coins and their tweens together, and the end of the
 * sequence cleans up and calls back.
 */
#include "kit/widgets/CoinsFlightBase.h"

#include "engine/maths/Random.h"
#include "engine/scene/TreeCopy.h"
#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Kit {

void CoinsFlightBase::Describe(Describer<CoinsFlightBase>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(CoinsFlightBase, targetRoot, coinTemplate, flyingCoinsCount, movementRandomSide, scaleTime,
                  flightOutTime);
    type.Field("flightOutCurve", &CoinsFlightBase::flightOutCurve).FormerName("flightOutCure");
    ENGINE_FIELDS(CoinsFlightBase, flightTime, flightCurve);
}

void CoinsFlightBase::Fly(const Transform& start, Delegate<> onFinished) {
    const Sequence flight = Tweens::Sequence().Tagged(this);
    std::vector<Ref<SceneObject>> coins;
    for (int i = 0; i < flyingCoinsCount; ++i) {
        SceneObject& coin = Instantiate(*coinTemplate, targetRoot.Get());
        Transform& pose = coin.Pose();
        coin.SetName("Coin" + std::to_string(i));
        coin.SetActive(true);
        pose.SetPosition(start.Position());
        // Drops the depth that the start position brings along, so the coins lie in the root's
        // plane.
        pose.SetLocalPosition({Vector2(pose.LocalPosition()), 0});
        pose.SetLocalScale(Vector3(0));
        coins.emplace_back(&coin);

        const Vector3 scatter(Random::Shared().Float(-movementRandomSide, movementRandomSide),
                              Random::Shared().Float(-movementRandomSide, movementRandomSide), 0);
        // Counted in the root's own units: with a side of 120, a coin starting at x 300 bursts to
        // between 180 and 420.
        const Vector3 burst = pose.LocalPosition() + scatter;
        flight.Insert(0, Tweens::For(coin).ScaleTo(1, scaleTime));
        flight.Insert(0, Tweens::For(coin).LocalMoveTo(burst, flightOutTime).Eased(flightOutCurve));
        // Local zero is the root itself. With 0.3 seconds out and 0.5 onwards the coins arrive at
        // 0.8, which is AnimationTime().
        flight.Insert(flightOutTime, Tweens::For(coin).LocalMoveTo(Vector3(0), flightTime).Eased(flightCurve));
    }
    flight.Then([coins, onFinished] {
        for (const Ref<SceneObject>& coin : coins) {
            // A coin may be gone before the flight ends.
            if (coin) coin->Destroy();
        }
        onFinished();
    });
}

}  // namespace Kit
