#pragma once
#include "engine/describe/Enumeration.h"

namespace Tambrel {

// What a player can own. The inventory keeps the numbers of all these things: never change one.

// The looks of the cannon.
ENGINE_ENUM(CannonSkinType, int, None = 0, Star = 1, Gold = 2, Ocean = 3, Candy = 4, Unicorn = 200)

// The looks of the grinding wheel.
ENGINE_ENUM(GrinderSkinType, int, None = 0, Purple = 1, Brown = 2, Red = 3, Ocean = 4, Special = 5, Unicorn = 200)

// The toys.
ENGINE_ENUM(GrindableType, int, None = 0, Bat = 1, Bomb = 2, Bone = 3, BrownBark = 4, Candle = 5, Crystal_00 = 6,
            DarkBark = 8, GreyBark = 9, WhiteBark = 10, Oscar = 12, Pencil = 13, Bark_01 = 14, Bolt = 15, Pin = 18,
            Plunger = 19, Rocket_00 = 20, Spyglass = 21, Flashlight = 22, Bark_00 = 24, PisaTower = 26, Rocket_01 = 27,
            Spin = 28, Baluster = 30, Battery = 31, Cactus = 32, ChickenLeg = 33, Gnome = 34, Lollipop = 35, Broom = 36,
            Extinguisher = 37, Lipstick = 38, KitchenBanana = 1000, KitchenMarshmallow = 1001, KitchenSausage = 1002,
            KitchenZucchini = 1003, PiratesLeg = 2000, PiratesHook = 2001)

// What the player shoots at. The part of a name before the first "_" is its set.
ENGINE_ENUM(TargetType, int, None = 0, Common_IceBox_L = 1, Common_IceBox_M = 2, Common_IceBox_S = 3,
            Common_IcePlank_L = 4, Common_IcePlank_S = 5, Common_IcePlank_M = 6, Common_PiggyBank = 7,
            Common_Shield_Gold = 8, Common_Shield_Silver = 9, Common_Shield_Bronze = 10, Common_Target_L = 11,
            Common_Target_M = 12, Common_Target_S = 13, Common_Target_XL = 14, Common_Target_XXL = 15,
            Common_Vase_Blue = 16, Common_Vase_Green = 17, Common_Vase_Orange = 18, Common_Vase_Red = 19,
            Common_Column_00 = 21, Common_Column_01 = 22, Common_Column_02 = 23, Common_WC = 24, Common_Hourglass = 26,
            Common_Lamp = 27, Common_Llama = 28, Common_PlankMetallic_L = 29, Common_PlankMetallic_M = 30,
            Common_PlankMetallic_S = 31, Common_Tube_L = 32, Common_Tube_XL = 33, Common_IceBox_XL = 34,
            Common_CombatShield_Bronze = 35, Common_CombatShield_Silver = 36, Common_CombatShield_Golden = 37,
            Common_Tower = 38, Common_Clock = 39, Common_MagicBall = 40, Kitchen_Blackberry = 100,
            Kitchen_Candy_00 = 101, Kitchen_Candy_01 = 102, Kitchen_Candy_02 = 103, Kitchen_Pepper_00 = 104,
            Kitchen_Pepper_01 = 105, Kitchen_Pepper_02 = 106, Kitchen_Raspberries = 107, Kitchen_Strawberry = 108,
            Kitchen_Bear_Blue = 109, Kitchen_Bear_Red = 110, Kitchen_Bear_Yellow = 111, Kitchen_Pan_Bronze = 112,
            Kitchen_Pan_Silver = 113, Kitchen_Pan_Gold = 114, Kitchen_Cake = 25, Kitchen_Watermelon = 20,
            Pirates_BoxWooden_L = 150, Pirates_BoxWooden_M = 151, Pirates_BoxWooden_S = 152,
            Pirates_PlankWooden_L = 153, Pirates_PlankWooden_M = 154, Pirates_PlankWooden_S = 155, Pirates_Barrel = 156,
            Pirates_Map = 157, Pirates_Chest = 158, Isles_BoxWooden_MM = 200, Isles_BoxWooden_M = 201,
            Isles_BoxWooden_L = 202, Isles_Barrel = 203, Isles_Map = 204, Isles_Chest = 205, Isles02_BoxWooden_MM = 206,
            Isles02_BoxWooden_M = 207, Isles02_BoxWooden_L = 208, Isles02_Barrel = 209, Isles02_Map = 210,
            Isles02_Chest = 211, Isles03_BoxWooden_MM = 212, Isles03_BoxWooden_M = 213, Isles03_BoxWooden_L = 214,
            Isles03_Barrel = 215, Isles03_Map = 216, Isles03_Chest = 217, Surprise_Goal = 2000, Surprise_KeyBox = 2001,
            Surprise_Key = 2002, Boss_Phone = 10000, Boss_Diamond = 10001, Boss_Safe = 10002)

ENGINE_ENUM(TargetTypeSet, int, None = 0, Common = 1, Kitchen = 2, Pirates = 3, Boss = 4, Surprise = 5, Isles = 6,
            Isles02 = 7, Isles03 = 8)

TargetTypeSet GetTypeSet(TargetType type);
std::vector<TargetType> GetTypesBySet(TargetTypeSet set);  // in ascending order of their numbers

// Targets that give a key.
constexpr bool IsKey(TargetType type) {
    return type == TargetType::Surprise_KeyBox || type == TargetType::Surprise_Key;
}

// The kinds of things that a player can own.
ENGINE_ENUM(InventoryItemType, int, None = 0, Cannon = 1, Grindable = 2, Grinder = 3, Target = 4)

// One thing that a player can own: a cannon, a toy, a grinder or a target.
//
//     shop->TryUnlockItem(CannonSkinType::Gold, true);
class InventoryItem {
public:
    InventoryItem(CannonSkinType skin) : type(InventoryItemType::Cannon), value(skin) {}
    InventoryItem(GrindableType grindable) : type(InventoryItemType::Grindable), value(grindable) {}
    InventoryItem(GrinderSkinType skin) : type(InventoryItemType::Grinder), value(skin) {}
    InventoryItem(TargetType target) : type(InventoryItemType::Target), value(target) {}

    InventoryItemType ItemType() const { return type; }
    const Engine::AnyEnum& AsEnum() const { return value; }
    static Engine::AnyEnum AsEnum(InventoryItemType itemType, int64_t number);  // an error for the kind None

    // An error when it is a thing of another kind.
    CannonSkinType AsCannonSkin() const { return As<CannonSkinType>(); }
    GrindableType AsGrindable() const { return As<GrindableType>(); }
    GrinderSkinType AsGrinderSkin() const { return As<GrinderSkinType>(); }
    TargetType AsTarget() const { return As<TargetType>(); }

    std::string ToString() const;  // "Cannon_Star", for reports

    // "1_1": the numbers of the kind and of the thing, as the player's inventory keeps them.
    std::string ToStored() const;
    static std::optional<InventoryItem> FromStored(std::string_view text);

    bool operator==(const InventoryItem&) const = default;

private:
    template <class E>
    E As() const;

    static std::optional<InventoryItem> FromNumber(InventoryItemType itemType, int64_t number);

    InventoryItemType type;
    Engine::AnyEnum value;
};

}  // namespace Tambrel
