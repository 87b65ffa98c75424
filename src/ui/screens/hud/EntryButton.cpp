#include "ui/screens/hud/EntryButton.h"

#include "engine/canvas/Button.h"
#include "engine/scene/SceneObject.h"
#include "game/GameManager.h"

using namespace Engine;

namespace Tambrel {

void EntryButton::Describe(Describer<EntryButton>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(EntryButton, button, notificationIcon);
}

void EntryButton::OnWake() {
    if (!IsUnlocked()) Owner().SetActive(false);
}

void EntryButton::OnEnable() {
    ShowNews();
    newsChanged = WhenNewsChange({this, &EntryButton::ShowNews});
    click = button->Clicked.Subscribe([state = state] { GameManager::Instance()->RequestGameState(state); });
}

void EntryButton::OnDisable() {
    newsChanged.End();
    click.End();
}

void EntryButton::ShowNews() { notificationIcon->SetActive(HasNews()); }

}  // namespace Tambrel
