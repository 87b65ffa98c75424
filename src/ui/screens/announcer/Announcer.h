#pragma once
#include "engine/core/Dictionary.h"
#include "ui/screens/announcer/AnnouncerEmotionType.h"
#include "ui/screens/announcer/AnnouncerPanel.h"
#include "ui/screens/announcer/ToastPool.h"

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
    ~Announcer();

    void ShowEmotion(AnnouncerEmotionType emotion, ToastType toastType);
    void ShowRandomEmotion(bool isPositive, ToastType toastType);
    void RemoveEmotion();  // what was shown last

    static std::span<const AnnouncerEmotionType> NegativeEmotions();
    static std::span<const AnnouncerEmotionType> PositiveEmotions();

private:
    ToastPool* PoolFor(ToastType type);
    const AnnouncerPanel& ChoosePanel() const;  // a free one, if there is any
    void AddEmotionIcon(AnnouncerEmotionType emotion, Engine::Transform& container);

    const AnnouncerAssetService& assets;
    IUaService& uaService;
    std::vector<Engine::Ref<AnnouncerPanel>> panels;
    Engine::Dictionary<ToastType, std::unique_ptr<ToastPool>> pools;  // made when first needed
    ToastPool* latestPool = nullptr;
    Engine::Ref<Engine::SceneObject> emotionIcon;
};

}  // namespace Tambrel
