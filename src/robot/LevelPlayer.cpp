#include "robot/LevelPlayer.h"

#include "engine/app/Application.h"
#include "engine/canvas/EventTrigger.h"
#include "engine/loop/Time.h"
#include "engine/scene/Need.h"
#include "framework/RandomPicks.h"
#include "game/GameManager.h"
#include "game/grinding/GrindProgress.h"
#include "game/grinding/GrindableRoot.h"
#include "game/grinding/GrindingController.h"
#include "game/grinding/controls/StickRoller.h"
#include "game/grinding/input/StickInput.h"
#include "game/level/LevelController.h"
#include "game/shooting/ShootingGalleryController.h"
#include "game/shooting/cannon/CannonBars.h"
#include "robot/Touchable.h"
#include "services/ServicesHub.h"
#include "services/data/GrindablesData.h"
#include "services/levels/ILevelService.h"
#include "services/player/IPlayerDataService.h"

#include <cmath>

namespace Tambrel {

using namespace Engine;

LevelPlayer::Wish LevelPlayer::Decide() {
    sinceChange += Time::UnscaledDelta();
    const GameManager* game = GameManager::InstanceIfExist();
    const GameStateType state = game ? game->GameState() : GameStateType::None;
    sinceNewScreen += Time::UnscaledDelta();
    if (!isDown && IsLooking(state)) return {};

    const std::optional<Wish> shopping = WishToShop(state);
    Wish wish = shopping ? *shopping : Wish{.isDown = game && WantsToPlay(state), .place = playPlace};

    if (state != GameStateType::Grinding) steered = 0;
    if (wish.isDown && !shopping && state == GameStateType::Grinding) Steer(wish);

    // Nothing to play: some screen waits for a tap.
    if (!shopping && !isDown && (isCovered || (!wish.isDown && sinceChange > 1 && state != GameStateType::Grinding))) {
        wish.button = ChooseButton();
        wish.isDown = wish.button || isCovered;
        isShopping = wish.button != nullptr;  // lifts at once: a finger that came down on a button grinds nothing
        isCovered = false;
    }

    // Restless fingers hit buttons that nobody meant, at moments that nobody thought of. So do those that are at a
    // loss.
    const bool isRestless = skill == RobotSkill::poor || sinceNewScreen > 90;
    if (isRestless && wish.isDown && !isDown && chance.Unit() < 0.3f) {
        wish.button = nullptr;
        wish.place = {chance.Unit(), chance.Unit()};
    }

    if (wish.isDown != isDown) {
        isDown = wish.isDown;
        sinceChange = late = 0;
        patience = chance.Float(0.1f, 2);
        slowness = skill == RobotSkill::good ? 0 : chance.Float(0, 0.35f);
    }
    return wish;
}

void LevelPlayer::NoticeFingerIsUp() {
    if (!std::exchange(isDown, false)) return;
    isShopping = false;
    sinceChange = late = 0;
}

// A toy that doesn't tilt by itself follows the stick: further and further out, and round and round.
void LevelPlayer::Steer(Wish& wish) {
    if (!SceneObject::FindFirst<StickRoller>()) return;
    if (const auto* stick = SceneObject::FindFirst<VisibleStickInput>()) {
        wish.place = MiddleOf(NeedBelow<EventTrigger>(*stick).Owner()) / Application::ScreenSize();
    }
    if (!isDown) {
        pull = Vector2(0);
        return;
    }
    constexpr float furthest = 0.3f, secondsToFurthest = 8, radiansPerSecond = 3;
    steered += Time::UnscaledDelta();
    const Vector2 direction(std::cos(steered * radiansPerSecond), std::sin(steered * radiansPerSecond));
    wish.slide = direction * furthest * std::min(steered / secondsToFurthest, 1.0f) - pull;
    pull += wish.slide;
}

// At a screen or panel that has just come; the game itself doesn't wait.
bool LevelPlayer::IsLooking(GameStateType state) const {
    if (state == GameStateType::Grinding || state == GameStateType::ShootingGallery) return false;
    // Every other half dozen levels it is tired of videos, and waits for "No, thanks" to appear.
    const bool isTired =
        state == GameStateType::Result && ServicesHub::Instance().PlayerDataService().CurrentLevel() / 6 % 2 == 1;
    return sinceNewScreen < (isTired ? 4.2f : 1.6f);
}

std::optional<LevelPlayer::Wish> LevelPlayer::WishToShop(GameStateType state) {
    if (std::exchange(isShopping, false)) return Wish{};
    if (isDown || !WaitedFor(state == GameStateType::Grinding ? 0.3f : 1)) return std::nullopt;
    std::optional<Shopper::Move> move = shopper.Decide(state);
    if (!move) move = fairBuilder.Decide(state, chance);
    if (!move) return std::nullopt;
    constexpr int mostTries = 10;  // then it does whatever else there is
    tries = move->button && move->button == wanted ? tries + 1 : 0;
    wanted = move->button;
    if (tries > mostTries) return std::nullopt;
    isShopping = move->button || move->swipe != 0;
    return Wish{.isDown = isShopping, .button = move->button, .place = {0.5f, 0.6f}, .swipe = move->swipe};
}

bool LevelPlayer::WantsToPlay(GameStateType state) {
    const LevelController* level = ServicesHub::Instance().LevelService().ActiveLevel();
    if (!level) return false;
    if (state == GameStateType::Grinding) {
        const GrindableRoot* toy = level->GrindingController().ActiveGrindable();
        return toy && WantsToGrind(*toy);
    }
    if (state != GameStateType::ShootingGallery) return false;
    // A minigun is held down, with a short rest now and then.
    if (level->MinigunShotModeController()) return isDown ? !WaitedFor(4) : WaitedFor(0.3f);
    const ShootingGalleryController& gallery = level->ShootingGalleryController();
    return !isDown && gallery.IsCannonLoaded() && !gallery.IsPlayingShotAnimation() && WantsToFire(gallery);
}

bool LevelPlayer::WantsToGrind(const GrindableRoot& toy) {
    if (!isDown) return WaitedFor(0.4f);
    isCovered = WaitedFor(1.5f) && toy.GetProgress().TotalProgress() == 0;
    if (isCovered) {
        playPlace = {chance.Float(0.2f, 0.8f), chance.Float(0.35f, 0.7f)};
        return false;
    }
    if (toy.GetProgress().TotalProgress() > 0) shopper.NoticeToy(toy.Type());
    if (skill == RobotSkill::poor) return !WaitedFor(patience);
    if (steered > 0 && toy.GetProgress().TotalProgress() < toy.Data()->autoLaunchProgress) return true;

    const bool isAtTheLine = toy.IsPassingGrindLimit() || toy.GetProgress().CorrectProgress() > 0.97f;
    late = isAtTheLine ? late + Time::UnscaledDelta() : 0;
    return late <= slowness;
}

bool LevelPlayer::WantsToFire(const ShootingGalleryController& gallery) {
    if (!WaitedFor(0.5f)) return false;
    if (skill == RobotSkill::poor) return WaitedFor(patience);

    const auto* power = gallery.CannonPower();
    const bool isGreen =
        gallery.CannonAngle() ? gallery.CannonAngle()->AimZone() == AimZone::Green : !power || power->Power() > 0.95f;
    if (isGreen || late > 0) late += Time::UnscaledDelta();
    return late > slowness;
}

// One that would go on is preferred; any other serves when nothing else is there, as a player would try.
Button* LevelPlayer::ChooseButton() {
    std::vector<Button*> goingOn, others;
    for (Button* button : SceneObject::FindAll<Button>()) {
        if (!CanBeTouched(*button)) continue;
        const std::string& name = button->Name();
        const auto says = [&](std::string_view word) { return name.find(word) != std::string::npos; };
        if (says("Continue") || says("Skip") || says("Thanks") || says("Close") || says("Free")) {
            goingOn.push_back(button);
        } else if (!says("Settings") && !says("AdBanner")) {
            others.push_back(button);
        }
    }
    const std::vector<Button*>& choice = goingOn.empty() || chance.Unit() < 0.2f ? others : goingOn;
    return RandomObject(choice, chance);
}

std::string LevelPlayer::DescribeSituation() const {
    const GameManager* game = GameManager::InstanceIfExist();
    const LevelController* level = game ? ServicesHub::Instance().LevelService().ActiveLevel() : nullptr;
    std::string text = "state " + (game ? NameOf(game->GameState()) : "none") +
                       (level && level->GrindingController().ActiveGrindable() ? ", a toy at hand" : "") +
                       (isDown ? ", finger down" : ", finger up") + ", buttons:";
    for (const Button* button : SceneObject::FindAll<Button>()) {
        if (button->IsInteractable()) text += " " + button->Name();
    }
    return text;
}

}  // namespace Tambrel
