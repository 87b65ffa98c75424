#pragma once
#include "engine/core/Subscriptions.h"
#include "engine/scene/Component.h"
#include "framework/contracts/Advertising.h"

namespace Engine {
class Button;
class CanvasGroup;
}  // namespace Engine

namespace Tambrel {

class CancellableRewardVideoButton;
class IGameEventService;
struct BossExtraTryResult;

// Offers one more toy to a player whose boss still stands. It can be answered once.
class BossExtraTryRequestPanel final : public Engine::Component {
public:
    static void Describe(Engine::Describer<BossExtraTryRequestPanel>& type);

private:
    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override { subscriptions.End(); }

    void OnExtraTryRequested();
    void OnVideoShown(CancellableRewardVideoButton& button, AdActionResultType result);
    void OnSkip();
    void OnFree();
    void RespondAndHide(const BossExtraTryResult& result);

    // Set in the template
    Engine::Ref<Engine::CanvasGroup> canvasGroup;
    Engine::Ref<CancellableRewardVideoButton> adsButton;
    Engine::Ref<Engine::Button> freeButton;

    IGameEventService* gameEventService = nullptr;
    Engine::Subscriptions subscriptions;
};

}  // namespace Tambrel
