#pragma once
#include "engine/core/Event.h"
#include "kit/items/IScreenSettings.h"

namespace Kit {

class IProgressMapDelegate;

// What the main menu shows, and what its buttons do.
class IMainMenuSettings : public IScreenSettings {
public:
    virtual void OnPlayClicked() = 0;
    virtual int GetCurrencyAmount() const = 0;
    virtual int KeysCount() const = 0;
    virtual bool IsBonusLevel() const = 0;
    virtual bool IsRouletteAvailable() const = 0;
    virtual std::shared_ptr<IProgressMapDelegate> ProgressMapDelegate() const = 0;  // may be null
    virtual void OnRouletteClicked() = 0;
    virtual void OnBuilderClicked() = 0;
    virtual void OnSettingsClicked() = 0;
    virtual void OnShopClicked() = 0;
};

// Unless the game says otherwise, money and keys are the statistics manager's, and none without one.
class MainMenuSettings final : public IMainMenuSettings {
public:
    void OnPlayClicked() override { onPlayClicked(); }
    int GetCurrencyAmount() const override;
    int KeysCount() const override;
    bool IsBonusLevel() const override { return isBonusLevel && isBonusLevel(); }
    bool IsRouletteAvailable() const override { return !isRouletteAvailable || isRouletteAvailable(); }
    std::shared_ptr<IProgressMapDelegate> ProgressMapDelegate() const override { return progressMapDelegate; }
    void OnRouletteClicked() override { onRouletteClicked(); }
    void OnBuilderClicked() override { onBuilderClicked(); }
    void OnSettingsClicked() override { onSettingsClicked(); }
    void OnShopClicked() override { onShopClicked(); }

    Engine::Delegate<> onPlayClicked, onRouletteClicked, onBuilderClicked, onSettingsClicked, onShopClicked;
    std::function<int()> getCurrencyAmount, keysCount;
    std::function<bool()> isBonusLevel, isRouletteAvailable;
    std::shared_ptr<IProgressMapDelegate> progressMapDelegate;
};

}  // namespace Kit
