#pragma once
#include "services/screens/AnnouncerEmotionType.h"
#include "ui/screens/announcer/AnnouncerPanel.h"
#include "ui/screens/announcer/RandomToastRoots.h"
#include "ui/screens/announcer/ToastPoolCache.h"

#include <span>

namespace Engine {
class SceneObject;
}

namespace Tambrel {

class AnnouncerAssetService;
class IUaService;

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
