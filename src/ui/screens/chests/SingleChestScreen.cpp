#include "ui/screens/chests/SingleChestScreen.h"

#include "framework/services/Services.h"
#include "services/ServicesHub.h"
#include "services/ads/AdPlacements.h"
#include "services/levels/ILevelExitService.h"
#include "ui/screens/chests/GuiSingleChest.h"

using namespace Engine;

namespace Tambrel {

void SingleChestScreen::Describe(Describer<SingleChestScreen>& type) {
    type.Base<ScreenBase>();
    ENGINE_FIELDS(SingleChestScreen, guiSingleChest);
}
ENGINE_REGISTER(SingleChestScreen);

void SingleChestScreen::OnWake() { levelExit = &ServicesHub::Instance().LevelExitService(); }

void SingleChestScreen::Initialize(std::shared_ptr<const IRewardItem> rewardItem) {
    IAdvertisingManager* ads = Services::AdvertisingManager();
    if (!ads) throw InvalidOperation("Nobody can tell how the chest is offered.");
    const char* placement = RewardedVideoPlacements::SingleChest;
    guiSingleChest->Initialize(std::move(rewardItem), ads->GetPlacementSettings(placement), placement,
                               [levelExit = levelExit] { levelExit->RunAfterChests(); });
}

}  // namespace Tambrel
