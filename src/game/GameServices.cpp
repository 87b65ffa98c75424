/*
 * Tells the services hub which class stands behind each of the game's own service interfaces. One
 * function writes the registrations into the container it is given, and a constant at namespace
 * scope hands that function to the hub while the program's static data is set up. Most
 * registrations go through the plain `Add`. Three have a factory instead, because their
 * constructors take one part of the asset services, and that part is not registered by itself
 * here.
 */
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
#include "services/fair/IFunFairServices.h"
#include "services/levels/ILevelService.h"
#include "services/overrides/IUaService.h"
#include "services/player/ICurrencyService.h"
#include "services/player/IPlayerDataService.h"
#include "services/prefs/IPrefsService.h"
#include "services/rewards/ChestsService.h"
#include "services/rewards/IRouletteService.h"
#include "services/rewards/ITrophiesService.h"
#include "services/scoring/PowerMeterService.h"
#include "services/screens/IScreenService.h"
#include "services/shop/IShopService.h"
#include "services/time/TimeService.h"
#include "ui/framework/ScreenServiceImpl.h"

namespace Tambrel {

namespace {

// The services that know of levels, places and screens. The hub has the rest.
void AddGameServices(IServiceContainer& c) {
    Add<AssetServices, IAssetServices>(c);
    Add<ScreenServiceImpl, IScreenService>(c);
    Add<LevelServiceImpl, ILevelService>(c);
    Add<ResultService, IResultService>(c);
    Add<ShootingService, IShootingService>(c);
    // The factory fetches the lobby's part of the asset services by hand. The same `any` is passed
    // for the five other parameters, so a changed parameter list has to be followed here.
    c.AddSingletonService<LobbyRoomServiceImpl, ILobbyRoomService>([](IServiceProvider& from) {
        const Wanted<LobbyRoomServiceImpl> any{from};
        const LobbyAssetService& assets = from.GetRequiredService<IAssetServices>().Lobby();
        return std::make_unique<LobbyRoomServiceImpl>(assets, any, any, any, any, any);
    });
    Add<UaServiceImpl, IUaService>(c);
    Add<LobbyUnlockServiceImpl, ILobbyUnlockService>(c);
    c.AddSingletonService<LobbyFunFairServiceImpl, ILobbyFunFairService>([](IServiceProvider& from) {
        return std::make_unique<LobbyFunFairServiceImpl>(from.GetRequiredService<IAssetServices>().Lobby());
    });
    Add<FunFairUnlockServiceImpl, IFunFairUnlockService>(c);
    c.AddSingletonService<FunFairVisualServiceImpl, IFunFairVisualService>([](IServiceProvider& from) {
        const Wanted<FunFairVisualServiceImpl> any{from};
        const FunFairAssetService& assets = from.GetRequiredService<IAssetServices>().FunFair();
        // The order is the constructor's: one wanted service, then the fair's assets, then five
        // more wanted services.
        return std::make_unique<FunFairVisualServiceImpl>(any, assets, any, any, any, any, any);
    });
    Add<LocalNotificationServiceImpl, ILocalNotificationsService>(c);
    Add<LevelExitServiceImpl, ILevelExitService>(c);
    Add<FunFairDecorServiceImpl, IFunFairDecorService>(c);
}
// Nobody reads the value; its initialiser is what counts. Nothing outside can name this constant,
// so the object file has to be linked in for its own sake, or none of these services is
// registered.
const bool areAdded = ServicesHub::Add(&AddGameServices);

}  // namespace

}  // namespace Tambrel
