#pragma once
#include "engine/core/Event.h"
#include "engine/maths/Curve.h"
#include "engine/scene/Component.h"
#include "engine/tweens/Tween.h"

#include <vector>

namespace Engine {
class CanvasGroup;
class Image;
class ParticleSystem;
}  // namespace Engine

namespace Kit {

// The kit's; the game's own is in ui/screens/chests/.
// The row of keys below the chests. It only shows them: what the player has is somebody else's to count.
class KeysPanel : public Engine::Component {
public:
    static void Describe(Engine::Describer<KeysPanel>& type);

    // Each takes over from whatever is under way, whose callback is forgotten.
    void Show(int keysCount, Engine::Delegate<> callback);  // as many as there are icons
    void Hide(Engine::Delegate<> callback);

    bool TryHideLastKey();  // false when none is shown
    bool TrySpendKey() { return TryHideLastKey(); }

    void Reset();  // nothing is seen
    void ResetKeys();

protected:
    virtual void OnKeyShown(int) {}  // which one, as its effect plays

private:
    void CheckSeconds();

    Engine::Sequence ShowAnimation();
    Engine::Sequence HideAnimation();
    Engine::Tween FadeInAnimation();
    Engine::Tween FadeOutAnimation();
    Engine::Sequence KeysShowingAnimation();
    Engine::Sequence KeysHidingAnimation();
    Engine::Tween KeyScaleUpAnimation(Engine::Image& key);
    Engine::Tween KeyScaleDownAnimation(Engine::Image& key);

    // Set in the template
    Engine::Ref<Engine::CanvasGroup> canvasGroup;
    std::vector<Engine::Ref<Engine::Image>> keyIcons;
    std::vector<Engine::Ref<Engine::ParticleSystem>> keyEffects;  // may be fewer
    Engine::Curve keysScaleUpCurve, keysScaleDownCurve, fadeInCurve, fadeOutCurve;
    float keysScaleUpDuration = 0.3f, keysScaleDownDuration = 0.3f, keysTimeOffset = 0.1f;
    float fadeInDuration = 0.15f, fadeOutDuration = 0.15f;

    int activeKeysCount = 0;   // shown
    int currentKeysCount = 0;  // asked for
    Engine::Sequence showing, hiding;
};

}  // namespace Kit
