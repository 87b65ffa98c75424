#pragma once
#include "ui/screens/hud/SingleButtonBounceResolver.h"

namespace Engine {
class Button;
class Label;
}  // namespace Engine

namespace Tambrel {

class ICurrencyService;
class IGameEventService;
class ILobbyUnlockService;
class IPlayerDataService;

// Shows the price of the lobby's next item, and buys it if there is a button beside it.
class LobbyNextItemBuyButton final : public Engine::Component {
public:
    static void Describe(Engine::Describer<LobbyNextItemBuyButton>& type);

    void RefreshPriceLabel();

private:
    void OnWake() override;
    void OnEnable() override;
    void Buy();

    Engine::Ref<Engine::Label> priceLabel;  // set in the template

    ILobbyUnlockService* lobbyUnlockService = nullptr;
    ICurrencyService* currencyService = nullptr;
    Engine::Ref<Engine::Button> button;
};

// Shows one of two twins: for when the tickets are enough, and for when they aren't. It stays away until the player
// can afford the first item.
class LobbyNextItemBuyButtonContainer final : public Engine::Component, public IButtonBounceProvider {
public:
    static void Describe(Engine::Describer<LobbyNextItemBuyButtonContainer>& type);
    static bool CanShowBuyButton(int level) { return level > 2; }

    void Refresh();

    bool IsBounceAvailable() const override { return Owner().IsActive() && IsBuyingAvailable(); }
    void SetBounceActive(bool isActive) override;

private:
    void OnWake() override;
    void OnEnable() override;
    void OnStart() override { Refresh(); }
    void OnUpdate() override;

    bool IsBuyingAvailable() const;
    void RefreshWithBounce();

    Engine::Ref<LobbyNextItemBuyButton> buyingAvailableButton, buyingNotAvailableButton;  // set in the template

    ILobbyUnlockService* lobbyUnlockService = nullptr;
    ICurrencyService* currencyService = nullptr;
    IGameEventService* gameEventService = nullptr;
    IPlayerDataService* playerDataService = nullptr;
    Engine::Ref<Engine::Animator> buttonAnimator;
    Engine::Ref<SingleButtonBounceResolver> buttonBounceResolver;
    int savedMoneyNow = 0;
};

}  // namespace Tambrel
