/*
 * Makes the game's services on demand and hands them out by interface through one hub. The
 * constructor fills a container with a recipe for each interface, and a recipe fetches what it
 * needs from the same container, so one request can set off a chain of others. The services are
 * registered as singletons, so callers that ask for the same interface share one object and its
 * state. The accessors merely look an interface up. The sound manager comes from elsewhere:
 * Services holds it, and the container has no recipe for it.
 */
#include "game/services/ServicesHub.h"

#include "device/sound/ISoundManager.h"
#include "framework/services/ServiceContainer.h"
#include "framework/services/Services.h"
#include "framework/singletons/PerRun.h"
#include "game/meta/funfair/FunFairDecorServiceImpl.h"
#include "game/meta/funfair/FunFairUnlockServiceImpl.h"
#include "game/meta/funfair/FunFairVisualServiceImpl.h"
#include "game/meta/levelexit/LevelExitServiceImpl.h"
#include "game/meta/lobby/LobbyFunFairServiceImpl.h"
#include "game/meta/lobby/LobbyRoomServiceImpl.h"
#include "game/meta/lobby/LobbyUnlockServiceImpl.h"
#include "game/meta/notifications/LocalNotificationServiceImpl.h"
#include "game/services/assets/AssetServices.h"
#include "game/services/country/CountryRestrictionsService.h"
#include "game/services/events/GameEvents.h"
#include "game/services/feedback/SoundsServiceImpl.h"
#include "game/services/feedback/VibrationService.h"
#include "game/services/inventory/InventoryService.h"
#include "game/services/levels/LevelServiceImpl.h"
#include "game/services/overrides/UaServiceImpl.h"
#include "game/services/player/CurrencyServiceImpl.h"
#include "game/services/player/PlayerDataServiceImpl.h"
#include "game/services/prefs/CustomPrefsService.h"
#include "game/services/rateus/RateUsServiceImpl.h"
#include "game/services/rewards/ChestsServiceImpl.h"
#include "game/services/rewards/RouletteService.h"
#include "game/services/rewards/TrophiesServiceImpl.h"
#include "game/services/scoring/PowerMeterService.h"
#include "game/services/scoring/ResultService.h"
#include "game/services/scoring/ShootingService.h"
#include "game/services/screens/ScreenServiceImpl.h"
#include "game/services/shop/ShopService.h"
#include "game/services/time/EngineTimeService.h"

