#pragma once
#include "engine/core/Subscriptions.h"
#include "engine/scene/Component.h"
#include "framework/contracts/Advertising.h"

namespace Engine {
class CanvasGroup;
}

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
class FunFairUnlockPanel final : public Engine::Component {
public:
    static void Describe(Engine::Describer<FunFairUnlockPanel>& type);

    void Show();
    void Hide(bool animated);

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

    // Set in the template
    Engine::Ref<Engine::CanvasGroup> canvasGroup;
    Engine::Ref<Engine::Transform> variantCellsRoot;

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
