// The buttons of the start menu. Content alone names them.
#include "services/ServicesHub.h"
#include "services/events/GameEvents.h"
#include "services/fair/IFunFairDecorService.h"
#include "services/rewards/IRouletteService.h"
#include "services/shop/IShopService.h"
#include "ui/screens/hud/EntryButton.h"

using namespace Engine;

namespace Tambrel {

class ShopButton final : public EntryButton {
public:
    static void Describe(Describer<ShopButton>& type) { type.Base<EntryButton>(); }
    ShopButton() : EntryButton(GameStateType::Shop) {}

private:
    bool HasNews() const override {
        return !ServicesHub::Instance().ShopService().GetItemTypesUnlockWithMoneyAvailable().empty();
    }
    Subscription WhenNewsChange(Delegate<> onChange) override {
        return ServicesHub::Instance().GameEventService().CurrencyEvents.MoneyChanged.Subscribe(
            [onChange](int, int) { onChange(); });
    }
};
ENGINE_REGISTER(ShopButton);

class RouletteButton final : public EntryButton {
public:
    static void Describe(Describer<RouletteButton>& type) { type.Base<EntryButton>(); }
    RouletteButton() : EntryButton(GameStateType::Roulette) {}

private:
    bool IsUnlocked() const override { return ServicesHub::Instance().RouletteService().IsUnlocked(); }
    bool HasNews() const override { return ServicesHub::Instance().RouletteService().IsRouletteRefreshed(); }
    Subscription WhenNewsChange(Delegate<> onChange) override {
        return ServicesHub::Instance().GameEventService().RouletteEvents.Refreshed.Subscribe(onChange);
    }
};
ENGINE_REGISTER(RouletteButton);

class FunFairButton final : public EntryButton {
public:
    static void Describe(Describer<FunFairButton>& type) { type.Base<EntryButton>(); }
    FunFairButton() : EntryButton(GameStateType::FunFairFreeLook) {}

private:
    bool HasNews() const override { return ServicesHub::Instance().FunFairDecor().IsNewObjects(); }
};
ENGINE_REGISTER(FunFairButton);

}  // namespace Tambrel
