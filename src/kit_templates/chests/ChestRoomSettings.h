#pragma once
#include "engine/core/Event.h"
#include "kit/items/IScreenSettings.h"

#include <any>

namespace Engine {
class Picture;
}

namespace Kit {

enum class ChestPrizeType { Regular = 0, Best = 1 };

struct ChestPrize {
    ChestPrize(ChestPrizeType chestPrizeType, std::shared_ptr<Engine::Picture> prizeSprite, int prizeValue,
               std::any prizeCustomData = {})
        : chestPrizeType(chestPrizeType),
          prizeSprite(std::move(prizeSprite)),
          prizeValue(prizeValue),
          prizeCustomData(std::move(prizeCustomData)) {}

    ChestPrizeType chestPrizeType;
    std::shared_ptr<Engine::Picture> prizeSprite;
    int prizeValue;            // an amount of what the picture shows; 0 for a single thing
    std::any prizeCustomData;  // the game's own, which it gets back with the prize
};

// What the room of nine chests gives away, and its way to the player's keys and money.
class IChestRoomSettings : public IScreenSettings {
public:
    virtual const std::vector<ChestPrize>& ChestPrizes() const = 0;  // nine with pictures, at most one of them the best
    virtual int BestPrizeOpenIndex() const = 0;                      // how many chests are opened before it, 0 to 8
    virtual int GetMoney() const = 0;
    virtual int GetKeys() const = 0;
    virtual void AddKeys(int count) = 0;  // or takes them
    virtual void OnClaimedCallback(const ChestPrize& prize) = 0;
    virtual void OnScreenHide() = 0;
};

// The keys are the statistics manager's, unless the game says otherwise.
class ChestRoomSettings final : public IChestRoomSettings {
public:
    ChestRoomSettings();

    const std::vector<ChestPrize>& ChestPrizes() const override { return chestPrizes; }
    int BestPrizeOpenIndex() const override { return bestPrizeOpenIndex; }
    int GetMoney() const override { return getMoney ? getMoney() : 0; }
    int GetKeys() const override { return getKeys(); }
    void AddKeys(int count) override { addKeys(count); }
    void OnClaimedCallback(const ChestPrize& prize) override { onClaimedCallback(prize); }
    void OnScreenHide() override { onScreenHide(); }

    std::vector<ChestPrize> chestPrizes;
    int bestPrizeOpenIndex = 0;
    std::function<int()> getMoney, getKeys;
    Engine::Delegate<int> addKeys;
    Engine::Delegate<const ChestPrize&> onClaimedCallback;
    Engine::Delegate<> onScreenHide;
};

}  // namespace Kit
