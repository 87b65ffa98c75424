#pragma once
#include <memory>

namespace Tambrel {

class IServiceContainer;

// The game's services. Each is made when it is first asked for, after those that it needs, and stays until the run
// ends.
//
// Scene components take theirs when they wake and keep the pointers:
//
//     void Cannon::OnWake() { sounds = &ServicesHub::Instance().Sounds(); }
//
// A new one takes a getter here and in ServicesHub.cpp, and a line there or, when it knows of levels, places or
// screens, in game/GameServices.cpp.
class ServicesHub {
public:
    static ServicesHub& Instance();

    class IAssetServices& AssetServices();
    class IChestsService& Chests();
    class ICountryRestrictionsService& CountryRestrictions();
    class ICurrencyService& CurrencyService();
    class IFunFairDecorService& FunFairDecor();
    class IFunFairUnlockService& FunFairUnlockService();
    class IFunFairVisualService& FunFairVisualService();
    class IGameEventService& GameEventService();
    class IInventoryService& InventoryService();
    class ILevelExitService& LevelExitService();
    class ILevelService& LevelService();
    class ILobbyRoomService& LobbyRoomService();
    class ILobbyUnlockService& LobbyUnlockService();
    class ILocalNotificationsService& LocalNotificationsService();
    class IPlayerDataService& PlayerDataService();
    class IPowerMeterService& PowerMeterService();
    class IPrefsService& PrefsService();
    class IRateUsService& RateUs();
    class IResultService& ResultService();
    class IRouletteService& RouletteService();
    class IScreenService& ScreenService();
    class IShootingService& ShootingService();
    class IShopService& ShopService();
    class ISoundsService& Sounds();
    class ITimeService& TimeService();
    class ITrophiesService& Trophies();
    class IUaService& UaService();
    class IVibrationService& VibrationService();

    class ISoundManager& SoundManager();  // the framework's, which is there once the start-up has come to it

    // Makes those that count what happens in a level, before the first one begins.
    void WakeListeners();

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
