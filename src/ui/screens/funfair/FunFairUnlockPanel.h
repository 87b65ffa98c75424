#pragma once
#include "attractions/park/UnlockPanelBase.h"
#include "engine/core/Subscriptions.h"
#include "framework/contracts/Advertising.h"

namespace Tambrel {

class CancellableRewardVideoButton;
class FunFairAssetService;
class FunFairData;
class FunFairVariantCell;
class ICurrencyService;
class IFunFairUnlockService;
class IGameEventService;
class IPrefsService;

// Offers the looks of the next ride. The player tries them, and builds one.
class FunFairUnlockPanel final : public Kit::UnlockPanelBase {
public:
    static void Describe(Engine::Describer<FunFairUnlockPanel>& type) { type.Base<UnlockPanelBase>(); }

    void SetItemId(const std::string& newItemId);  // nothing is selected then
    void SelectCell(FunFairVariantCell& cell);
    void UnlockSelectedVariant();  // costs the hammers, also after a video; once an item
    void DisposeVariantCells();

    Engine::Event<FunFairUnlockPanel&> Finished;

private:
    void OnWake() override;
    void OnDestroy() override { DisposeVariantCells(); }

    void VariantCell_OnSelectClick(FunFairVariantCell& cell) { SelectCell(cell); }
    void UnlockForHammersButton_OnClick() { UnlockSelectedVariant(); }
    void UnlockForAdsButton_OnRewardedVideoButtonShow(CancellableRewardVideoButton& button, AdActionResultType result);

    IFunFairUnlockService* funFairUnlockService = nullptr;
    ICurrencyService* currencyService = nullptr;
    const FunFairAssetService* funFairAssetService = nullptr;
    IGameEventService* gameEventService = nullptr;
    const FunFairData* funFairData = nullptr;
    IPrefsService* prefsService = nullptr;

    std::string itemId;
    std::vector<Engine::Ref<FunFairVariantCell>> variantCells;
    Engine::Ref<FunFairVariantCell> selectedCell;
    Engine::Subscriptions cellEvents;
};

}  // namespace Tambrel
