#include "ui/framework/FadePanel.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/scene/SceneObject.h"
#include "engine/tweens/Tweens.h"
#include "services/SceneRoots.h"
#include "services/assets/CopyOfTemplate.h"
#include "services/assets/Paths.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(FadePanel);

FadePanel& FadePanel::CreateAndRun(float fadeDuration) {
    auto& panel = CopyOfTemplate<FadePanel>(Paths::Screens::FadePanel, SceneRoots::Instance().LateGui.Get());
    panel.Run(fadeDuration);
    return panel;
}

void FadePanel::Run(float fadeDuration) {
    auto* group = Get<CanvasGroup>();
    group->alpha = 0;
    Tweens::Sequence()
        .Append(Tweens::For(group).FadeTo(1, fadeDuration))
        .AppendCallback([this] { FadeInFinished.Raise(*this); })
        .Append(Tweens::For(group).FadeTo(0, fadeDuration))
        .AppendCallback([this] { FadeOutFinished.Raise(*this); })
        .Tagged(this);
}

}  // namespace Tambrel
