#pragma once
#include <memory>

namespace Tambrel {

class IAssetServices;
class IChestsService;
class ICountryRestrictionsService;
class ICurrencyService;
class IFunFairDecorService;
class IFunFairUnlockService;
class IFunFairVisualService;
class IGameEventService;
class IInventoryService;
class ILevelExitService;
class ILevelService;
class ILobbyRoomService;
class ILobbyUnlockService;
class ILocalNotificationsService;
class IPlayerDataService;
class IPowerMeterService;
class IPrefsService;
class IRateUsService;
class IResultService;
class IRouletteService;
class IScreenService;
class IServiceContainer;
class IShootingService;
class IShopService;
class ISoundManager;
class ISoundsService;
class ITimeService;
class ITrophiesService;
class IUaService;
class IVibrationService;

// The game's services. Each is made when it is first asked for, after those that it needs, and stays until the run
// ends.
//
// Scene components take theirs when they wake and keep the pointers:
//
//     void Cannon::OnWake() { sounds = &ServicesHub::Instance().Sounds(); }
class ServicesHub {
public:
    static ServicesHub& Instance();

    IAssetServices& AssetServices();
    IChestsService& Chests();
    ICountryRestrictionsService& CountryRestrictions();
    ICurrencyService& CurrencyService();
    IFunFairDecorService& FunFairDecor();
    IFunFairUnlockService& FunFairUnlockService();
    IFunFairVisualService& FunFairVisualService();
    IGameEventService& GameEventService();
    IInventoryService& InventoryService();
    ILevelExitService& LevelExitService();
    ILevelService& LevelService();
    ILobbyRoomService& LobbyRoomService();
    ILobbyUnlockService& LobbyUnlockService();
    ILocalNotificationsService& LocalNotificationsService();
    IPlayerDataService& PlayerDataService();
    IPowerMeterService& PowerMeterService();
    IPrefsService& PrefsService();
    IRateUsService& RateUs();
    IResultService& ResultService();
    IRouletteService& RouletteService();
    IScreenService& ScreenService();
    IShootingService& ShootingService();
    IShopService& ShopService();
    ISoundsService& Sounds();
    ITimeService& TimeService();
    ITrophiesService& Trophies();
    IUaService& UaService();
    IVibrationService& VibrationService();

    ISoundManager& SoundManager();  // the framework's, which is there once the start-up has come to it

    // Areas above add services of their own before the hub is first asked for.
    using Addition = void (*)(IServiceContainer&);
    static bool Add(Addition addition);

    // For tests that put services of their own in place of the game's.
    IServiceContainer& Container() { return *container; }

    ServicesHub();
    ~ServicesHub();

private:
    std::unique_ptr<IServiceContainer> container;
};

}  // namespace Tambrel
