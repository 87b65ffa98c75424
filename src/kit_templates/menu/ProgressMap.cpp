#include "kit_templates/menu/ProgressMap.h"

#include "engine/canvas/Image.h"
#include "engine/scene/TreeCopy.h"
#include "kit/widgets/MapAnimations.h"

using namespace Engine;

namespace Kit {

void ProgressMapDataDelegate::Describe(Describer<ProgressMapDataDelegate>& type) {
    type.Base<DataAsset>();
    ENGINE_FIELDS(ProgressMapDataDelegate, LevelsData, LevelStatesData, FirstLevelIndexData, CurrentLevelIndexData);
}
ENGINE_REGISTER(ProgressMapDataDelegate);

void ProgressMapItem::Describe(Describer<ProgressMapItem>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(ProgressMapItem, iconImage);
}
ENGINE_REGISTER(ProgressMapItem);

void ProgressMapItem::Initialize(std::shared_ptr<Picture> icon, float animationDelay) {
    if (iconImage) iconImage->SetSprite(std::move(icon));
    PlayAppearAnimation(animationDelay);
}

Sequence ProgressMapItem::PlayAppearAnimation(float delay) { return PopInMapMarker(Owner(), delay); }

void ProgressMap::Describe(Describer<ProgressMap>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(ProgressMap, background, container, VisibleItemsCount, ItemAppearDelay, IsAutoplayOn, ProgressData);
}
ENGINE_REGISTER(ProgressMap);

IProgressMapDelegate* ProgressMap::Delegate() const { return ProgressData ? ProgressData.get() : dataDelegate.get(); }

void ProgressMap::OnStart() {
    if (IsAutoplayOn && Delegate()) Play();
}

void ProgressMap::Play() {
    // One that is under way would add a second set of markers, and its half-faded colour would become the goal.
    backgroundAnimation.Kill(true);
    for (ProgressMapItem* item : container->Owner().GetAllBelow<ProgressMapItem>(true)) item->Owner().Destroy();
    backgroundAnimation = PopInMapBackground(*background).Tagged(Pose()).Then([this] { OnAnimationComplete(); });
}

void ProgressMap::OnAnimationComplete() {
    const IProgressMapDelegate* levels = Delegate();
    if (!levels) return;
    for (int i = 0; i < VisibleItemsCount; ++i) {
        AddItem(*levels, levels->FirstLevelIndex() + i, ItemAppearDelay * static_cast<float>(i));
    }
}

void ProgressMap::AddItem(const IProgressMapDelegate& levels, int level, float delay) {
    if (level < 0 || level >= std::ssize(levels.Levels())) return;
    const int kind = levels.Levels()[level];
    if (kind < 0 || kind >= std::ssize(levels.LevelStates())) return;

    const ProgressMapData& look = levels.LevelStates()[kind];
    const int current = levels.CurrentLevelIndex();
    const Ref<SceneObject>& marker = level == current  ? look.CurrentState
                                     : level > current ? look.IncompleteState
                                                       : look.CompleteState;
    if (!marker) return;
    if (auto* item = Instantiate(*marker, container.Get()).GetBelow<ProgressMapItem>()) {
        item->Initialize(look.StateIcon, delay);
    }
}

}  // namespace Kit
