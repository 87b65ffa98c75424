#include "ui/screens/funfair/FunFairUnlockPanel.h"

#include "engine/canvas/Button.h"
#include "engine/scene/Need.h"
#include "game/assets/FunFairAssetService.h"
#include "services/ServicesHub.h"
#include "services/ads/AdPlacements.h"
#include "services/assets/IAssetServices.h"
#include "services/data/DataHub.h"
#include "services/events/GameEvents.h"
#include "services/fair/IFunFairServices.h"
#include "services/player/ICurrencyService.h"
#include "services/prefs/IPrefsService.h"
#include "services/prefs/PrefsKeys.h"
#include "ui/framework/buttons/RewardVideoButton.h"
#include "ui/screens/funfair/FunFairVariantCell.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(FunFairUnlockPanel);

void FunFairUnlockPanel::OnWake() {
    ServicesHub& hub = ServicesHub::Instance();
    funFairUnlockService = &hub.FunFairUnlockService();
    currencyService = &hub.CurrencyService();
    funFairAssetService = &hub.AssetServices().FunFair();
    gameEventService = &hub.GameEventService();
    funFairData = &DataHub::FunFair();
    prefsService = &hub.PrefsService();
}

void FunFairUnlockPanel::SetItemId(const std::string& newItemId) {
    using Self = FunFairUnlockPanel;
    DisposeVariantCells();
    itemId = newItemId;
    for (const ItemVariant& variant : funFairData->GetItemData(itemId).variants) {
        const ItemUnlockType type = variant.unlockType;
        if (type != ItemUnlockType::Hammers && type != ItemUnlockType::RewardedVideo) {
            throw InvalidOperation("The variant " + variant.variantId + " of " + itemId + " has no way to unlock it.");
        }
        FunFairVariantCell& cell = funFairAssetService->InstantiateVariantCell(type, variantCellsRoot.Get());
        cell.Initialize(itemId, variant);
        cellEvents.Add(cell.SelectClick, {this, &Self::VariantCell_OnSelectClick});
        if (type == ItemUnlockType::Hammers) {
            cellEvents.Add(cell.GetHammersButton()->Clicked, {this, &Self::UnlockForHammersButton_OnClick});
        } else {
            const Ref<CancellableRewardVideoButton> video = cell.GetRewardedVideoButton();
            video->Initialize(RewardedVideoPlacements::FunFairUnlock);
            cellEvents.Add(video->OnRewardedVideoButtonShow,
                           {this, &Self::UnlockForAdsButton_OnRewardedVideoButtonShow});
        }
        variantCells.emplace_back(&cell);
    }
}

void FunFairUnlockPanel::SelectCell(FunFairVariantCell& cell) {
    if (selectedCell == &cell) return;
    if (const auto video = selectedCell ? selectedCell->GetRewardedVideoButton() : nullptr) {
        video->StopRewardRequest();
        video->Initialize(RewardedVideoPlacements::FunFairUnlock);
    }
    selectedCell = &cell;
    for (const Ref<FunFairVariantCell>& each : variantCells) each->SetSelected(each == &cell);
    gameEventService->FunFairEvents.ItemVariantPreviewed.Raise({itemId, cell.Variant.variantId});
}

void FunFairUnlockPanel::UnlockSelectedVariant() {
    if (!selectedCell) return;
    cellEvents.End();  // a video that ends late must not buy it again
    prefsService->SetBool(PrefsKeys::FunFair::WasPressedBuild, true);
    currencyService->SpendHammers(funFairData->GetItemData(itemId).priceHammers);
    funFairUnlockService->UnlockItem(itemId, selectedCell->Variant.variantId);
    Finished.Raise(*this);
}

void FunFairUnlockPanel::UnlockForAdsButton_OnRewardedVideoButtonShow(CancellableRewardVideoButton& button,
                                                                      AdActionResultType result) {
    if (result != AdActionResultType::Success) return;
    if (!selectedCell) SelectCell(NeedAbove<FunFairVariantCell>(button));  // no video is watched for nothing
    const std::string reward = RewardedVideoRewards::GetWithFunFairItemVariant(itemId, selectedCell->Variant.variantId);
    gameEventService->FunFairEvents.ItemUnlockedForRewardedVideo.Raise({button.Placement(), reward});
    UnlockSelectedVariant();
}

void FunFairUnlockPanel::DisposeVariantCells() {
    cellEvents.End();
    selectedCell = nullptr;
    for (const Ref<FunFairVariantCell>& cell : std::exchange(variantCells, {})) {
        if (!cell) continue;
        if (const auto video = cell->GetRewardedVideoButton()) video->StopRewardRequest();
        cell->Owner().Destroy();
    }
}

}  // namespace Tambrel
