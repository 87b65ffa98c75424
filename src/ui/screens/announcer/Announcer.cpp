#include "ui/screens/announcer/Announcer.h"

#include "engine/canvas/Image.h"
#include "engine/scene/SceneObject.h"
#include "engine/tweens/Tweens.h"
#include "framework/RandomPicks.h"
#include "game/services/assets/ScreenAssets.h"
#include "game/services/overrides/IUaService.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

void AnnouncerPanel::Describe(Describer<AnnouncerPanel>& type) {
    type.Base<Component>();
    type.Field("IconContainer", &AnnouncerPanel::IconContainer);
    type.Field("ToastContainer", &AnnouncerPanel::ToastContainer);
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

Announcer::Announcer(const AnnouncerAssetService& assets, IUaService& uaService,
                     std::vector<Ref<AnnouncerPanel>> panels)
    : assets(assets), uaService(uaService), panels(std::move(panels)) {}

Announcer::~Announcer() {
    RemoveEmotion();
    for (const auto& [type, pool] : pools) pool->DisposeShowingToasts();
}

void Announcer::ShowRandomEmotion(bool isPositive, ToastType toastType) {
    ShowEmotion(RandomObject(isPositive ? PositiveEmotions() : NegativeEmotions()), toastType);
}

void Announcer::ShowEmotion(AnnouncerEmotionType emotion, ToastType toastType) {
    if (!uaService.Gui().AreAnnouncersEnabled()) return;
    ToastPool* pool = PoolFor(toastType);
    if (!pool) return;
    latestPool = pool;
    const AnnouncerPanel& panel = ChoosePanel();
    pool->Show(*panel.ToastContainer);
    AddEmotionIcon(emotion, *panel.IconContainer);
}

ToastPool* Announcer::PoolFor(ToastType type) {
    if (const auto* pool = pools.Find(type)) return pool->get();
    std::unique_ptr<ToastPool> pool = ToastPool::Create(type);
    return pool ? (pools[type] = std::move(pool)).get() : nullptr;
}

const AnnouncerPanel& Announcer::ChoosePanel() const {
    std::vector<Ref<AnnouncerPanel>> free = panels;
    std::erase_if(free, [&](const Ref<AnnouncerPanel>& panel) {
        const auto isShowing = [&](const auto& entry) { return entry.second->IsShowing(*panel->ToastContainer); };
        return std::ranges::any_of(pools, isShowing);
    });
    return *RandomObject(free.empty() ? panels : free);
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

void Announcer::RemoveEmotion() {
    if (emotionIcon) emotionIcon->DestroyNow();
    if (latestPool) std::exchange(latestPool, nullptr)->DisposeShowingToasts();
}

}  // namespace Tambrel
