#pragma once
#include "engine/core/Event.h"
#include "kit/items/IScreenSettings.h"

namespace Engine {
class Picture;
}

namespace Kit {

// What collected stars lead to: nothing, the builder's next item, or something that the result screen unlocks itself.
enum class StarsRewardType { None = 0, Builder = 1, Content = 2 };

// The reward that the stars fill up, and its empty shape.
struct RewardImageSettings {
    std::shared_ptr<Engine::Picture> rewardImage, rewardBackImage;
};

// What a level has brought, what the stars are saved for, and how the game hears of what is collected.
class IResultUnlockSettings : public IScreenSettings {
public:
    virtual int CurrentStarsCount() const = 0;
    virtual int StarsReward() const = 0;             // of this level
    virtual int CurrentShapeStarsCount() const = 0;  // what the current reward costs
    virtual int NextShapeStarsCount() const = 0;     // and the one after it; 0 when there is none
    virtual int CoinsReward() const = 0;
    virtual Kit::RewardImageSettings RewardImageSettings() const = 0;
    virtual Kit::RewardImageSettings NextRewardImageSettings() const = 0;
    virtual int CoinsRewardMultiplier() const = 0;  // for a video
    virtual bool FirstShowStarsReward() const = 0;  // else the coins come first
    virtual Kit::StarsRewardType StarsRewardType() const = 0;
    virtual bool FillBuilderRewardSettings()
        const = 0;  // the screen asks the builder for the price, and shows a hammer
    virtual int GetCurrency() const = 0;
    virtual void OnGetStars(int count) = 0;  // negative when a reward is paid for
    virtual void OnGetCoins(int amount) = 0;
    virtual void OnRewardComplete() = 0;
    virtual void OnHide() = 0;
};

// Coins first, then stars for the builder. Unless the game says otherwise, the money is the statistics manager's.
// For another order or reward, derive from it.
class ResultUnlockSettings : public IResultUnlockSettings {
public:
    int CurrentStarsCount() const override { return currentStarsCount; }
    int StarsReward() const override { return starsReward; }
    int CurrentShapeStarsCount() const override { return currentShapeStarsCount; }
    int NextShapeStarsCount() const override { return nextShapeStarsCount ? nextShapeStarsCount() : 0; }
    int CoinsReward() const override { return coinsReward; }
    Kit::RewardImageSettings RewardImageSettings() const override { return rewardImageSettings; }
    Kit::RewardImageSettings NextRewardImageSettings() const override;
    int CoinsRewardMultiplier() const override { return coinsRewardMultiplier; }
    bool FirstShowStarsReward() const override { return false; }
    Kit::StarsRewardType StarsRewardType() const override { return Kit::StarsRewardType::Builder; }
    bool FillBuilderRewardSettings() const override { return true; }
    int GetCurrency() const override;
    void OnGetStars(int count) override { onGetStars(count); }
    void OnGetCoins(int amount) override;
    void OnRewardComplete() override { onRewardComplete(); }
    void OnHide() override { onHide(); }

    int currentStarsCount = 0, starsReward = 0, currentShapeStarsCount = 0;
    int coinsReward = 0, coinsRewardMultiplier = 0;
    Kit::RewardImageSettings rewardImageSettings;
    std::function<int()> nextShapeStarsCount, getCurrency;
    std::function<Kit::RewardImageSettings()> nextRewardImageSettings;
    Engine::Delegate<int> onGetStars, onGetCoins;
    Engine::Delegate<> onRewardComplete, onHide;
};

}  // namespace Kit
