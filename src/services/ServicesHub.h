#pragma once
#include <memory>

namespace Tambrel {

class IServiceContainer;

// The game's services, each with the hub's getter for it.
#define TAMBREL_SERVICES(SERVICE)                                   \
    SERVICE(IAssetServices, AssetServices);                         \
    SERVICE(IChestsService, Chests);                                \
    SERVICE(ICountryRestrictionsService, CountryRestrictions);      \
    SERVICE(ICurrencyService, CurrencyService);                     \
    SERVICE(IFunFairDecorService, FunFairDecor);                    \
    SERVICE(IFunFairUnlockService, FunFairUnlockService);           \
    SERVICE(IFunFairVisualService, FunFairVisualService);           \
    SERVICE(IGameEventService, GameEventService);                   \
    SERVICE(IInventoryService, InventoryService);                   \
    SERVICE(ILevelExitService, LevelExitService);                   \
    SERVICE(ILevelService, LevelService);                           \
    SERVICE(ILobbyRoomService, LobbyRoomService);                   \
    SERVICE(ILobbyUnlockService, LobbyUnlockService);               \
    SERVICE(ILocalNotificationsService, LocalNotificationsService); \
    SERVICE(IPlayerDataService, PlayerDataService);                 \
    SERVICE(IPowerMeterService, PowerMeterService);                 \
    SERVICE(IPrefsService, PrefsService);                           \
    SERVICE(IRateUsService, RateUs);                                \
    SERVICE(IResultService, ResultService);                         \
    SERVICE(IRouletteService, RouletteService);                     \
    SERVICE(IScreenService, ScreenService);                         \
    SERVICE(IShootingService, ShootingService);                     \
    SERVICE(IShopService, ShopService);                             \
    SERVICE(ISoundsService, Sounds);                                \
    SERVICE(ITimeService, TimeService);                             \
    SERVICE(ITrophiesService, Trophies);                            \
    SERVICE(IUaService, UaService);                                 \
    SERVICE(IVibrationService, VibrationService);

// The game's services. Each is made when it is first asked for, after those that it needs, and stays until the run
// ends.
//
// Scene components take theirs when they wake and keep the pointers:
//
//     void Cannon::OnWake() { sounds = &ServicesHub::Instance().Sounds(); }
//
// A new one takes a line in the list above, and one in ServicesHub.cpp or, when it knows of levels, places or screens,
// in game/GameServices.cpp.
class ServicesHub {
public:
    static ServicesHub& Instance();

#define DECLARE_GETTER(Interface, Getter) class Interface& Getter()
    TAMBREL_SERVICES(DECLARE_GETTER)
#undef DECLARE_GETTER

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
