#include "robot/Shopper.h"

#include "engine/app/Application.h"
#include "engine/canvas/Button.h"
#include "engine/scene/Need.h"
#include "robot/Touchable.h"
#include "services/ServicesHub.h"
#include "services/player/IPlayerDataService.h"
#include "services/shop/IShopService.h"
#include "ui/screens/metashop/MetaShopRewardSlot.h"
#include "ui/screens/metashop/MetaShopScreen.h"
#include "ui/screens/powermeter/PowerMeterScreen.h"
#include "ui/screens/roulette/RouletteScreen.h"
#include "ui/screens/shop/ShopItemView.h"
#include "ui/screens/shop/ShopScreen.h"
#include "ui/screens/shop/ShopTabButtonHandler.h"

using namespace Engine;

namespace Tambrel {

namespace {

Button* TouchableAt(const Transform& screen, const std::string& path) {
    const Transform* pose = screen.Find(path);
    Button* button = pose ? pose->Get<Button>() : nullptr;
    return button && CanBeTouched(*button) ? button : nullptr;
}

// It has no patience with a button that waits for a video.
std::optional<Shopper::Move> ForVideo(Button& button) {
    const Transform* waiting = button.Pose().Find("Content/Waiting");
    if (waiting && waiting->Owner().IsActive()) return std::nullopt;
    return Shopper::Move{&button};
}

const char* TabPath(InventoryItemType type) {
    switch (type) {
        case InventoryItemType::Cannon: return "Safe/Tabs/Cannons";
        case InventoryItemType::Grinder: return "Safe/Tabs/Grinders";
        case InventoryItemType::Target: return "Safe/Tabs/Targets";
        default: return "Safe/Tabs/Toys";
    }
}

}  // namespace

std::optional<Shopper::Move> Shopper::Decide(GameStateType state) {
    switch (state) {
        case GameStateType::Grinding: return InMenu();
        case GameStateType::Shop: return InShop();
        case GameStateType::Roulette: return AtTheWheel();
        case GameStateType::Result: {
            const std::optional<Move> move = AtTheMachine();
            return move ? move : AtTheStall();
        }
        default: return std::nullopt;
    }
}

void Shopper::NoticeToy(GrindableType toy) { tried.insert(toy); }

const ShopItem* Shopper::FindToyToTry() const {
    const IShopService& shop = ServicesHub::Instance().ShopService();
    const ShopItem* found = nullptr;
    for (const ShopItem* toy : shop.GetUnlockedItems(InventoryItemType::Grindable)) {
        if (tried.contains(toy->InventoryItem.AsGrindable())) continue;
        if (shop.IsItemSelected(*toy)) return nullptr;
        if (!found) found = toy;
    }
    return found;
}

std::optional<Shopper::Move> Shopper::InMenu() {
    ServicesHub& hub = ServicesHub::Instance();
    const int level = hub.PlayerDataService().CurrentLevel();
    if (level == lastVisit) return std::nullopt;
    if (hub.ShopService().GetItemTypesUnlockWithMoneyAvailable().empty() && !FindToyToTry()) return std::nullopt;

    const SceneObject* entry = SceneObject::Find("Shop");
    Button* button = entry ? entry->Get<Button>() : nullptr;
    if (!button || !CanBeTouched(*button)) return std::nullopt;
    lastVisit = level;
    return Move{button};
}

std::optional<Shopper::Move> Shopper::InShop() {
    const auto* screen = SceneObject::FindFirst<ShopScreen>();
    Button* close = screen ? TouchableAt(screen->Pose(), "Safe/Close") : nullptr;
    if (!close) return std::nullopt;  // something lies over the shop
    const auto* tab = NeedBelow<ShopTabsHandler>(*screen).CurrentTab();
    if (!tab) return Move{};

    ServicesHub& hub = ServicesHub::Instance();
    lastVisit = hub.PlayerDataService().CurrentLevel();
    const std::vector<InventoryItemType> affordable = hub.ShopService().GetItemTypesUnlockWithMoneyAvailable();
    const ShopItem* toy = FindToyToTry();
    if (affordable.empty() && !toy) return Move{close};

    const InventoryItemType wanted = affordable.empty() ? InventoryItemType::Grindable : affordable.front();
    if (tab->itemType != wanted) return Move{TouchableAt(screen->Pose(), TabPath(wanted))};
    return affordable.empty() ? Choose(*toy) : Move{TouchableAt(screen->Pose(), "Safe/OpenNew/Buy")};
}

Shopper::Move Shopper::Choose(const ShopItem& toy) {
    for (const ShopItemView* cell : SceneObject::FindAll<ShopItemView>()) {
        if (cell->Item() != &toy) continue;
        const float place = MiddleOf(cell->Owner()).x / Application::ScreenSize().x;
        if (place < 0 || place > 1) return {.swipe = place < 0 ? 0.3f : -0.3f};
        return {cell->GetBelow<Button>()};
    }
    return {};
}

std::optional<Shopper::Move> Shopper::AtTheWheel() {
    const auto* screen = SceneObject::FindFirst<RouletteScreen>();
    if (!screen || !TouchableAt(screen->Pose(), "Safe/Close")) return std::nullopt;
    if (Button* spin = TouchableAt(screen->Pose(), "Safe/Free")) return Move{spin};
    return screen->IsSpinning() ? std::optional(Move{}) : std::nullopt;
}

std::optional<Shopper::Move> Shopper::AtTheMachine() {
    const auto* screen = SceneObject::FindFirst<PowerMeterScreen>();
    if (!screen || !TouchableAt(screen->Pose(), "Safe/Close")) return std::nullopt;
    for (const char* path : {"Safe/Free", "Safe/Super/Button", "Safe/Mega/Button"}) {
        if (Button* hit = TouchableAt(screen->Pose(), path)) return ForVideo(*hit);
    }
    return screen->IsHitting() ? std::optional(Move{}) : std::nullopt;
}

std::optional<Shopper::Move> Shopper::AtTheStall() {
    const auto* screen = SceneObject::FindFirst<MetaShopScreen>();
    if (!screen) return std::nullopt;
    for (const MetaShopRewardSlot* slot : screen->Owner().GetAllBelow<MetaShopRewardSlot>()) {
        if (Button* buy = TouchableAt(slot->Pose(), "Price/Buy")) return Move{buy};
        if (Button* watch = TouchableAt(slot->Pose(), "Ads/Video/Button")) return ForVideo(*watch);
    }
    return std::nullopt;
}

}  // namespace Tambrel
