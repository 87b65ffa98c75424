#pragma once
#include "engine/maths/Random.h"
#include "robot/Shopper.h"

namespace Tambrel {

// The side of the robot that loves the fun fair: it tries a look of each ride and builds it, and between two levels it
// drops by to add a few pieces to the decorations.
class FairBuilder {
public:
    std::optional<Shopper::Move> Decide(GameStateType state, Engine::Random& chance);  // none: it has no wish here

    static bool IsFairFinished();  // all rides, locations and decorations

private:
    std::optional<Shopper::Move> InMenu();
    std::optional<Shopper::Move> Decorate();
    static std::optional<Shopper::Move> ChooseLook(Engine::Random& chance);

    int lastVisit = 0;  // the level before which it came
    int triesLeft = 0;  // on this visit
};

}  // namespace Tambrel