namespace Tambrel {

namespace {

// Makes a service from the services that its constructor takes, in this order.
template <class TService, class... Needed>
std::unique_ptr<TService> Make(IServiceProvider& from) {
    // Braces, so that they are made from left to right.
    const std::tuple<Needed&...> needed{from.GetRequiredService<Needed>()...};
    // Unpacks the tuple into constructor arguments. The tuple is const but holds references, so
    // the services are passed on uncopied and can still be changed. With nothing in Needed the
    // tuple is empty, and TService is made without arguments.
    return std::apply([](Needed&... services) { return std::make_unique<TService>(services...); }, needed);
}

// Hands over the address of a Make function and does not call it, so nothing is made during
// registration. Needed must follow the order of the parameters in the constructor of TService.
// When it is left out, as for GameEventService, it is empty.
template <class TService, class TInterface, class... Needed>
void Add(IServiceContainer& container) {
    container.AddSingletonService<TService, TInterface>(&Make<TService, Needed...>);
}

// The order of these lines is not the order of creation: UaServiceImpl needs ICurrencyService,
// which is registered three lines further down. What matters is that the needs never form a
// circle, because two services that waited for each other could not be made. A service that gains
// a constructor parameter needs the interface added to its line here.
void AddServices(IServiceContainer& c) {
    Add<GameEventService, IGameEventService>(c);
    Add<AssetServices, IAssetServices>(c);
    Add<EngineTimeService, ITimeService>(c);
    Add<CustomPrefsService, IPrefsService>(c);
    Add<VibrationService, IVibrationService, IPrefsService>(c);
    Add<PlayerDataServiceImpl, IPlayerDataService, IPrefsService, IGameEventService>(c);
    Add<UaServiceImpl, IUaService, ITimeService, ICurrencyService>(c);
    Add<ScreenServiceImpl, IScreenService, IAssetServices>(c);
    // An example of the chain, when nothing has been made yet: IPlayerDataService comes first and
    // brings IPrefsService and then IGameEventService; IUaService follows with ITimeService and
    // ICurrencyService, which finds its own two needs already there; IAssetServices is last.
    Add<LevelServiceImpl, ILevelService, IPlayerDataService, IUaService, IAssetServices>(c);
    Add<CurrencyServiceImpl, ICurrencyService, IGameEventService, IPrefsService>(c);
    Add<ResultService, IResultService, ILevelService, ICurrencyService, IGameEventService, IPlayerDataService>(c);
    Add<ShootingService, IShootingService, ILevelService, IGameEventService>(c);
    Add<RateUsServiceImpl, IRateUsService, IPrefsService, IPlayerDataService>(c);
    // Written out because the first argument is the Lobby() part of the asset services. Make can
    // pass on only whole services that the container knows by their interface.
    c.AddSingletonService<LobbyRoomServiceImpl, ILobbyRoomService>([](IServiceProvider& from) {
        return std::make_unique<LobbyRoomServiceImpl>(
            from.GetRequiredService<IAssetServices>().Lobby(), from.GetRequiredService<IPrefsService>(),
            from.GetRequiredService<IGameEventService>(), from.GetRequiredService<IPlayerDataService>(),
            from.GetRequiredService<ILobbyUnlockService>(), from.GetRequiredService<ILobbyFunFairService>());
    });
    Add<LobbyUnlockServiceImpl, ILobbyUnlockService, IGameEventService, IPrefsService>(c);
    Add<TrophiesServiceImpl, ITrophiesService, IPrefsService>(c);
    // Written out because the sound manager is not in this container. It is asked of Services when
    // the sounds service is made, not when it is registered.
    c.AddSingletonService<SoundsServiceImpl, ISoundsService>([](IServiceProvider& from) {
        auto& prefs = from.GetRequiredService<IPrefsService>();
        return std::make_unique<SoundsServiceImpl>(prefs, Services::GetService<ISoundManager>());
    });
    Add<InventoryService, IInventoryService, IPrefsService>(c);
    Add<ShopService, IShopService, IInventoryService, IPlayerDataService, ICurrencyService, IGameEventService,
        ITimeService, IPrefsService>(c);
    Add<ChestsServiceImpl, IChestsService, IPrefsService, IShopService>(c);
    // LobbyRoomServiceImpl takes this service, so asking for the lobby room makes this one too.
    c.AddSingletonService<LobbyFunFairServiceImpl, ILobbyFunFairService>([](IServiceProvider& from) {
        return std::make_unique<LobbyFunFairServiceImpl>(from.GetRequiredService<IAssetServices>().Lobby());
    });
    Add<FunFairUnlockServiceImpl, IFunFairUnlockService, IPrefsService, ICurrencyService, IGameEventService>(c);
    // Takes the FunFair() part of the assets, which Make could not supply, among whole services.
    // The unlocks and the assets are fetched in statements of their own, and so before the rest.
    c.AddSingletonService<FunFairVisualServiceImpl, IFunFairVisualService>([](IServiceProvider& from) {
        auto& unlocks = from.GetRequiredService<IFunFairUnlockService>();
        auto& assets = from.GetRequiredService<IAssetServices>();
        return std::make_unique<FunFairVisualServiceImpl>(
            unlocks, assets.FunFair(), from.GetRequiredService<IGameEventService>(),
            from.GetRequiredService<ILevelService>(), from.GetRequiredService<ITrophiesService>(),
            from.GetRequiredService<IScreenService>(), from.GetRequiredService<IPrefsService>());
    });
    Add<RouletteService, IRouletteService, IPlayerDataService, IPrefsService, IGameEventService, IShopService>(c);
    Add<LocalNotificationServiceImpl, ILocalNotificationsService, IPlayerDataService, IGameEventService,
        IRouletteService, ICurrencyService>(c);
    Add<PowerMeterService, IPowerMeterService, IShopService>(c);
    // The shop passed in here is the same object that the chests and the power meter are given, so
    // what one of them changes in it the others see.
    Add<LevelExitServiceImpl, ILevelExitService, IGameEventService, ICurrencyService, IScreenService, IShopService,
        ITrophiesService, ILevelService, IChestsService, IFunFairVisualService, IPowerMeterService>(c);
    Add<FunFairDecorServiceImpl, IFunFairDecorService, IPrefsService, IGameEventService>(c);
    Add<CountryRestrictionsService, ICountryRestrictionsService>(c);
}

}  // namespace

// The static holder is built on the first call, and with it comes no service: those wait until
// they are asked for. PerRun decides which hub the holder gives out, so call this each time rather
// than keep the reference beyond a run.
ServicesHub& ServicesHub::Instance() {
    static PerRun<ServicesHub> instance;
    return *instance;
}

// The container has to exist before AddServices can fill it, hence the initializer. After this the
// hub can answer requests, though no service has been made yet.
ServicesHub::ServicesHub() : container(std::make_unique<ServiceContainer>()) { AddServices(*container); }

// Defined here because ServiceContainer is a complete type at this point, which deleting it needs.
ServicesHub::~ServicesHub() = default;

// This accessor and those that follow, up to the sound manager, look their interface up again at
// each call and keep no copy. The interface asked for must be one that AddServices registers, so a
// new accessor needs a line there as well.
IAssetServices& ServicesHub::AssetServices() { return container->GetRequiredService<IAssetServices>(); }
IChestsService& ServicesHub::Chests() { return container->GetRequiredService<IChestsService>(); }
ICountryRestrictionsService& ServicesHub::CountryRestrictions() {
    return container->GetRequiredService<ICountryRestrictionsService>();
}
ICurrencyService& ServicesHub::CurrencyService() { return container->GetRequiredService<ICurrencyService>(); }
IFunFairDecorService& ServicesHub::FunFairDecor() { return container->GetRequiredService<IFunFairDecorService>(); }
IFunFairUnlockService& ServicesHub::FunFairUnlockService() {
    return container->GetRequiredService<IFunFairUnlockService>();
}
IFunFairVisualService& ServicesHub::FunFairVisualService() {
    return container->GetRequiredService<IFunFairVisualService>();
}
IGameEventService& ServicesHub::GameEventService() { return container->GetRequiredService<IGameEventService>(); }
IInventoryService& ServicesHub::InventoryService() { return container->GetRequiredService<IInventoryService>(); }
ILevelExitService& ServicesHub::LevelExitService() { return container->GetRequiredService<ILevelExitService>(); }
ILevelService& ServicesHub::LevelService() { return container->GetRequiredService<ILevelService>(); }
ILobbyRoomService& ServicesHub::LobbyRoomService() { return container->GetRequiredService<ILobbyRoomService>(); }
ILobbyUnlockService& ServicesHub::LobbyUnlockService() { return container->GetRequiredService<ILobbyUnlockService>(); }
ILocalNotificationsService& ServicesHub::LocalNotificationsService() {
    return container->GetRequiredService<ILocalNotificationsService>();
}
IPlayerDataService& ServicesHub::PlayerDataService() { return container->GetRequiredService<IPlayerDataService>(); }
IPowerMeterService& ServicesHub::PowerMeterService() { return container->GetRequiredService<IPowerMeterService>(); }
IPrefsService& ServicesHub::PrefsService() { return container->GetRequiredService<IPrefsService>(); }
IRateUsService& ServicesHub::RateUs() { return container->GetRequiredService<IRateUsService>(); }
IResultService& ServicesHub::ResultService() { return container->GetRequiredService<IResultService>(); }
IRouletteService& ServicesHub::RouletteService() { return container->GetRequiredService<IRouletteService>(); }
IScreenService& ServicesHub::ScreenService() { return container->GetRequiredService<IScreenService>(); }
IShootingService& ServicesHub::ShootingService() { return container->GetRequiredService<IShootingService>(); }
IShopService& ServicesHub::ShopService() { return container->GetRequiredService<IShopService>(); }
ISoundsService& ServicesHub::Sounds() { return container->GetRequiredService<ISoundsService>(); }
ITimeService& ServicesHub::TimeService() { return container->GetRequiredService<ITimeService>(); }
ITrophiesService& ServicesHub::Trophies() { return container->GetRequiredService<ITrophiesService>(); }
IUaService& ServicesHub::UaService() { return container->GetRequiredService<IUaService>(); }
IVibrationService& ServicesHub::VibrationService() { return container->GetRequiredService<IVibrationService>(); }
// Goes past the container to Services, the same source from which SoundsServiceImpl gets its sound
// manager.
ISoundManager& ServicesHub::SoundManager() { return Services::GetRequiredService<ISoundManager>(); }

}  // namespace Tambrel
