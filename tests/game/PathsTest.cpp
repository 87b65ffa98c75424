#include "engine/core/Errors.h"
#include "engine/loop/Runtime.h"
#include "engine/resources/Resources.h"
#include "game/services/assets/Paths.h"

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

// A player may own any of these, and a level may need them.
TEST(Paths, LeadToATemplateForEveryThing) {
    Runtime runtime;
    std::vector<std::string> paths;
    const auto add = [&]<class E>(std::string (*path)(E)) {
        for (const E value : ValuesOf<E>()) {
            if (value != E::None) paths.push_back(path(value));
        }
    };
    add(&Paths::Grindables::Get);
    add(&Paths::Skins::GetCannonSkin);
    add(&Paths::Skins::GetGrinderSkin);
    add(&Paths::Targets::Get);
    add(&Paths::Levels::Get);
    for (const std::string& path : paths) EXPECT_TRUE(Resources::Load<Template>(path)) << path;
}
