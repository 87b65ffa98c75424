#pragma once
#include "engine/scene/Component.h"
#include "services/screens/ScreenType.h"
#include "ui/screens/announcer/Toasts.h"

#include <span>

namespace Engine {
class SceneObject;
}

namespace Tambrel {

class AnnouncerAssetService;
class IUaService;

// A place on the screen where the announcer may appear.
class AnnouncerPanel final : public Engine::Component {
public:
    static void Describe(Engine::Describer<AnnouncerPanel>& type);

    Engine::Ref<Engine::Transform> IconContainer;   // for the face
    Engine::Ref<Engine::Transform> ToastContainer;  // for the words
};

// Comments on the play: a face, and a few words beside it, in one of several places. Gone with it.
class Announcer {
public:
    Announcer(const AnnouncerAssetService& assets, IUaService& uaService,
              std::vector<Engine::Ref<AnnouncerPanel>> panels);
    ~Announcer() { Clean(); }

    void ShowEmotion(AnnouncerEmotionType emotion, ToastType toastType);
    void ShowRandomEmotion(bool isPositive, ToastType toastType);

    Engine::Transform* AddToast(ToastType toastType);  // where it shows; null without words for the occasion
    void AddEmotionIcon(AnnouncerEmotionType emotion, Engine::Transform& container);

    // What was shown last: the face, the words, both.
    void RemoveEmotionIcon();
    void RemoveToast();
    void RemoveEmotion();
    void Clean();  // all that it shows

    static std::span<const AnnouncerEmotionType> NegativeEmotions();
    static std::span<const AnnouncerEmotionType> PositiveEmotions();

private:
    const AnnouncerAssetService& assets;
    IUaService& uaService;
    std::vector<Engine::Ref<AnnouncerPanel>> panels;
    RandomToastRoots randomToastRoots;
    ToastPoolCache<ToastType> toastPoolCache{ToastPoolFactory::Create};
    std::shared_ptr<ToastPool> toastPool;  // that spoke last
    Engine::Ref<Engine::SceneObject> emotionIcon;
};

}  // namespace Tambrel
