#pragma once
#include <memory>

namespace Tambrel {

class CameraData;
class ChestsData;
class FunFairData;
class GrindablesData;
class GuiData;
class ILobbyData;
class JudgesData;
class LevelsData;
class MetaShopData;
class PowerMeterData;
class RouletteData;
class ShootingGalleryData;
class ShopData;
class TargetsData;

// The tables of values that designers edit, from content/Data/<Name>/Data_<Name>.yaml.
// Each is loaded when it is first read and stays until the run ends. A missing one is an error that names the file.
class DataHub {
public:
    static const CameraData& Camera();
    static const ChestsData& Chests();
    static const FunFairData& FunFair();
    static const GrindablesData& Grindables();
    static const GuiData& Gui();
    static const JudgesData& Judges();
    static const LevelsData& Levels();
    static const ILobbyData& Lobby();
    static const MetaShopData& MetaShop();
    static const PowerMeterData& PowerMeter();
    static const RouletteData& Roulette();
    static const ShootingGalleryData& ShootingGallery();
    static const ShopData& Shop();
    static const TargetsData& Targets();

    // The game's lobby is empty. A scene that wants another says so before any service of the lobby is made.
    static void SetLobby(std::shared_ptr<const ILobbyData> lobby);
};

}  // namespace Tambrel
