/*
 * Gathers the asset services of all the game's areas in one object and hands each out by const
 * reference through a common interface. The parts are plain members, so a reference to one is good
 * for as long as this object lives. That matters to the lobby and fun fair services, whose
 * factories pass such a reference to their constructors.
 */
#pragma once
#include "game/assets/BoothAssets.h"
#include "game/assets/FunFairAssetService.h"
#include "game/assets/LobbyAssetService.h"
#include "game/assets/PlayAssets.h"
#include "game/assets/ProgressMapAssets.h"
#include "services/assets/IAssetServices.h"
#include "services/assets/ScreenAssets.h"

namespace Tambrel {

// A new area needs a member, a getter here and its counterpart in the interface. The members have
// no initialisers, so each part has to be constructible without arguments.
class AssetServices final : public IAssetServices {
public:
    const AnnouncerAssetService& Announcer() const override { return announcer; }
    const BossAssetService& Boss() const override { return boss; }
    const CannonAssetService& Cannon() const override { return cannon; }
    const FunFairAssetService& FunFair() const override { return funFair; }
    const GrindableAssetService& Grindable() const override { return grindable; }
    const GrinderAssetService& Grinder() const override { return grinder; }
    const JudgeAssetService& Judges() const override { return judges; }
    const LevelAssetService& Level() const override { return level; }
    const LobbyAssetService& Lobby() const override { return lobby; }
    const MetaShopAssetService& MetaShop() const override { return metaShop; }
    const PopupAssetService& Popups() const override { return popups; }
    const PowerMeterAssetService& PowerMeter() const override { return powerMeter; }
    const ProgressMapAssetService& ProgressMap() const override { return progressMap; }
    const ShopAssetService& Shop() const override { return shop; }
    const TargetAssetService& Target() const override { return target; }

    // Unloads what the pool holds and nothing else. The asset services are made without the pool,
    // so what they load doesn't pass through it.
    void Clean() override { pool.UnloadAll(); }

private:
    // It stands first, so it is built before the asset services and destroyed after them. That
    // order has to stay if one of them is ever given its address.
    TemplatePool pool;  // no loader is given it: the engine keeps templates as long as there is room
    AnnouncerAssetService announcer;
    BossAssetService boss;
    CannonAssetService cannon;
    FunFairAssetService funFair;
    GrindableAssetService grindable;
    GrinderAssetService grinder;
    JudgeAssetService judges;
    LevelAssetService level;
    LobbyAssetService lobby;
    MetaShopAssetService metaShop;
    PopupAssetService popups;
    PowerMeterAssetService powerMeter;
    ProgressMapAssetService progressMap;
    ShopAssetService shop;
    TargetAssetService target;
};

}  // namespace Tambrel
