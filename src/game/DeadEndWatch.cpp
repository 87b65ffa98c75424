#include "game/DeadEndWatch.h"

#include "engine/app/Application.h"
#include "engine/app/Cover.h"
#include "engine/canvas/Button.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Canvases.h"
#include "engine/canvas/EventTrigger.h"
#include "engine/canvas/Graphic.h"
#include "engine/loop/Time.h"
#include "engine/scene/SceneObject.h"
#include "game/GameManager.h"
#include "game/grinding/GrindingController.h"
#include "game/level/LevelController.h"
#include "kit/UiManager.h"
#include "services/ServicesHub.h"
#include "services/levels/ILevelService.h"
#include "ui/screens/hud/GrindingScreen.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

namespace {

template <class Widget>
bool CanBeTouched(const Widget& widget) {
    const Graphic* touched = Canvases::TouchedOn(widget.Owner());
    return touched && touched->GetAbove<Widget>() == &widget;
}

// A system's dialog, or the developers' overlay: whoever opened it will close it.
bool IsCoveredByOthers(const std::vector<const SceneObject*>& screens) {
    const Graphic* top = Canvases::Touched(Application::ScreenSize() / 2.0f);
    return top &&
           std::ranges::none_of(screens, [&](const SceneObject* own) { return top->Pose().IsBelow(own->Pose()); });
}

// The game itself is played through areas that take the finger; everywhere else buttons lead on.
bool AwaitsPlay(const std::vector<const SceneObject*>& screens, GameStateType state) {
    const LevelController* level = ServicesHub::Instance().LevelService().ActiveLevel();
    const bool isPlayed = state == GameStateType::Grinding ? level && level->GrindingController().ActiveGrindable()
                                                           : state == GameStateType::ShootingGallery;
    return isPlayed && std::ranges::any_of(screens, [](const SceneObject* screen) {
               return std::ranges::any_of(screen->GetAllBelow<EventTrigger>(), [](const EventTrigger* area) {
                   return area->IsActiveAndEnabled() && CanBeTouched(*area);
               });
           });
}

}  // namespace

bool DeadEndWatch::IsReached(const GameManager& game) {
    constexpr float secondsBetweenLooks = 1, longestFrame = 0.1f;
    constexpr int patience = 20;
    if (Cover::IsUp()) return false;
    sinceLook += std::min(Time::UnscaledDelta(), longestFrame);
    if (sinceLook < secondsBetweenLooks) return false;
    sinceLook = 0;

    std::vector<const SceneObject*> screens = {&game.GuiRoot().Owner(), &game.LateGuiRoot().Owner()};
    if (const auto* popups = Kit::UiManager::Instance()) screens.push_back(&popups->Owner());
    const GameStateType state = game.GameState();
    const bool isAwaited = !game.IsLevelBroken() && (state == GameStateType::None || IsCoveredByOthers(screens) ||
                                                     AwaitsPlay(screens, state) || HasUntriedButton(screens));
    const bool hasGoneOn = std::exchange(stateBefore, state) != state;
    looksInVain = isAwaited || hasGoneOn ? 0 : looksInVain + 1;
    if (looksInVain < patience) return false;
    looksInVain = 0;
    return true;
}

bool DeadEndWatch::HasUntriedButton(const std::vector<const SceneObject*>& screens) {
    constexpr int triesEnough = 2;
    std::vector<Ref<Button>> buttons;
    for (const SceneObject* screen : screens) {
        for (Button* button : screen->GetAllBelow<Button>()) {
            const bool isMenu = button->GetAbove<GrindingScreen>();  // it never leads to the level's end
            if (button->IsInteractable() && !isMenu) buttons.emplace_back(button);
        }
    }
    if (!std::ranges::equal(buttons, offers, {}, {}, &Offer::button)) {
        offers = std::vector<Offer>(buttons.size());
        for (size_t i = 0; i < buttons.size(); ++i) {
            offers[i].button = buttons[i];
            offers[i].click = buttons[i]->Clicked.Subscribe([&taps = offers[i].taps] { ++taps; });
        }
    }
    return std::ranges::any_of(
        offers, [](const Offer& offer) { return offer.taps < triesEnough && CanBeTouched(*offer.button); });
}

}  // namespace Tambrel
