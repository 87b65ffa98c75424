#pragma once
#include "engine/core/Event.h"
#include "engine/drawing/ParticleSystem.h"
#include "engine/maths/Curve.h"
#include "engine/scene/Component.h"
#include "engine/tweens/Tweens.h"

namespace Tambrel {

class ICurrencyService;
class IGameEventService;
class KeyCollectedToast;
struct ShootGrindableHitInfo;

// The key inside a target that breaks.
class KeyBoxContainer final : public Engine::Component {
public:
    static void Describe(Engine::Describer<KeyBoxContainer>& type);

    Engine::Transform& Key() const { return *key; }
    Engine::ParticleSystem* KeyVfx() const { return keyVfx.Get(); }

private:
    Engine::Ref<Engine::Transform> key;
    Engine::Ref<Engine::ParticleSystem> keyVfx;  // while it shows itself
};

// The row of keys that the player holds. A key that was just hit flies to its place before it shows there.
class KeysProgressController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<KeysProgressController>& type);

    void UpdateProgress();
    Engine::Transform* GetCurrentUiKey() const;  // of the newest key; null without any

    // The key of a box: it rises, turns once and flies to its place on the screen.
    void RunWorldKeyFlight(const ShootGrindableHitInfo& hit);
    Engine::Sequence KeyIntroductionAnimation(Engine::Transform& worldKey, Engine::ParticleSystem* targetVfx);
    void PlayAnimation(Engine::Transform& worldKey, Engine::ParticleSystem* targetVfx, Engine::Delegate<> onFinish);

    // A plain key: it pops up on a card. One card at a time.
    void RunKeyToast();
    void DisposeKeyToast();

    // The newest key bounces. An error without any.
    Engine::Tween UiKeyBounceAnimation(Engine::Delegate<> onPeak = {}, Engine::Delegate<> onComplete = {});

private:
    void OnWake() override;
    void OnEnable() override;
    void OnDestroy() override { DisposeKeyToast(); }

    void OnTargetDestroyed(const ShootGrindableHitInfo& hit);
    void FlyToUi(Engine::Transform& worldKey, Engine::Delegate<> onFinish);
    Engine::Transform& NewestUiKey() const;

    // Set in the template
    std::vector<Engine::Ref<Engine::Transform>> uiKeys;
    // Templates may hold these four, but the key's flight has its own timing.
    Engine::Curve flyingMoveCurve = Engine::Curve::Linear(0, 0, 1, 1);
    Engine::Curve flyingScaleCurve = Engine::Curve::Linear(0, 0, 1, 1);
    float targetScale = 0.1f;
    float flyingDuration = 1;
    Engine::Curve bounceCurve = Engine::Curve::Linear(0, 0, 1, 1);
    float targetBounceScale = 1.1f;
    float bounceDuration = 1;  // up and down
    Engine::Ref<KeyCollectedToast> keyToastTemplate;
    Engine::Ref<Engine::Transform> keyToastAnchor;

    ICurrencyService* currencyService = nullptr;
    IGameEventService* gameEventService = nullptr;
    Engine::Ref<KeyCollectedToast> keyToast;
};

}  // namespace Tambrel
