#include "ui/framework/LoaderScreen.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/Label.h"
#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Tambrel {

void LoaderScreen::Describe(Describer<LoaderScreen>& type) {
    type.Base<Component>();
    type.Field("cover", &LoaderScreen::cover);
    type.Field("errorLabel", &LoaderScreen::errorLabel);
    type.Field("fadeDuration", &LoaderScreen::fadeDuration);
    type.Field("fadeCurve", &LoaderScreen::fadeCurve);
}
ENGINE_REGISTER(LoaderScreen);

void LoaderScreen::Show() {
    Tweens::Kill(cover);
    cover->alpha = 1;
    cover->Owner().SetActive(true);
}

void LoaderScreen::Hide() {
    if (fadeDuration <= 0) return OnComplete();
    Tweens::For(cover).FadeTo(0, fadeDuration).Eased(fadeCurve).Then([this] { OnComplete(); });
}

void LoaderScreen::OnComplete() {
    cover->Owner().SetActive(false);
    OnLoaderHide.Raise();
}

void LoaderScreen::ShowError(const std::string& message) {
    errorLabel->SetText(message);
    errorLabel->Owner().SetActive(true);
}

}  // namespace Tambrel
