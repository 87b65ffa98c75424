#pragma once
#include "game/GameStateType.h"
#include "services/inventory/InventoryItem.h"

#include <optional>
#include <set>

namespace Engine {
class Button;
}

namespace Tambrel {

struct ShopItem;

// The side of the robot that likes new things: it takes the wheel's free spin and all hits on the strength machine,
// buys what it can afford, and chooses a toy that it hasn't played with yet.
class Shopper {
public:
    // With neither of the two it waits.
    struct Move {
        Engine::Button* button = nullptr;
        float swipe = 0;  // share of the screen's width, to the right
    };

    std::optional<Move> Decide(GameStateType state);  // none: it has no wish here
    void NoticeToy(GrindableType toy);                // it is playing with this one

private:
    std::optional<Move> InMenu();
    std::optional<Move> InShop();
    static std::optional<Move> AtTheWheel();
    static std::optional<Move> AtTheMachine();
    static std::optional<Move> AtTheStall();
    static Move Choose(const ShopItem& toy);
    const ShopItem* FindToyToTry() const;  // null while the chosen one is still new to it

    std::set<GrindableType> tried;
    int lastVisit = 0;  // the level before which it went shopping: once is enough
};

}  // namespace Tambrel
