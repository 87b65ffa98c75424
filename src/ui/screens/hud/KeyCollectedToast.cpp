#include "ui/screens/hud/KeyCollectedToast.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/drawing/ParticleSystem.h"
#include "engine/tweens/Tweens.h"
#include "ui/screens/announcer/Toasts.h"

using namespace Engine;

namespace Tambrel {

void KeyCollectedToast::Describe(Describer<KeyCollectedToast>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(KeyCollectedToast, keyRoot, scaleRoot, notScaledRoot, canvasGroup);
}
ENGINE_REGISTER(KeyCollectedToast);

void KeyCollectedToast::OnWake() {
    trailVfx = GetBelow<ParticleSystem>(true);
    if (!trailVfx) return;
    trailVfx->Stop();
    trailVfx->Clear();
}

Sequence KeyCollectedToast::Run(const Transform& uiKey) {
    return Toast::AppearSequence(*scaleRoot)
        .AppendCallback([this] {
            keyRoot->SetParent(notScaledRoot.Get());
            keyRoot->SetLocalScale(Vector3(1));
            if (trailVfx) trailVfx->Play();
        })
        .Append(Tweens::For(keyRoot).MoveTo(uiKey.Position(), 0.3f))
        .Join(Tweens::For(canvasGroup).FadeTo(0, 0.3f))
        .AppendCallback([this] { keyRoot->SetParent(scaleRoot.Get()); });
}

}  // namespace Tambrel
