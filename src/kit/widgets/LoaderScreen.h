#pragma once
#include "device/splash/ISplashHelper.h"
#include "engine/core/Event.h"
#include "engine/maths/Curve.h"
#include "engine/scene/Component.h"

namespace Engine {
class LayoutElement;
class RawImage;
}  // namespace Engine

namespace Kit {

// The kit's; the game's own is in ui/framework/.
// Covers everything with the game's first picture while it starts.
class LoaderScreen : public Engine::Component {
public:
    static void Describe(Engine::Describer<LoaderScreen>& type);

    void Show();
    void Hide();  // fades away

    Engine::Event<> OnLoaderHide;  // it has faded away

private:
    void OnComplete();
    void OnDestroy() override;
    Tambrel::ISplashHelper& SplashHelper();

    // Set in the template
    Engine::Ref<Engine::RawImage> loaderImage, backImage;
    Engine::Ref<Engine::LayoutElement> loaderLayoutElement, backLayoutElement;  // size them, in pixels
    float fadeDuration = 0.5f;
    Engine::Curve fadeCurve = Engine::Curve::Linear(0, 0, 1, 1);

    std::unique_ptr<Tambrel::ISplashHelper> splashHelper;
};

}  // namespace Kit
