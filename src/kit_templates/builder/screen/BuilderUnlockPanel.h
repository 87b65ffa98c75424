#pragma once
#include "attractions/park/UnlockPanelBase.h"
#include "engine/core/Subscriptions.h"
#include "framework/contracts/Advertising.h"
#include "kit_templates/widgets/RewardedVideoPlacements.h"

namespace Kit::Builder {

class BuilderVariantCell;

// Offers the looks of an item. The player tries them and builds one, which costs the item's price, also after a video.
class BuilderUnlockPanel final : public UnlockPanelBase {
public:
    static void Describe(Engine::Describer<BuilderUnlockPanel>& type);

    static constexpr const char* RewardedVideoPlacement = RewardedVideoPlacements::BuilderUnlock;

    void SetItemId(const std::string& newItemId);  // nothing is selected then

    Engine::Event<BuilderUnlockPanel&> Finished;

private:
    void OnDestroy() override { DestroyCells(); }

    void Select(BuilderVariantCell& cell);
    void UnlockForVideo(Tambrel::AdActionResultType result);
    void UnlockSelected();
    void DisposeCells();
    void DestroyCells();

    Engine::Ref<BuilderVariantCell> hammerVariantCells, rewardedVariantCells;  // templates, set in this one's

    std::string itemId;
    std::vector<Engine::Ref<BuilderVariantCell>> variantCells;
    Engine::Ref<BuilderVariantCell> selectedCell;
    Engine::Subscriptions selectClicks;
};

}  // namespace Kit::Builder
