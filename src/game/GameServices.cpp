#include "game/assets/AssetServices.h"
#include "game/fair/FunFairDecorServiceImpl.h"
#include "game/fair/FunFairUnlockServiceImpl.h"
#include "game/fair/FunFairVisualServiceImpl.h"
#include "game/level/LevelServiceImpl.h"
#include "game/level/ResultService.h"
#include "game/level/exit/LevelExitServiceImpl.h"
#include "game/lobby/LobbyFunFairServiceImpl.h"
#include "game/lobby/LobbyRoomServiceImpl.h"
#include "game/lobby/LobbyUnlockServiceImpl.h"
#include "game/notifications/LocalNotificationServiceImpl.h"
#include "game/overrides/UaServiceImpl.h"
#include "game/shooting/ShootingService.h"
#include "services/MakeService.h"
#include "services/ServicesHub.h"
#include "services/events/GameEvents.h"
#include "services/fair/IFunFairVisualService.h"
#include "services/levels/ILevelService.h"
#include "services/overrides/IUaService.h"
#include "services/player/ICurrencyService.h"
#include "services/player/IPlayerDataService.h"
#include "services/prefs/IPrefsService.h"
#include "services/rewards/IChestsService.h"
#include "services/rewards/IRouletteService.h"
#include "services/rewards/ITrophiesService.h"
#include "services/scoring/IPowerMeterService.h"
#include "services/screens/IScreenService.h"
#include "services/shop/IShopService.h"
#include "services/time/ITimeService.h"
#include "ui/framework/ScreenServiceImpl.h"

namespace Tambrel {

namespace {

// The services that know of levels, places and screens. The hub has the rest.
void AddGameServices(IServiceContainer& c) {
    Add<AssetServices, IAssetServices>(c);
    Add<ScreenServiceImpl, IScreenService, IAssetServices>(c);
    Add<LevelServiceImpl, ILevelService, IPlayerDataService, IUaService, IAssetServices>(c);
    Add<ResultService, IResultService, ILevelService, ICurrencyService, IGameEventService, IPlayerDataService>(c);
    Add<ShootingService, IShootingService, ILevelService, IGameEventService>(c);
    c.AddSingletonService<LobbyRoomServiceImpl, ILobbyRoomService>([](IServiceProvider& from) {
        return std::make_unique<LobbyRoomServiceImpl>(
            from.GetRequiredService<IAssetServices>().Lobby(), from.GetRequiredService<IPrefsService>(),
            from.GetRequiredService<IGameEventService>(), from.GetRequiredService<IPlayerDataService>(),
            from.GetRequiredService<ILobbyUnlockService>(), from.GetRequiredService<ILobbyFunFairService>());
    });
    Add<UaServiceImpl, IUaService, ITimeService, ICurrencyService>(c);
    Add<LobbyUnlockServiceImpl, ILobbyUnlockService, IGameEventService, IPrefsService>(c);
    c.AddSingletonService<LobbyFunFairServiceImpl, ILobbyFunFairService>([](IServiceProvider& from) {
        return std::make_unique<LobbyFunFairServiceImpl>(from.GetRequiredService<IAssetServices>().Lobby());
    });
    Add<FunFairUnlockServiceImpl, IFunFairUnlockService, IPrefsService, ICurrencyService, IGameEventService>(c);
    c.AddSingletonService<FunFairVisualServiceImpl, IFunFairVisualService>([](IServiceProvider& from) {
        auto& unlocks = from.GetRequiredService<IFunFairUnlockService>();
        auto& assets = from.GetRequiredService<IAssetServices>();
        return std::make_unique<FunFairVisualServiceImpl>(
            unlocks, assets.FunFair(), from.GetRequiredService<IGameEventService>(),
            from.GetRequiredService<ILevelService>(), from.GetRequiredService<ITrophiesService>(),
            from.GetRequiredService<IScreenService>(), from.GetRequiredService<IPrefsService>());
    });
    Add<LocalNotificationServiceImpl, ILocalNotificationsService, IPlayerDataService, IGameEventService,
        IRouletteService, ICurrencyService>(c);
    Add<LevelExitServiceImpl, ILevelExitService, IGameEventService, ICurrencyService, IScreenService, IShopService,
        ITrophiesService, ILevelService, IChestsService, IFunFairVisualService, IPowerMeterService>(c);
    Add<FunFairDecorServiceImpl, IFunFairDecorService, IPrefsService, IGameEventService>(c);
}
const bool areAdded = ServicesHub::Add(&AddGameServices);

}  // namespace

}  // namespace Tambrel
