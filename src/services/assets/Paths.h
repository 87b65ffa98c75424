#pragma once
#include "attractions/park/ParkTypes.h"
#include "services/inventory/InventoryItem.h"
#include "services/levels/LevelInfo.h"
#include "services/rewards/ITrophiesService.h"
#include "services/screens/ScreenType.h"

#include <string>

namespace Tambrel {
enum class ItemGroupVfxShape : int;  // FunFairData.h
enum class JudgeItemType : int;      // JudgesData.h
enum class JudgeType : int;
}  // namespace Tambrel

// Where templates and pictures lie under content/. Nobody else writes such a path in code.
// A thing that can have no path, such as the type None, is an error.
namespace Tambrel::Paths {

using Path = const std::string;

namespace Common {
inline Path TemplatesRoot = "Prefabs/";
inline Path TexturesRoot = "Textures/";
inline Path AssetsResourcesRoot = "Assets/Resources/";
inline Path TextureTickets = "Textures/Common/Common_Tickets";
inline Path TextureTicketsShadowed = "Textures/Common/Common_Tickets_Shadowed";
}  // namespace Common

namespace FunFair {
inline Path Root = "Prefabs/FunFair/";
inline Path Main = "Prefabs/FunFair/FunFair_Main";
inline Path FreeLookTutorialFinger = "Prefabs/FunFair/FunFair_FreeLookTutorialFinger";
inline Path VariantCell = "Prefabs/Gui/Screens/FunFair/Gui_Screens_FunFair_VariantCell";
inline Path DecorCell = "Prefabs/Gui/Screens/FunFair/Gui_Screens_FunFair_DecorCell";
std::string GetVariantIconPath(const std::string& itemId, const std::string& variantId);
std::string GetVariantCellPath(Kit::ItemUnlockType type);
}  // namespace FunFair

namespace Grindables {
inline Path Folder = "Prefabs/Grindables/";
inline Path CommonRoot = "Prefabs/Grindables/Grindables_";
inline Path KitchenRoot = "Prefabs/Grindables/Kitchen/Grindables_Kitchen_";
inline Path PiratesRoot = "Prefabs/Grindables/Pirates/Grindables_Pirates_";
std::string Get(GrindableType type);
std::string GetName(GrindableType type);  // the part of the path that tells the toys apart
}  // namespace Grindables

// Pictures on the screens
namespace Icons {
std::string Announcer(AnnouncerEmotionType emotion);
std::string BossIntro(TargetType boss);
std::string Shop(const InventoryItem& item);
}  // namespace Icons

namespace Judges {
std::string GetCharacter(JudgeType type);
std::string GetItem(JudgeItemType type);
}  // namespace Judges

namespace Levels {
inline Path Root = "Prefabs/Levels/";
inline Path DefaultRoot = "Default/Levels_Default_";
inline Path BossRoot = "Boss/Levels_Boss_";
inline Path BonusRoot = "Bonus/Levels_Bonus_";
inline Path MinigunRoot = "Minigun/Levels_Minigun_";
inline Path ShotCurvesRoot = "Prefabs/Levels/ShotCurves/";
inline Path CannonAngleBar = "Prefabs/Levels/Default/Levels_Default_Cannon_Bar_Angle";
std::string Get(EnvironmentType environment);
}  // namespace Levels

namespace Lobby {
inline Path Room = "Prefabs/Lobby/Room/Lobby_Room";
inline Path FunFair = "Prefabs/Lobby/FunFair/Lobby_FunFair";
std::string GetUnlockPanelSprite(const std::string& itemId);
}  // namespace Lobby

namespace MetaShop {
inline Path Root = "Prefabs/MetaShop/MetaShop_";
inline Path Main = "Prefabs/MetaShop/MetaShop_Main";
inline Path CameraBackground = "Prefabs/MetaShop/MetaShop_CameraBackground";
}  // namespace MetaShop

namespace Objects {
inline Path Root = "Prefabs/Objects/Objects_";
inline Path Rack = "Prefabs/Objects/Objects_rack_00";
}  // namespace Objects

namespace PowerMeter {
inline Path Room = "Prefabs/PowerMeter/PowerMeter_Room";
inline Path CameraBackground = "Prefabs/PowerMeter/PowerMeter_CameraBackground";
}  // namespace PowerMeter

namespace ProgressMap {
std::string GetItem(LevelType type, ProgressMapItemState state);
std::string GetBossIcon(TargetType boss);
std::string GetBonusIcon(EnvironmentType environment);
}  // namespace ProgressMap

namespace Screens {
inline Path Root = "Prefabs/Gui/Screens/";
inline Path ScreenTemplatesPrefix = "Prefabs/Gui/Screens/Gui_Screens_";
inline Path FadePanel = "Prefabs/Gui/Common/Gui_Common_FadePanel";
inline Path NewItemUnlockPanel = "Prefabs/Gui/Common/Gui_Common_NewItemUnlockPanel";
inline Path NewTrophyUnlockPanel = "Prefabs/Gui/Common/Gui_Common_NewTrophyUnlockPanel";
inline Path RewardTicketsPanel = "Prefabs/Gui/Common/Gui_Common_RewardTicketsPanel";
inline Path LobbyUnlockedPanel = "Prefabs/Gui/Screens/Menu/Gui_Screens_Menu_LobbyUnlockedPanel";
inline Path LobbyUnlockWelcomePanel = "Prefabs/Gui/Screens/Menu/Gui_Screens_Menu_LobbyUnlockWelcomePanel";
std::string Get(ScreenType type);
std::string GetPopup(PopupType type);
std::string GetScreenLocalPrefix(ScreenType type);  // of the smaller templates that belong to a screen
}  // namespace Screens

namespace Skins {
std::string GetCannonSkin(CannonSkinType skin);
std::string GetGrinderSkin(GrinderSkinType skin);
}  // namespace Skins

namespace SupportingCharacters {
inline Path FatCat = "Prefabs/Animal/Animal_Cat_Fat";
inline Path Ball = "Prefabs/Lobby/Items/Lobby_Items_BallRed";
inline Path Crow = "Prefabs/Animal/Animal_Crow";
inline Path CrowCounter = "Prefabs/Animal/Animal_Crow_counter";
inline Path CrowGrind = "Prefabs/Animal/Animal_Crow_grind";
}  // namespace SupportingCharacters

namespace Targets {
inline Path Folder = "Prefabs/Targets/";
inline Path CommonRoot = "Prefabs/Targets/Targets_";
inline Path Stick = "Prefabs/Targets/Targets_Stick";
std::string Get(TargetType type);
}  // namespace Targets

namespace Toasts {
inline Path Root = "Prefabs/Gui/Toasts/Gui_Toasts_";
inline Path Game = "Prefabs/Gui/Toasts/Gui_Toasts_game";
}  // namespace Toasts

// Levels of a trophy: 1 bronze, 2 silver, 3 gold.
namespace Trophies {
inline Path Root = "Prefabs/Awards/Awards_";
constexpr int GetMaxLevel() { return 3; }
std::string GetObjectPath(TrophyType type, int level);
std::string GetIconPath(TrophyType type, int level);
}  // namespace Trophies

namespace Ua {
inline Path Cross = "Prefabs/Ua/Ua_cross";
}

namespace Vfx {
inline Path FolderRoot = "Prefabs/VFX/";
inline Path CommonRoot = "Prefabs/VFX/VFX_";
inline Path LobbyRoot = "Prefabs/VFX/Lobby/";
inline Path GrinderPartsRoot = "Prefabs/VFX/Grinder/";
inline Path CannonShot = "Prefabs/VFX/VFX_Cannon_shot";
inline Path ConfettiTargets = "Prefabs/VFX/VFX_Confetti_00";
inline Path WallDestruction = "Prefabs/VFX/VFX_Wall_destruction";
inline Path GrinderSparks = "Prefabs/VFX/Grinder/VFX_Grinder_Sparks_00";
inline Path GrinderSmoke = "Prefabs/VFX/Grinder/VFX_Grinder_Smoke_00";
inline Path LobbyNewTrophySpawn = "Prefabs/VFX/Lobby/VFX_Lobby_NewTrophy_spawn";
std::string GetLobbyItemSpawn(const std::string& itemId = {});  // without an item, the one for all

namespace Boss {
ENGINE_ENUM(DecalSize, int, None = 0, Small = 1, Medium = 2, Large = 3)

inline Path BossFolderRoot = "Prefabs/VFX/Boss/";
inline Path FallDown = "Prefabs/VFX/Boss/VFX_Boss_fall_down";
std::string GetGrindableStuck(TargetType boss);
std::string GetDestruction(TargetType boss);
std::string GetGrindableDecal(TargetType boss, DecalSize size);
}  // namespace Boss

namespace NewItemUnlock {
inline Path Root = "Prefabs/VFX/NewItemUnlock/VFX_NewItemUnlock_";
inline Path Trophy = "Prefabs/VFX/NewItemUnlock/VFX_NewItemUnlock_Trophy";
inline Path Grinder = "Prefabs/VFX/NewItemUnlock/VFX_NewItemUnlock_Grinder";
inline Path Cannon = "Prefabs/VFX/NewItemUnlock/VFX_NewItemUnlock_Cannon";
inline Path Grindable = "Prefabs/VFX/NewItemUnlock/VFX_NewItemUnlock_Grindable";
inline Path Target = "Prefabs/VFX/NewItemUnlock/VFX_NewItemUnlock_Target";
}  // namespace NewItemUnlock

namespace FunFair {
inline Path Root = "Prefabs/VFX/FunFair/";
inline Path LocationUnlock = "Prefabs/VFX/FunFair/VFX_FunFair_LocationUnlock";
std::string Get(ItemGroupVfxShape shape, Kit::ItemGroupVfxType type);
std::string GetWithSubFolder(const std::string& subFolder, ItemGroupVfxShape shape);
}  // namespace FunFair
}  // namespace Vfx

}  // namespace Tambrel::Paths
