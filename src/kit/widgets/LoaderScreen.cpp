/*
 * Lays the splash picture over a black backdrop of the screen's size and later fades both
 * together. Hide ends in OnComplete, which switches both images off before it raises OnLoaderHide.
 * The splash helper is made on first use and kept for the unloading.
 */
#include "kit/widgets/LoaderScreen.h"

#include "device/splash/SplashHelper.h"
#include "engine/app/Application.h"
#include "engine/canvas/LayoutElement.h"
#include "engine/canvas/RawImage.h"
#include "engine/scene/SceneObject.h"
#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Kit {

void LoaderScreen::Describe(Describer<LoaderScreen>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(LoaderScreen, loaderImage, loaderLayoutElement, backImage, backLayoutElement, fadeDuration,
                  fadeCurve);
}
ENGINE_REGISTER(LoaderScreen);

void LoaderScreen::Show() {
    loaderImage->Owner().SetActive(true);
    loaderImage->SetTexture(SplashHelper().LoadSplash());
    // A fade leaves the alpha at 0, so both colours are set anew for another Show.
    loaderImage->colour = Colour::White;
    if (loaderImage->Texture()) loaderLayoutElement->preferred = SplashHelper().SplashSize();

    backImage->Owner().SetActive(true);
    backImage->colour = Colour::Black;
    backLayoutElement->preferred = Application::ScreenSize();
}

void LoaderScreen::Hide() {
    // Without a fade the event is raised within this call, so listeners must be added before it.
    if (fadeDuration <= 0) return OnComplete();
    Tweens::For(backImage).FadeTo(0, fadeDuration).Eased(fadeCurve);
    // Both fades last equally long, and only this one carries the callback, so OnComplete runs
    // once.
    Tweens::For(loaderImage).FadeTo(0, fadeDuration).Eased(fadeCurve).Then([this] { OnComplete(); });
}

void LoaderScreen::OnComplete() {
    backImage->Owner().SetActive(false);
    loaderImage->Owner().SetActive(false);
    OnLoaderHide.Raise();
}

// The splash stays loaded after Hide and is given back here, where the image may already be gone.
void LoaderScreen::OnDestroy() { SplashHelper().UnloadSplash(loaderImage ? loaderImage->Texture() : nullptr); }

Tambrel::ISplashHelper& LoaderScreen::SplashHelper() {
    if (!splashHelper) splashHelper = std::make_unique<Tambrel::SplashHelper>();
    return *splashHelper;
}

}  // namespace Kit
