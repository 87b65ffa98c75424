#include "game/DeadEndWatch.h"

#include "engine/app/Cover.h"
#include "engine/canvas/Button.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/EventTrigger.h"
#include "engine/canvas/Graphic.h"
#include "engine/loop/Time.h"
#include "engine/scene/SceneObject.h"
#include "game/GameManager.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

namespace {

bool HasSurface(const Component& touched) {
    return std::ranges::any_of(touched.Owner().GetAllBelow<Graphic>(), [](const Graphic* graphic) {
        const Vector3 scale = graphic->Pose().WorldScale();
        return graphic->catchesTouches && scale.x * scale.y != 0;
    });
}

// The game itself is played through areas that take the finger; everywhere else buttons lead on.
bool AwaitsFinger(const SceneObject& screens, GameStateType state) {
    const bool isPlayed = state == GameStateType::Grinding || state == GameStateType::ShootingGallery;
    if (isPlayed && std::ranges::any_of(screens.GetAllBelow<EventTrigger>(),
                                        [](const EventTrigger* area) { return HasSurface(*area); })) {
        return true;
    }
    return state != GameStateType::Grinding &&
           std::ranges::any_of(screens.GetAllBelow<Button>(),
                               [](const Button* button) { return button->IsInteractable() && HasSurface(*button); });
}

}  // namespace

bool DeadEndWatch::IsReached(const GameManager& game) {
    constexpr float secondsBetweenLooks = 1, longestFrame = 0.1f;
    constexpr int patience = 20;
    if (Cover::IsUp()) return false;
    sinceLook += std::min(Time::UnscaledDelta(), longestFrame);
    if (sinceLook < secondsBetweenLooks) return false;
    sinceLook = 0;
    const GameStateType state = game.GameState();
    const bool isAwaited =
        !game.IsLevelBroken() && (state == GameStateType::None || AwaitsFinger(game.GuiRoot().Owner(), state) ||
                                  AwaitsFinger(game.LateGuiRoot().Owner(), state));
    looksInVain = isAwaited ? 0 : looksInVain + 1;
    if (looksInVain < patience) return false;
    looksInVain = 0;
    return true;
}

}  // namespace Tambrel
