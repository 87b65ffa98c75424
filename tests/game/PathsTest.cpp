#include "engine/core/Errors.h"
#include "engine/drawing/Picture.h"
#include "engine/loop/Runtime.h"
#include "engine/resources/Resources.h"
#include "game/grinding/Grinder.h"
#include "game/level/LevelAnchors.h"
#include "game/shooting/cannon/Cannon.h"
#include "services/assets/Paths.h"
#include "services/data/DataHub.h"
#include "services/data/FunFairData.h"
#include "services/data/JudgesData.h"
#include "services/inventory/InventoryItem.h"
#include "ui/screens/map/ProgressMap.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Tambrel;

TEST(Paths, FollowTheFolders) {
    const std::pair<std::string, const char*> cases[] = {
        {Paths::Grindables::Get(GrindableType::Broom), "Prefabs/Grindables/Grindables_Broom_00"},
        {Paths::Grindables::Get(GrindableType::Bark_01), "Prefabs/Grindables/Grindables_Bark_01"},
        {Paths::Grindables::Get(GrindableType::KitchenBanana),
         "Prefabs/Grindables/Kitchen/Grindables_Kitchen_Banana_00"},
        {Paths::Icons::Shop(GrindableType::Broom), "Textures/Shop/Shop_Icons_Grindables_Broom"},
        {Paths::Icons::Shop(GrindableType::Bat), "Textures/Shop/Shop_Icons_Grindables_Bat_00"},
        {Paths::Icons::Shop(CannonSkinType::Gold), "Textures/Shop/Shop_Icons_Cannons_Gold"},
        {Paths::Targets::Get(TargetType::Isles02_Map), "Prefabs/Targets/Isles02/Targets_Isles02_Map"},
        {Paths::Screens::Get(ScreenType::Result_bonus), "Prefabs/Gui/Screens/Gui_Screens_Result_bonus"},
        {Paths::Trophies::GetObjectPath(TrophyType::Boss_Safe, 2), "Prefabs/Awards/Awards_Boss_Safe_Silver"},
        {Paths::ProgressMap::GetItem(LevelType::Mortar, ProgressMapItemState::Current),
         "Prefabs/ProgressMap/Items/ProgressMap_Items_Bonuses_current"},
        {Paths::Vfx::Boss::GetGrindableDecal(TargetType::Boss_Diamond, Paths::Vfx::Boss::DecalSize::Large),
         "Prefabs/VFX/Boss/Diamond/VFX_Boss_Diamond_Decal_L"},
    };
    for (const auto& [path, expected] : cases) EXPECT_EQ(path, expected);
    EXPECT_THROW(Paths::Targets::Get(TargetType::None), KeyMissing);
    EXPECT_THROW(Paths::Trophies::GetIconPath(TrophyType::Boss_Safe, 4), ArgumentOutOfRange);
}

namespace {

template <class E>
std::vector<E> AllOf() {
    std::vector<E> values = ValuesOf<E>();
    std::erase(values, E::None);
    return values;
}

template <class TRoot>
void ExpectTemplate(const std::string& path) {
    EXPECT_TRUE(Resources::LoadTemplate<TRoot>(path)) << path << " has no " << ClassOf<TRoot>().Name();
}

template <class TRoot, class E>
void ExpectTemplates(std::string (*path)(E)) {
    for (const E value : AllOf<E>()) ExpectTemplate<TRoot>(path(value));
}

template <class E>
void ExpectPictures(std::string (*path)(E), const std::vector<E>& things = AllOf<E>()) {
    for (const E thing : things) EXPECT_TRUE(Resources::Load<Picture>(path(thing))) << path(thing);
}

}  // namespace

// A player may own any of these, and a level may need them.
TEST(Paths, LeadToATemplateForEveryThing) {
    Runtime runtime;
    ExpectTemplates<Transform>(&Paths::Grindables::Get);
    ExpectTemplates<Cannon>(&Paths::Skins::GetCannonSkin);
    ExpectTemplates<Grinder>(&Paths::Skins::GetGrinderSkin);
    ExpectTemplates<Transform>(&Paths::Targets::Get);
    ExpectTemplates<LevelAnchors>(&Paths::Levels::Get);
    ExpectTemplates<Transform>(&Paths::Judges::GetCharacter);
    ExpectTemplates<Transform>(&Paths::Judges::GetItem);
    for (const LevelType type : AllOf<LevelType>()) {
        for (const auto state : AllOf<ProgressMapItemState>()) {
            ExpectTemplate<ProgressMapItem>(Paths::ProgressMap::GetItem(type, state));
        }
    }
    for (const TrophyType type : AllOf<TrophyType>()) {
        for (int level = 1; level <= Paths::Trophies::GetMaxLevel(); ++level) {
            ExpectTemplate<Transform>(Paths::Trophies::GetObjectPath(type, level));
            EXPECT_TRUE(Resources::Load<Picture>(Paths::Trophies::GetIconPath(type, level))) << NameOf(type) << level;
        }
    }
}

TEST(Paths, LeadToEveryPictureAndEffect) {
    Runtime runtime;
    const std::vector<TargetType> bosses = GetTypesBySet(TargetTypeSet::Boss);
    ExpectPictures(&Paths::Icons::Announcer);
    ExpectPictures(&Paths::Icons::BossIntro, bosses);
    ExpectPictures(&Paths::ProgressMap::GetBossIcon, bosses);
    ExpectPictures(&Paths::ProgressMap::GetBonusIcon);
    const auto expectIcons = [](const auto& things) {
        for (const InventoryItem item : things) {
            EXPECT_TRUE(Resources::Load<Picture>(Paths::Icons::Shop(item))) << item.ToString();
        }
    };
    expectIcons(AllOf<CannonSkinType>());
    expectIcons(AllOf<GrindableType>());
    expectIcons(AllOf<GrinderSkinType>());
    for (const TargetTypeSet set : AllOf<TargetTypeSet>()) {
        if (set != TargetTypeSet::Boss) expectIcons(GetTypesBySet(set));  // nobody owns a boss
    }
    for (const ItemData& item : DataHub::FunFair().itemsUnlockOrder) {
        for (const ItemVariant& variant : item.variants) {
            const std::string path = Paths::FunFair::GetVariantIconPath(item.id, variant.variantId);
            EXPECT_TRUE(Resources::Load<Picture>(path)) << path;
        }
    }
    for (const TargetType boss : bosses) {
        ExpectTemplate<Transform>(Paths::Vfx::Boss::GetGrindableStuck(boss));
        ExpectTemplate<Transform>(Paths::Vfx::Boss::GetDestruction(boss));
        for (const auto size : AllOf<Paths::Vfx::Boss::DecalSize>()) {
            ExpectTemplate<Transform>(Paths::Vfx::Boss::GetGrindableDecal(boss, size));
        }
    }
}
