#include "kit_templates/builder/screen/BuilderUnlockPanel.h"

#include "engine/scene/TreeCopy.h"
#include "kit_templates/builder/BuilderService.h"
#include "kit_templates/builder/BuilderSounds.h"
#include "kit_templates/builder/data/RewardedVideoRewards.h"
#include "kit_templates/builder/screen/BuilderVariantCell.h"
#include "kit_templates/widgets/RewardedVideoAdvertisingButton.h"

using namespace Engine;
using Tambrel::AdActionResultType;

namespace Kit::Builder {

void BuilderUnlockPanel::Describe(Describer<BuilderUnlockPanel>& type) {
    type.Base<UnlockPanelBase>();
    ENGINE_FIELDS(BuilderUnlockPanel, hammerVariantCells, rewardedVariantCells);
}
ENGINE_REGISTER(BuilderUnlockPanel);

void BuilderUnlockPanel::SetItemId(const std::string& newItemId) {
    DestroyCells();
    itemId = newItemId;
    for (const ItemVariant& variant : BuilderService::BuilderData().GetItemData(itemId).Variants()) {
        const bool isForHammers = variant.UnlockType() == ItemUnlockType::Hammers;
        const Ref<BuilderVariantCell> cell =
            &Instantiate(isForHammers ? *hammerVariantCells : *rewardedVariantCells, variantCellsRoot.Get());
        try {
            cell->Initialize(itemId, variant, RewardedVideoPlacement, {this, &BuilderUnlockPanel::UnlockSelected},
                             {this, &BuilderUnlockPanel::UnlockForVideo});
        } catch (const InvalidOperation&) {
            cell->Owner().Destroy();
            throw;
        }
        selectClicks.Add(cell->SelectClick, {this, &BuilderUnlockPanel::Select});
        variantCells.push_back(cell);
    }
}

void BuilderUnlockPanel::Select(BuilderVariantCell& cell) {
    if (selectedCell == &cell) return;
    if (selectedCell && selectedCell->Variant().UnlockType() == ItemUnlockType::RewardedVideo) {
        selectedCell->GetRewardedVideoButton()->StopRewardRequest();
        selectedCell->GetRewardedVideoButton()->Initialize(RewardedVideoPlacement);
    }
    selectedCell = &cell;
    for (const auto& each : variantCells) each->SetSelected(each == selectedCell);

    IBuilderService& builder = BuilderService::RequiredService();
    builder.Events().PreviewItemVariant({itemId, cell.Variant().VariantId()});
    PlayBuilderSound(builder.Settings()->BuildingPreviewSoundKey());
}

void BuilderUnlockPanel::UnlockForVideo(AdActionResultType result) {
    if (result != AdActionResultType::Success) return;
    BuilderService::RequiredService().Events().UnlockItemForRewardedVideo(
        {RewardedVideoPlacement,
         RewardedVideoRewards::GetWithBuilderItemVariant(itemId, selectedCell->Variant().VariantId())});
    UnlockSelected();
}

void BuilderUnlockPanel::UnlockSelected() {
    DisposeCells();  // a video that ends late must not buy it again
    IBuilderService& builder = BuilderService::RequiredService();
    builder.Settings()->SpendMoney(BuilderService::BuilderData().GetItemData(itemId).Price());
    builder.UnlockService().UnlockItem(itemId, selectedCell->Variant().VariantId());
    Finished.Raise(*this);
}

void BuilderUnlockPanel::DisposeCells() {
    selectClicks.End();
    for (const auto& cell : variantCells) {
        if (cell) cell->Dispose();
    }
}

void BuilderUnlockPanel::DestroyCells() {
    DisposeCells();
    for (const auto& cell : std::exchange(variantCells, {})) {
        if (cell) cell->Owner().Destroy();
    }
    selectedCell = nullptr;
}

}  // namespace Kit::Builder
