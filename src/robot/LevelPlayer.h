#pragma once
#include "engine/canvas/Button.h"
#include "engine/describe/Enumeration.h"
#include "engine/maths/Random.h"
#include "game/GameStateType.h"
#include "robot/FairBuilder.h"
#include "robot/Shopper.h"

#include <string>

namespace Tambrel {

class GrindableRoot;
class ShootingGalleryController;

// How well the robot plays. Good lifts the finger when the cut reaches the limit line and taps in the green; middling
// is late at both, now more, now less, as people are; poor lifts and taps at random, anywhere. Wild is
// middling with a WildFinger in the way.
ENGINE_ENUM(RobotSkill, int, good, middling, poor, wild)

// Plays the game as a person would: looks at the screen in each frame and decides what the finger does.
class LevelPlayer {
public:
    LevelPlayer(RobotSkill skill, unsigned seed) : skill(skill), chance(seed) {}

    struct Wish {
        bool isDown = false;
        Engine::Ref<Engine::Button> button;  // to be touched; without one, the play area
        Engine::Vector2 place{0.5f, 0.4f};   // share of the screen, from the lower left
        float swipe = 0;                     // share of the width that the finger then slides to the right
        Engine::Vector2 slide{0};            // share of the width that a finger that is down moves in this frame
    };
    Wish Decide();  // once a frame
    RobotSkill Skill() const { return skill; }
    void SetSkill(RobotSkill given) { skill = given; }
    void NoticeNewScreen() { sinceNewScreen = 0; }
    void NoticeFingerIsUp();  // also when an ad or the wild finger took it away

    std::string DescribeSituation() const;  // for the line that tells where it got stuck

private:
    // Whether the finger should be down.
    bool WantsToPlay(GameStateType state);
    bool WantsToGrind(const GrindableRoot& toy);
    bool WantsToFire(const ShootingGalleryController& gallery);
    void Steer(Wish& wish);
    bool IsLooking(GameStateType state) const;
    std::optional<Wish> WishToShop(GameStateType state);
    Engine::Button* ChooseButton();
    bool WaitedFor(float seconds) const { return sinceChange >= seconds; }

    RobotSkill skill;
    Engine::Random chance;
    Shopper shopper;
    FairBuilder fairBuilder;
    Engine::Vector2 playPlace = Wish().place;  // another one once something lay over it
    Engine::Ref<Engine::Button> wanted;        // what it tapped last to shop
    int tries = 0;                             // in a row, for which it led nowhere
    float sinceNewScreen = 0;
    bool isDown = false;
    bool isShopping = false;  // the finger is down for the shopper
    float sinceChange = 0;    // seconds since the finger went down or up
    float patience = 0.5f;    // seconds until the next random decision
    float late = 0;           // seconds since it was time to act
    float slowness = 0;       // seconds that it may be late this time
    float steered = 0;        // seconds for which it has steered this toy
    Engine::Vector2 pull{0};  // share of the width from where the finger came down
    bool isCovered = false;   // touching the toy had no effect: something lies over the game
};

}  // namespace Tambrel
