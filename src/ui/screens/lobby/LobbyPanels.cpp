#include "ui/screens/lobby/LobbyPanels.h"

#include "engine/canvas/Button.h"
#include "engine/canvas/Image.h"
#include "game/assets/LobbyAssetService.h"
#include "services/SceneRoots.h"
#include "services/ServicesHub.h"
#include "services/assets/CopyOfTemplate.h"
#include "services/assets/IAssetServices.h"
#include "services/assets/Paths.h"
#include "services/events/GameEvents.h"
#include "ui/framework/ScreenAnimations.h"

using namespace Engine;

namespace Tambrel {

void LobbyItemUnlockedPanel::Describe(Describer<LobbyItemUnlockedPanel>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(LobbyItemUnlockedPanel, itemIconImage, okButton, screenAnimations);
}
ENGINE_REGISTER(LobbyItemUnlockedPanel);

LobbyItemUnlockedPanel& LobbyItemUnlockedPanel::Create(const std::string& itemId) {
    auto& panel =
        CopyOfTemplate<LobbyItemUnlockedPanel>(Paths::Screens::LobbyUnlockedPanel, SceneRoots::Instance().Gui.Get());
    panel.Initialize(itemId);
    return panel;
}

void LobbyItemUnlockedPanel::OnWake() {
    lobbyAssetService = &ServicesHub::Instance().AssetServices().Lobby();
    gameEventService = &ServicesHub::Instance().GameEventService();
    click = okButton->Clicked.Subscribe({this, &LobbyItemUnlockedPanel::Close});
}

void LobbyItemUnlockedPanel::Initialize(const std::string& itemId) {
    unlockedItemId = itemId;
    itemIconImage->SetSprite(lobbyAssetService->LoadUnlockPanelSprite(itemId));
    screenAnimations->Show();
}

void LobbyItemUnlockedPanel::Close() {
    click.End();
    okButton->SetEnabled(false);
    screenAnimations->Hide([this](ScreenAnimations&) {
        Owner().Destroy();  // at the frame's end, whatever the listeners do
        gameEventService->LobbyEvents.ItemUnlockPanelHidden.Raise(unlockedItemId);
    });
}

void LobbyUnlockWelcomePanel::Describe(Describer<LobbyUnlockWelcomePanel>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(LobbyUnlockWelcomePanel, buyButton, noThanksButton, screenAnimations);
}
ENGINE_REGISTER(LobbyUnlockWelcomePanel);

LobbyUnlockWelcomePanel& LobbyUnlockWelcomePanel::Create() {
    auto& panel = CopyOfTemplate<LobbyUnlockWelcomePanel>(Paths::Screens::LobbyUnlockWelcomePanel,
                                                          SceneRoots::Instance().Gui.Get());
    panel.screenAnimations->Show();
    return panel;
}

void LobbyUnlockWelcomePanel::OnEnable() {
    clicks.Add(buyButton->Clicked, {this, &LobbyUnlockWelcomePanel::Close});
    clicks.Add(noThanksButton->Clicked, {this, &LobbyUnlockWelcomePanel::Close});
}

void LobbyUnlockWelcomePanel::Close() {
    clicks.End();
    screenAnimations->Hide([this](ScreenAnimations&) { Owner().Destroy(); });
}

}  // namespace Tambrel
