#include "services/ServicesHub.h"

#include "device/sound/ISoundManager.h"
#include "engine/core/Run.h"
#include "framework/services/ServiceContainer.h"
#include "framework/services/Services.h"
#include "services/MakeService.h"
#include "services/assets/IAssetServices.h"
#include "services/country/CountryRestrictionsService.h"
#include "services/events/GameEvents.h"
#include "services/fair/IFunFairServices.h"
#include "services/feedback/SoundsServiceImpl.h"
#include "services/feedback/VibrationService.h"
#include "services/inventory/InventoryService.h"
#include "services/levels/ILevelExitService.h"
#include "services/levels/ILevelService.h"
#include "services/lobby/ILobbyServices.h"
#include "services/notifications/ILocalNotificationsService.h"
#include "services/overrides/IUaService.h"
#include "services/player/CurrencyServiceImpl.h"
#include "services/player/PlayerDataServiceImpl.h"
#include "services/prefs/CustomPrefsService.h"
#include "services/rateus/RateUsServiceImpl.h"
#include "services/rewards/ChestsService.h"
#include "services/rewards/RouletteService.h"
#include "services/rewards/TrophiesServiceImpl.h"
#include "services/scoring/IResultService.h"
#include "services/scoring/IShootingService.h"
#include "services/scoring/PowerMeterService.h"
#include "services/screens/IScreenService.h"
#include "services/shop/ShopService.h"
#include "services/time/TimeService.h"

#include <vector>

namespace Tambrel {

namespace {

void AddServices(IServiceContainer& c) {
    Add<GameEventService, IGameEventService>(c);
    Add<EngineTimeService, ITimeService>(c);
    Add<CustomPrefsService, IPrefsService>(c);
    Add<VibrationService, IVibrationService>(c);
    Add<PlayerDataServiceImpl, IPlayerDataService>(c);
    Add<CurrencyServiceImpl, ICurrencyService>(c);
    Add<RateUsServiceImpl, IRateUsService>(c);
    Add<TrophiesServiceImpl, ITrophiesService>(c);
    c.AddSingletonService<SoundsServiceImpl, ISoundsService>([](IServiceProvider& from) {
        auto& prefs = from.GetRequiredService<IPrefsService>();
        return std::make_unique<SoundsServiceImpl>(prefs, Services::GetService<ISoundManager>());
    });
    Add<InventoryService, IInventoryService>(c);
    Add<ShopService, IShopService>(c);
    Add<ChestsServiceImpl, IChestsService>(c);
    Add<RouletteService, IRouletteService>(c);
    Add<PowerMeterService, IPowerMeterService>(c);
    Add<CountryRestrictionsService, ICountryRestrictionsService>(c);
}

std::vector<ServicesHub::Addition>& Additions() {
    static std::vector<ServicesHub::Addition> additions;
    return additions;
}

}  // namespace

ServicesHub& ServicesHub::Instance() {
    static Engine::PerRun<ServicesHub> instance;
    return *instance;
}

ServicesHub::ServicesHub() : container(std::make_unique<ServiceContainer>()) {
    AddServices(*container);
    for (const Addition add : Additions()) add(*container);
}

bool ServicesHub::Add(Addition addition) {
    Additions().push_back(addition);
    return true;
}

ServicesHub::~ServicesHub() = default;

void ServicesHub::WakeListeners() {
    PlayerDataService();
    ResultService();
    ShootingService();
}

#define DEFINE_GETTER(Interface, Getter) \
    Interface& ServicesHub::Getter() { return container->GetRequiredService<Interface>(); }
TAMBREL_SERVICES(DEFINE_GETTER)
#undef DEFINE_GETTER

ISoundManager& ServicesHub::SoundManager() { return Services::GetRequiredService<ISoundManager>(); }

}  // namespace Tambrel
