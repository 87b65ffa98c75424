#pragma once
#include "engine/core/Event.h"
#include "engine/maths/Curve.h"
#include "engine/scene/Component.h"

namespace Engine {
class SceneObject;
}

namespace Tambrel {

class ICurrencyService;
class IGameEventService;
class KeyCollectedToast;
struct ShootGrindableHitInfo;

// The row of keys that the player holds. A key that was just hit flies to its place before it shows there.
class KeysProgressController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<KeysProgressController>& type);

private:
    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override { targetDestroyed.End(); }

    void OnTargetDestroyed(const ShootGrindableHitInfo& hit);
    void RunWorldKeyFlight(Engine::SceneObject& keyBox);
    void FlyToUi(Engine::Transform& worldKey);
    void RunKeyToast();

    void UpdateProgress();
    Engine::Transform* GetCurrentUiKey() const;  // of the newest key; null without any
    void ShowNewKey();

    // Set in the template
    std::vector<Engine::Ref<Engine::Transform>> uiKeys;
    Engine::Curve bounceCurve = Engine::Curve::Linear(0, 0, 1, 1);
    float targetBounceScale = 1.1f;
    float bounceDuration = 1;  // up and down
    Engine::Ref<KeyCollectedToast> keyToastTemplate;
    Engine::Ref<Engine::Transform> keyToastAnchor;

    ICurrencyService* currencyService = nullptr;
    IGameEventService* gameEventService = nullptr;
    Engine::Subscription targetDestroyed;
};

}  // namespace Tambrel
