#include "robot/WildFinger.h"

#include "engine/app/Application.h"
#include "engine/canvas/Button.h"
#include "framework/RandomPicks.h"
#include "robot/Touchable.h"

using namespace Engine;

namespace Tambrel {

std::optional<WildFinger::Gesture> WildFinger::Decide() {
    if (framesToRest-- > 0) return std::nullopt;
    if (gesturesLeft == 0) BeginFit();
    framesToRest = chance.Int(0, --gesturesLeft == 0 ? 360 : 10);

    lastPlace = ChoosePlace();
    Gesture gesture{.from = lastPlace, .to = lastPlace, .framesDown = chance.Int(0, 5)};
    const float kind = chance.Unit();
    if (kind < 0.3f) {
        gesture.taps = 2;
        gesture.framesBetween = chance.Int(0, 6);
    } else if (kind < 0.5f) {
        gesture.to = Anywhere();
        gesture.framesDown = chance.Int(1, 40);
    } else if (kind < 0.55f) {
        gesture.leavesGame = true;
    }
    return gesture;
}

void WildFinger::NoticeNewScreen() {
    if (chance.Unit() < 0.5f) framesToRest = chance.Int(0, 30);
}

void WildFinger::BeginFit() {
    gesturesLeft = chance.Int(1, chance.Unit() < 0.2f ? 50 : 8);
    aim = chance.Unit() < 0.4f ? 1 : 0.2f;
}

Vector2 WildFinger::Anywhere() { return Vector2{chance.Unit(), chance.Unit()} * Application::ScreenSize(); }

// Chance alone would seldom find a small button in the few frames in which it shouldn't be there.
Vector2 WildFinger::ChoosePlace() {
    if (chance.Unit() >= aim) return chance.Unit() < 0.2f ? lastPlace : Anywhere();
    std::vector<Button*> buttons = SceneObject::FindAll<Button>();
    std::erase_if(buttons, [](const Button* button) { return !CanBeTouched(*button); });
    return buttons.empty() ? Anywhere() : MiddleOf(RandomObject(buttons, chance)->Owner());
}

}  // namespace Tambrel
