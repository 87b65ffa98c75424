#include "ui/screens/map/ProgressMap.h"

#include "engine/canvas/Image.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/TreeCopy.h"
#include "engine/text/Label.h"
#include "engine/tweens/Tweens.h"
#include "game/assets/ProgressMapAssets.h"
#include "kit/widgets/MapAnimations.h"
#include "services/ServicesHub.h"
#include "services/assets/CopyOfTemplate.h"
#include "services/assets/IAssetServices.h"
#include "services/assets/Paths.h"
#include "services/data/levels/LevelDataInterfaces.h"
#include "services/levels/ILevelService.h"
#include "services/player/IPlayerDataService.h"

using namespace Engine;

namespace Tambrel {

void ProgressMapItem::Describe(Describer<ProgressMapItem>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(ProgressMapItem, iconImage, levelLabel);
}
ENGINE_REGISTER(ProgressMapItem);

void ProgressMapItem::Initialize(int level, std::shared_ptr<Picture> icon, float delay) {
    if (iconImage) iconImage->SetSprite(std::move(icon));
    if (levelLabel) levelLabel->SetText(std::to_string(level));
    Kit::PopInMapMarker(Owner(), delay);
}

ENGINE_REGISTER(ProgressMapItemIconBounce);

void ProgressMapItemIconBounce::OnWake() {
    constexpr float seconds = 2.0f / 3;
    Tweens::Sequence()
        .Append(Tweens::For(this).ScaleTo(1.2f, seconds).Eased(Ease::OutQuad))
        .Append(Tweens::For(this).ScaleTo(1, seconds).Eased(Ease::InQuad))
        .Endless()
        .Tagged(this);
}

void ProgressMap::Describe(Describer<ProgressMap>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(ProgressMap, background, container);
}
ENGINE_REGISTER(ProgressMap);

void ProgressMap::OnStart() {
    Kit::PopInMapBackground(*background).AppendCallback([this] { AddItems(); }).Tagged(Pose());
}

void ProgressMap::AddItems() {
    constexpr int visibleItemsCount = 10;
    constexpr float itemAppearDelay = 0.025f;

    const LevelGroups& groups = ServicesHub::Instance().LevelService().LevelGroups();
    const int level = ServicesHub::Instance().PlayerDataService().CurrentLevel();
    const int current = groups.GetLevelIndex(level);
    const int first = current / visibleItemsCount * visibleItemsCount;
    const int end = std::min(first + visibleItemsCount, groups.GetLevelsCount());
    for (int i = first; i < end; ++i) {
        AddItem(i, current, level + i - current, static_cast<float>(i - first) * itemAppearDelay);
    }
}

void ProgressMap::AddItem(int index, int current, int level, float delay) {
    const ProgressMapAssetService& assets = ServicesHub::Instance().AssetServices().ProgressMap();
    const LevelInfo& info = ServicesHub::Instance().LevelService().LevelGroups().GetLevelInfoByIndex(index);
    const ProgressMapItemState state = index < current    ? ProgressMapItemState::Complete
                                       : index == current ? ProgressMapItemState::Current
                                                          : ProgressMapItemState::Incomplete;
    std::shared_ptr<Picture> icon;
    if (IsBonus(info.LevelType)) {
        icon = assets.LoadBonusIcon(info.LevelData()->CommonLevelData().environmentType);
    } else if (info.LevelType == LevelType::Boss) {
        icon = assets.LoadBossIcon(dynamic_cast<const IBossLevelData&>(*info.LevelData()).GetBossTargetType());
    }
    const ProgressMapItem* item = assets.LoadItem(info.LevelType, state);
    if (!item) RaiseForMissingTemplate<ProgressMapItem>(Paths::ProgressMap::GetItem(info.LevelType, state));
    Instantiate(*item, container.Get()).Initialize(level, icon, delay);
}

}  // namespace Tambrel
