#include "ui/screens/hud/KeysProgressController.h"

#include "engine/drawing/Camera.h"
#include "engine/drawing/ParticleSystem.h"
#include "engine/scene/TreeCopy.h"
#include "engine/tweens/Tweens.h"
#include "game/flow/GameManager.h"
#include "game/meta/sounds/ScreenSounds.h"
#include "game/meta/targets/TargetDef.h"
#include "game/services/ServicesHub.h"
#include "game/services/events/GameEvents.h"
#include "game/services/player/ICurrencyService.h"
#include "ui/screens/hud/KeyBoxContainer.h"
#include "ui/screens/hud/KeyCollectedToast.h"

using namespace Engine;

namespace Tambrel {

void KeysProgressController::Describe(Describer<KeysProgressController>& type) {
    type.Base<Component>();
    type.Field("uiKeys", &KeysProgressController::uiKeys);
    type.Field("bounceCurve", &KeysProgressController::bounceCurve);
    type.Field("targetBounceScale", &KeysProgressController::targetBounceScale);
    type.Field("bounceDuration", &KeysProgressController::bounceDuration);
    type.Field("keyToastTemplate", &KeysProgressController::keyToastTemplate);
    type.Field("keyToastAnchor", &KeysProgressController::keyToastAnchor);
}
ENGINE_REGISTER(KeysProgressController);

void KeysProgressController::OnWake() {
    currencyService = &ServicesHub::Instance().CurrencyService();
    gameEventService = &ServicesHub::Instance().GameEventService();
    Owner().Add<KeySoundController>();
}

void KeysProgressController::OnEnable() {
    UpdateProgress();
    targetDestroyed =
        gameEventService->ShootEvents.TargetDestroyed.Subscribe({this, &KeysProgressController::OnTargetDestroyed});
}

void KeysProgressController::UpdateProgress() {
    const int keys = currencyService->GetKeys();
    for (size_t i = 0; i < uiKeys.size(); ++i) uiKeys[i]->Owner().SetActive(static_cast<int>(i) < keys);
}

Transform* KeysProgressController::GetCurrentUiKey() const {
    const int place = std::min(currencyService->GetKeys(), static_cast<int>(uiKeys.size()));
    return place > 0 ? uiKeys[static_cast<size_t>(place) - 1].Get() : nullptr;
}

// The player has the key already: the result service hears of the hit first.
void KeysProgressController::OnTargetDestroyed(const ShootGrindableHitInfo& hit) {
    if (hit.TargetDef->KeysReward() <= 0) return;
    if (hit.TargetDef->TargetType() == TargetType::Surprise_Key) RunKeyToast();
    else RunWorldKeyFlight(hit.TargetDef->Owner());
}

// The key rises out of the broken box, turns once and flies to its place on the screen.
void KeysProgressController::RunWorldKeyFlight(SceneObject& keyBox) {
    auto* container = keyBox.Get<KeyBoxContainer>();
    if (!container) throw InvalidOperation("There is no KeyBoxContainer on " + keyBox.Path() + ".");
    gameEventService->KeyEvents.KeyBoxDestroyed.Raise();

    Transform& key = *container->key;
    key.SetParent(keyBox.Pose().Parent());
    const Ref<ParticleSystem> sparkle = container->keyVfx;
    const Vector3 above = key.Position() + Vector3(0, 3.1f, 5);
    Tweens::Sequence()
        .Append(Tweens::For(key).MoveTo(above, 0.5f).Eased(Ease::InCubic))
        .Join(Tweens::For(key).LocalRotateTo(Vector3(0), 0.5f).Eased(Ease::InCubic))
        .AppendCallback([sparkle] {
            if (sparkle) sparkle->Play();
        })
        .Append(Tweens::For(key).ScaleTo(0.5f, 1).Eased(Ease::InCubic))
        .Join(Tweens::For(key).LocalSpinTo({0, 360, 0}, 1).Eased(Ease::InCubic))
        .AppendCallback([this, key = Ref(&key)] {
            gameEventService->KeyEvents.KeyFlying.Raise();
            if (key) FlyToUi(*key);
        })
        .Tagged(this);
}

void KeysProgressController::FlyToUi(Transform& worldKey) {
    const GameManager& game = *GameManager::Instance();
    const Vector3 onScreen = game.GuiCamera().WorldToViewport(GetCurrentUiKey()->Position());
    Tweens::Sequence()
        .Append(Tweens::For(worldKey).ScaleTo(0, 0.5f))
        .Join(Tweens::For(worldKey).LocalSpinTo({0, 180, 0}, 0.5f))
        .Join(Tweens::For(worldKey).MoveTo(game.GameCamera().ViewportToWorld(onScreen), 0.5f))
        .AppendCallback([this, key = Ref(&worldKey)] {
            gameEventService->KeyEvents.KeyCollected.Raise();
            if (key) key->Owner().Destroy();
            ShowNewKey();
        })
        .Tagged(this);
}

void KeysProgressController::RunKeyToast() {
    if (!keyToastAnchor) throw InvalidOperation("The key's toast has no place: keyToastAnchor.");
    auto& toast = Instantiate(*keyToastTemplate, keyToastAnchor.Get());
    toast.Run(*GetCurrentUiKey())
        .AppendCallback([this, &toast] {
            toast.Owner().Destroy();
            ShowNewKey();
        })
        .Tagged(toast);
}

void KeysProgressController::ShowNewKey() {
    UpdateProgress();
    const Vector3 largest = Pose().LocalScale() * targetBounceScale;
    Tweens::For(GetCurrentUiKey())
        .ScaleTo(largest, bounceDuration * 0.5f)
        .Eased(bounceCurve)
        .Looped(2, TweenLoops::Yoyo)
        .Tagged(this);
}

}  // namespace Tambrel
