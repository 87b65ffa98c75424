#pragma once
#include "ui/kit_templates/menu/MainMenuSettings.h"
#include "ui/kit_templates/menu/MainScreenBase.h"

namespace Kit {

class MainMenuKeys;
class MoneyWidget;
class ProgressMap;

// The hub between levels. It decides nothing: what it shows and what its buttons do are its IMainMenuSettings'.
class MainMenuScreen : public MainScreenBase {
public:
    static void Describe(Engine::Describer<MainMenuScreen>& type);

    void Initialize(std::shared_ptr<IScreenSettings> newSettings,
                    std::shared_ptr<IScreenStateEvents> stateEvents) override;

protected:
    void OnEnable() override;

    void PlayButton_OnClick() override { Tell(&IMainMenuSettings::OnPlayClicked); }
    virtual void SettingsButton_OnClick() { Tell(&IMainMenuSettings::OnSettingsClicked); }
    virtual void RouletteButton_OnClick() { Tell(&IMainMenuSettings::OnRouletteClicked); }
    virtual void FairButton_OnClick() { Tell(&IMainMenuSettings::OnBuilderClicked); }
    virtual void ShopButton_OnClick() { Tell(&IMainMenuSettings::OnShopClicked); }

    std::shared_ptr<IMainMenuSettings> settings;

private:
    void Tell(void (IMainMenuSettings::*clicked)()) const;

    // Set in the template; each may be left out
    Engine::Ref<MoneyWidget> moneyWidget;
    Engine::Ref<ProgressMap> progressMap;
    Engine::Ref<Engine::SceneObject> bonusPanel;
    Engine::Ref<MainMenuKeys> keys;
    Engine::Ref<Engine::Button> settingsButton, rouletteButton, fairButton, shopButton;
};

}  // namespace Kit
