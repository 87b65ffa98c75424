#include "game/sounds/ResultSoundsController.h"

#include "game/GameManager.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(ResultSoundsController);

void ResultSoundsController::Listen(IGameEventService&) {
    On(GameManager::OnGameStateChanged(), [this](GameManager& game) {
        if (game.GameState() == GameStateType::Result) BeginMusic();
    });
}

void ResultSoundsController::OnDisable() {
    EventSounds::OnDisable();
    EndMusic();
}

void ResultSoundsController::BeginMusic() {
    sounds->Play(AudioKeys::Ui::PopupConfettiResult);
    isMusicPaused = true;
    sounds->PauseMusic();
    music = sounds->Play(AudioKeys::Ui::ResultScreenWinDancing, {this, &ResultSoundsController::EndMusic});
    if (!music) EndMusic();
}

void ResultSoundsController::EndMusic() {
    if (!std::exchange(isMusicPaused, false)) return;
    Stop(music);
    sounds->UnpauseMusic();
}

}  // namespace Tambrel
