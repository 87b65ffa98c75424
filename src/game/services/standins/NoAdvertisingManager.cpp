#include "game/services/standins/NoAdvertisingManager.h"

#include "engine/core/Log.h"
#include "framework/scheduling/Scheduler.h"
#include "framework/startup/InitQueueService.h"

using namespace Engine;

namespace Tambrel {

void NoAdvertisingManager::Describe(Describer<NoAdvertisingManager>& type) {
    InitQueueService<IAdvertisingManager>(type, 4);
}
ENGINE_REGISTER(NoAdvertisingManager);

NoAdvertisingManager::NoAdvertisingManager() { Log::Info("There are no ads yet."); }

void NoAdvertisingManager::TryShowAdByModule(AdModule module, const std::string&, OnResult onResult) {
    if (module != AdModule::RewardedVideo) {
        onResult(AdActionResultType::NotAvailable);
        return;
    }
    Scheduler::Instance().CallMethodWithDelay(
        this, [onResult] { onResult(AdActionResultType::Success); }, 1, true);
}

void NoAdvertisingManager::TryHideAdByModule(AdModule, OnResult onResult) {
    onResult(AdActionResultType::NotAvailable);
}

bool NoAdvertisingManager::IsAdModuleByPlacementAvailable(AdModule module, const std::string&, OnRefused) {
    return module == AdModule::RewardedVideo;
}

RewardedVideoPlacementSettings NoAdvertisingManager::GetPlacementSettings(const std::string& placement) {
    const bool isOffered = placement == "boss_extra_try";
    return {isOffered ? RewardedVideoShowingAdsState::Rewarded : RewardedVideoShowingAdsState::None};
}

}  // namespace Tambrel
