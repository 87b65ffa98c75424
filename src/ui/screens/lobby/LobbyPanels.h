#pragma once
#include "engine/core/Subscriptions.h"
#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Image;
}  // namespace Engine

// The two panels that open over the lobby. Each destroys itself when it has closed.

namespace Tambrel {

class IGameEventService;
class LobbyAssetService;
class ScreenAnimations;

// Presents what the player has bought. The item comes into the room when this has gone.
class LobbyItemUnlockedPanel final : public Engine::Component {
public:
    static void Describe(Engine::Describer<LobbyItemUnlockedPanel>& type);

    static LobbyItemUnlockedPanel& Create(const std::string& itemId);
    void Initialize(const std::string& itemId);

private:
    void OnWake() override;
    void Close();

    // Set in the template
    Engine::Ref<Engine::Image> itemIconImage;
    Engine::Ref<Engine::Button> okButton;
    Engine::Ref<ScreenAnimations> screenAnimations;

    const LobbyAssetService* lobbyAssetService = nullptr;
    IGameEventService* gameEventService = nullptr;
    std::string unlockedItemId;
    Engine::Subscription click;
};

// Invites the player to buy. Both of its buttons only close it: buying is done in the lobby.
class LobbyUnlockWelcomePanel final : public Engine::Component {
public:
    static void Describe(Engine::Describer<LobbyUnlockWelcomePanel>& type);

    static LobbyUnlockWelcomePanel& Create();

private:
    void OnEnable() override;
    void OnDisable() override { clicks.End(); }
    void Close();

    // Set in the template
    Engine::Ref<Engine::Button> buyButton, noThanksButton;
    Engine::Ref<ScreenAnimations> screenAnimations;

    Engine::Subscriptions clicks;
};

}  // namespace Tambrel
