#include "attractions/prizes/KeysPanel.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Image.h"
#include "engine/drawing/ParticleSystem.h"
#include "engine/tweens/Tweens.h"

#include <algorithm>

using namespace Engine;

namespace Kit {

void KeysPanel::Describe(Describer<KeysPanel>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(KeysPanel, canvasGroup, keyIcons, keyEffects, keysScaleUpCurve, keysScaleUpDuration,
                  keysScaleDownCurve, keysScaleDownDuration, keysTimeOffset, fadeInCurve, fadeInDuration, fadeOutCurve,
                  fadeOutDuration);
    type.AfterLoading(&KeysPanel::CheckSeconds);
}
ENGINE_REGISTER(KeysPanel);

void KeysPanel::CheckSeconds() {
    if (std::min({keysScaleUpDuration, keysScaleDownDuration, keysTimeOffset, fadeInDuration, fadeOutDuration}) < 0) {
        throw FormatError("A duration or offset can't be less than 0.");
    }
}

void KeysPanel::Show(int keysCount, Delegate<> callback) {
    Tweens::Kill(this);
    activeKeysCount = 0;
    currentKeysCount = keysCount;
    Reset();
    showing = ShowAnimation().Then([callback] { callback(); });
}

void KeysPanel::Hide(Delegate<> callback) {
    showing.Kill();
    hiding.Kill();
    hiding = HideAnimation().Then([this, callback] {
        Reset();
        callback();
    });
}

bool KeysPanel::TryHideLastKey() {
    showing.Kill(true);  // or a key that is still on its way would come after it was spent
    if (activeKeysCount < 1) return false;
    KeyScaleDownAnimation(*keyIcons[static_cast<size_t>(--activeKeysCount)]);
    return true;
}

void KeysPanel::Reset() {
    canvasGroup->alpha = 0;
    ResetKeys();
}

void KeysPanel::ResetKeys() {
    for (const Ref<Image>& key : keyIcons) {
        key->Owner().SetActive(true);
        key->Pose().SetLocalScale(Vector3(0));
    }
}

Sequence KeysPanel::ShowAnimation() {
    return Tweens::Sequence().Append(FadeInAnimation()).Append(KeysShowingAnimation()).Tagged(this);
}

Sequence KeysPanel::HideAnimation() {
    return Tweens::Sequence().Append(KeysHidingAnimation()).Append(FadeOutAnimation()).Tagged(this);
}

Tween KeysPanel::FadeInAnimation() {
    return Tweens::For(canvasGroup).FadeTo(1, fadeInDuration).Eased(fadeInCurve).Tagged(this);
}

Tween KeysPanel::FadeOutAnimation() {
    return Tweens::For(canvasGroup).FadeTo(0, fadeOutDuration).Eased(fadeOutCurve).Tagged(this);
}

Sequence KeysPanel::KeysShowingAnimation() {
    activeKeysCount = std::clamp(currentKeysCount, 0, static_cast<int>(keyIcons.size()));
    const Sequence keys = Tweens::Sequence().Tagged(this);
    for (size_t i = 0; i < static_cast<size_t>(activeKeysCount); ++i) {
        keys.Insert(keysTimeOffset * static_cast<float>(i), KeyScaleUpAnimation(*keyIcons[i]).Then([this, i] {
            if (i >= keyEffects.size() || !keyEffects[i]) return;
            keyEffects[i]->Play();
            OnKeyShown(static_cast<int>(i));
        }));
    }
    return keys;
}

Sequence KeysPanel::KeysHidingAnimation() {
    const Sequence keys = Tweens::Sequence().Tagged(this);
    for (float at = 0; activeKeysCount > 0; at += keysTimeOffset) {
        keys.Insert(at, KeyScaleDownAnimation(*keyIcons[static_cast<size_t>(--activeKeysCount)]));
    }
    return keys;
}

Tween KeysPanel::KeyScaleUpAnimation(Image& key) {
    return Tweens::For(key).ScaleTo(1, keysScaleUpDuration).Eased(keysScaleUpCurve).Tagged(this);
}

Tween KeysPanel::KeyScaleDownAnimation(Image& key) {
    return Tweens::For(key).ScaleTo(0, keysScaleDownDuration).Eased(keysScaleDownCurve).Tagged(this);
}

}  // namespace Kit
