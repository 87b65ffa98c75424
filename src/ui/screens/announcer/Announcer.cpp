#include "ui/screens/announcer/Announcer.h"

#include "engine/canvas/Image.h"
#include "engine/scene/SceneObject.h"
#include "engine/tweens/Tweens.h"
#include "framework/RandomPicks.h"
#include "services/assets/ScreenAssets.h"
#include "services/overrides/IUaService.h"

using namespace Engine;

namespace Tambrel {

void AnnouncerPanel::Describe(Describer<AnnouncerPanel>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(AnnouncerPanel, IconContainer, ToastContainer);
}
ENGINE_REGISTER(AnnouncerPanel);

std::span<const AnnouncerEmotionType> Announcer::NegativeEmotions() {
    using enum AnnouncerEmotionType;
    static constexpr AnnouncerEmotionType all[] = {Negative_00, Negative_01, Negative_02};
    return all;
}

std::span<const AnnouncerEmotionType> Announcer::PositiveEmotions() {
    using enum AnnouncerEmotionType;
    static constexpr AnnouncerEmotionType all[] = {Positive_00, Positive_01, Positive_02, Positive_03, Positive_04};
    return all;
}

static std::vector<Ref<Transform>> ToastContainersOf(const std::vector<Ref<AnnouncerPanel>>& panels) {
    std::vector<Ref<Transform>> containers;
    for (const Ref<AnnouncerPanel>& panel : panels) containers.push_back(panel->ToastContainer);
    return containers;
}

Announcer::Announcer(const AnnouncerAssetService& assets, IUaService& uaService,
                     std::vector<Ref<AnnouncerPanel>> panels)
    : assets(assets),
      uaService(uaService),
      panels(std::move(panels)),
      randomToastRoots(ToastContainersOf(this->panels)) {}

void Announcer::ShowRandomEmotion(bool isPositive, ToastType toastType) {
    ShowEmotion(RandomObject(isPositive ? PositiveEmotions() : NegativeEmotions()), toastType);
}

void Announcer::ShowEmotion(AnnouncerEmotionType emotion, ToastType toastType) {
    if (!uaService.Gui().AreAnnouncersEnabled()) return;
    const Transform* container = AddToast(toastType);
    for (const Ref<AnnouncerPanel>& panel : panels) {
        if (container && panel->ToastContainer == container) return AddEmotionIcon(emotion, *panel->IconContainer);
    }
}

Transform* Announcer::AddToast(ToastType toastType) {
    const std::shared_ptr<ToastPool> pool = toastPoolCache.TryGetPool(toastType);
    if (!pool) return nullptr;
    toastPool = pool;
    return &randomToastRoots.Show(pool);
}

void Announcer::AddEmotionIcon(AnnouncerEmotionType emotion, Transform& container) {
    SceneObject& icon = RectTransform::Create("Icon", &container);
    emotionIcon = &icon;
    auto& image = icon.Add<Image>();
    image.catchesTouches = false;
    image.SetSprite(assets.LoadEmotionIcon(emotion));
    image.SetNativeSize();
    Toast::AppearSequence(icon.Pose())
        .Append(Tweens::For(icon).ScaleTo(0, 0.3f))
        .AppendCallback([&icon] { icon.Destroy(); })
        .Tagged(icon);
}

void Announcer::RemoveEmotionIcon() {
    if (emotionIcon) emotionIcon->DestroyNow();
}

void Announcer::RemoveToast() {
    if (toastPool) randomToastRoots.Close(std::exchange(toastPool, nullptr));
}

void Announcer::RemoveEmotion() {
    RemoveEmotionIcon();
    RemoveToast();
}

void Announcer::Clean() {
    RemoveEmotion();
    toastPoolCache.DisposePools();
}

}  // namespace Tambrel
