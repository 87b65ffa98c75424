#include "game/shooting/targets/generation/SequenceTargetsFactoryBase.h"

#include "engine/core/Text.h"
#include "engine/scene/SceneObject.h"
#include "game/assets/PlayAssets.h"
#include "game/level/LevelAnchors.h"
#include "game/level/LevelController.h"
#include "game/shooting/targets/TargetDef.h"
#include "game/shooting/targets/generation/TargetRowPlan.h"
#include "game/shooting/targets/generation/TargetTypesPoolFactory.h"
#include "services/ServicesHub.h"
#include "services/abtests/AbTestData.h"
#include "services/assets/IAssetServices.h"
#include "services/data/DataHub.h"
#include "services/data/ShootingGalleryData.h"
#include "services/data/TargetsData.h"
#include "services/data/levels/LevelDataInterfaces.h"
#include "services/levels/ILevelService.h"
#include "services/player/IPlayerDataService.h"
#include "services/shop/IShopService.h"
#include "services/shop/ShopUnlockObserver.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

namespace {

void PlaceKey(TargetRowPlan& row, const std::vector<TargetType>& pool) {
    const int index = AbTestData::Instance().keyTargetIndex;
    if (index < 0) return row.PlaceKeyBoxAtEnd();
    std::vector<TargetType> before = DataHub::Targets().beforeKeyTargets;
    std::erase_if(before, [&](TargetType type) { return std::ranges::find(pool, type) == pool.end(); });
    row.PlaceKey(static_cast<size_t>(index), before);
}

// What the player unlocked since the last row; none of it counts before the first one.
void ShowNewTarget(TargetRowPlan& row) {
    static Ref<ShopUnlockObserver> unlocked;
    if (!unlocked) {
        unlocked = &ShopUnlockObserver::Create("StraightLineTargetsFactory");
        return;
    }
    if (!ServicesHub::Instance().LevelService().ActiveLevel()->LevelData().ShowsNewTarget()) return;
    const std::vector<ShopItem*> targets = unlocked->GetUnlockedItems(InventoryItemType::Target);
    if (!targets.empty()) row.Show(targets.front()->InventoryItem.AsTarget());
    unlocked->Clear();
}

}  // namespace

TargetsInfo SequenceTargetsFactoryBase::CreateTargets() {
    LevelController& level = *ServicesHub::Instance().LevelService().ActiveLevel();
    anchors = &level.GetAnchors();
    PrepareCreating();
    const EnvironmentType environment = level.LevelData().CommonLevelData().environmentType;
    const auto count = static_cast<size_t>(GetTargetsCount());
    const auto plan = GenerateTargets(TargetTypesPoolFactory::Create(environment), count);
    const auto make = [this, plan, count](size_t i) -> TargetDef& {
        TargetDef& target = CreateTarget(static_cast<int>(i), plan[i]);
        if (i + 1 == count) DisposeCreating();
        return target;
    };
    return {count, make};
}

LevelAnchors& SequenceTargetsFactoryBase::Anchors() const { return *anchors; }

float SequenceTargetsFactoryBase::GetFeetLabelTargetDistance(int index) {
    return DataHub::ShootingGallery().distanceBetweenTargetsVisual * static_cast<float>(index + 1);
}

TargetDef& SequenceTargetsFactoryBase::CreateTarget(int index, const TargetGenerationResult& plan) const {
    Transform& root = anchors->TargetsRoot();
    SceneObject& object = ServicesHub::Instance().AssetServices().Target().InstantiateTarget(plan.TargetType, &root);
    PlaceTarget(object.Pose(), index);
    auto& target = object.Add<TargetDef>();
    target.Initialize({.Index = index,
                       .TargetType = plan.TargetType,
                       .Health = plan.Health,
                       .IsFinish = IsFinishTarget(index),
                       .DistanceFromStart = GetTargetDistanceFromStart(index),
                       .LevelColor = GetLevelColor(index)});
    if (auto* label = object.GetBelow<TargetLabel>()) label->SetText(ToText(GetFeetLabelTargetDistance(index)) + " ft");
    return target;
}

std::vector<TargetGenerationResult> SequenceTargetsFactoryBase::GenerateTargets(const std::vector<TargetType>& pool,
                                                                                size_t count) const {
    const IPlayerDataService& player = ServicesHub::Instance().PlayerDataService();
    TargetRowPlan row(pool, count, DataHub::Targets().WeightsTable(), Random::Shared());
    if (player.KeyEarnLatestLevel() != player.CurrentLevel()) PlaceKey(row, pool);  // one key a level
    ShowNewTarget(row);

    std::vector<TargetGenerationResult> targets;
    for (const TargetType type : row.Types()) targets.push_back({type, row.HealthOf(type)});
    return targets;
}

}  // namespace Tambrel
