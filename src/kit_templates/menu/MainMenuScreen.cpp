#include "kit_templates/menu/MainMenuScreen.h"

#include "engine/canvas/Button.h"
#include "kit/items/IScreenSettings.h"
#include "kit_templates/menu/ProgressMap.h"
#include "kit_templates/widgets/MoneyWidget.h"

using namespace Engine;

namespace Kit {

void MainScreenBase::Describe(Describer<MainScreenBase>& type) {
    type.Base<UiScreen>();
    ENGINE_FIELDS(MainScreenBase, playButton);
}
ENGINE_REGISTER(MainScreenBase);

void MainMenuKeys::Describe(Describer<MainMenuKeys>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(MainMenuKeys, keys);
}
ENGINE_REGISTER(MainMenuKeys);

void MainMenuKeys::Initialize(int keysCount) {
    for (int i = 0; i < std::ssize(keys); ++i) keys[i]->SetActive(i < keysCount);
}

void MainMenuScreen::Describe(Describer<MainMenuScreen>& type) {
    type.Base<MainScreenBase>();
    ENGINE_FIELDS(MainMenuScreen, moneyWidget, progressMap, bonusPanel, keys, settingsButton, rouletteButton,
                  fairButton, shopButton);
}
ENGINE_REGISTER(MainMenuScreen);

void MainMenuScreen::Initialize(std::shared_ptr<IScreenSettings> newSettings,
                                std::shared_ptr<IScreenStateEvents> stateEvents) {
    MainScreenBase::Initialize(newSettings, std::move(stateEvents));
    settings = nullptr;
    if (!newSettings && !bonusPanel && !keys && !moneyWidget && !rouletteButton) return;  // it has nothing to ask
    settings = RequiredSettings<IMainMenuSettings>(newSettings);

    if (bonusPanel) bonusPanel->SetActive(settings->IsBonusLevel());
    if (keys) keys->Initialize(settings->KeysCount());
    if (moneyWidget) moneyWidget->Initialize(settings->GetCurrencyAmount());
    if (rouletteButton) rouletteButton->Owner().SetActive(settings->IsRouletteAvailable());
    if (auto levels = settings->ProgressMapDelegate(); levels && progressMap) {
        progressMap->SetDelegate(std::move(levels));
        progressMap->Play();
    }
}

void MainMenuScreen::OnEnable() {
    MainScreenBase::OnEnable();
    OnClick(settingsButton, {this, &MainMenuScreen::SettingsButton_OnClick});
    OnClick(rouletteButton, {this, &MainMenuScreen::RouletteButton_OnClick});
    OnClick(fairButton, {this, &MainMenuScreen::FairButton_OnClick});
    OnClick(shopButton, {this, &MainMenuScreen::ShopButton_OnClick});
    if (settings && moneyWidget) moneyWidget->Initialize(settings->GetCurrencyAmount());
}

void MainMenuScreen::Tell(void (IMainMenuSettings::*clicked)()) const {
    // Held for the call: it may lead straight back here, with other settings.
    if (const auto held = settings) (*held.*clicked)();
}

}  // namespace Kit
