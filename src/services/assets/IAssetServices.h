#pragma once

namespace Tambrel {

class AnnouncerAssetService;
class BossAssetService;
class CannonAssetService;
class FunFairAssetService;
class GrindableAssetService;
class GrinderAssetService;
class JudgeAssetService;
class LevelAssetService;
class LobbyAssetService;
class MetaShopAssetService;
class PopupAssetService;
class PowerMeterAssetService;
class ProgressMapAssetService;
class ShopAssetService;
class TargetAssetService;

// Makes the game's things from content, by what they are.
//
//     Grinder& grinder = assets->Grinder().InstantiateGrinder(GrinderSkinType::Purple, root);
class IAssetServices {
public:
    virtual ~IAssetServices() = default;

    virtual const AnnouncerAssetService& Announcer() const = 0;
    virtual const BossAssetService& Boss() const = 0;
    virtual const CannonAssetService& Cannon() const = 0;
    virtual const FunFairAssetService& FunFair() const = 0;
    virtual const GrindableAssetService& Grindable() const = 0;
    virtual const GrinderAssetService& Grinder() const = 0;
    virtual const JudgeAssetService& Judges() const = 0;
    virtual const LevelAssetService& Level() const = 0;
    virtual const LobbyAssetService& Lobby() const = 0;
    virtual const MetaShopAssetService& MetaShop() const = 0;
    virtual const PopupAssetService& Popups() const = 0;
    virtual const PowerMeterAssetService& PowerMeter() const = 0;
    virtual const ProgressMapAssetService& ProgressMap() const = 0;
    virtual const ShopAssetService& Shop() const = 0;
    virtual const TargetAssetService& Target() const = 0;

    virtual void Clean() = 0;  // lets go of the templates in its pool
};

}  // namespace Tambrel
