/*
 * Moves its object to a random point of a circle, waits for the delay and repeats.
 */
#include "samples/devmenu/TrailMover.h"

#include "engine/maths/Random.h"
#include "engine/maths/Rotation.h"

using namespace Engine;

namespace DevMenu {

void TrailMover::Describe(Describer<TrailMover>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(TrailMover, delay, radius);
}
ENGINE_REGISTER(TrailMover);

Routine TrailMover::JumpAbout() {
    while (true) {
        // Turning a vector of length radius about the forward axis changes its direction only, so
        // each point lies on the circle.
        Pose().SetPosition(FromAxis(Direction::Forward, Random::Shared().Float(0, 360)) * Direction::Right * radius);
        co_await WaitSeconds(delay);
    }
}

}  // namespace DevMenu
