#pragma once
#include "engine/core/DateTime.h"
#include "engine/core/Event.h"
#include "kit/items/IScreenSettings.h"
#include "kit_templates/roulette/RouletteReward.h"

namespace Kit {

// What is on the wheel, how often that changes, and how the game hears of a win.
class IRouletteSettings : public IScreenSettings {
public:
    virtual RouletteRewardList RouletteRewards() const = 0;
    virtual Engine::TimeSpan RouletteUpdateInterval() const = 0;  // a wheel without one is never refreshed
    virtual RouletteRewardList NextRouletteRewards() = 0;         // when a period ends while the wheel is shown
    virtual int GetCurrency() const = 0;
    virtual void OnRewardClaimed(const RouletteReward& reward) = 0;
    virtual void OnScreenHide() = 0;
};

// Unless the game says otherwise, the money is the statistics manager's and the rewards stay the same.
class RouletteSettings final : public IRouletteSettings {
public:
    RouletteRewardList RouletteRewards() const override { return rouletteRewards; }
    Engine::TimeSpan RouletteUpdateInterval() const override { return rouletteUpdateInterval; }
    RouletteRewardList NextRouletteRewards() override;
    int GetCurrency() const override;
    void OnRewardClaimed(const RouletteReward& reward) override { onRewardClaimed(reward); }
    void OnScreenHide() override { onScreenHide(); }

    RouletteRewardList rouletteRewards;
    Engine::TimeSpan rouletteUpdateInterval{};
    std::function<RouletteRewardList()> nextRouletteRewards;
    std::function<int()> getCurrency;
    Engine::Delegate<const RouletteReward&> onRewardClaimed;
    Engine::Delegate<> onScreenHide;
};

}  // namespace Kit
