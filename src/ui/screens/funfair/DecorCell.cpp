#include "ui/screens/funfair/DecorCell.h"

#include "engine/canvas/Button.h"
#include "engine/canvas/Slider.h"
#include "engine/text/Format.h"
#include "engine/text/Label.h"
#include "game/meta/funfair/scene/DecorObject.h"
#include "game/services/ads/RewardedVideoPlacements.h"
#include "ui/framework/buttons/CancellableRewardVideoButton.h"

using namespace Engine;

namespace Tambrel {

void DecorCell::Describe(Describer<DecorCell>& type) {
    type.Base<Component>();
    type.Field("getButton", &DecorCell::getButton);
    type.Field("adsGetButton", &DecorCell::adsGetButton);
    type.Field("incompleteRoot", &DecorCell::incompleteRoot);
    type.Field("completeRoot", &DecorCell::completeRoot);
    type.Field("lockedRoot", &DecorCell::lockedRoot);
    type.Field("progressSlider", &DecorCell::progressSlider);
    type.Field("progressLabels", &DecorCell::progressLabels);
    type.Field("icons", &DecorCell::icons);
}
ENGINE_REGISTER(DecorCell);

void DecorCell::OnEnable() {
    buttons.Add(getButton->Clicked, {this, &DecorCell::GetButton_OnClick});
    buttons.Add(adsGetButton->OnRewardedVideoButtonShow,
                [this](CancellableRewardVideoButton&, AdActionResultType result) {
                    if (result == AdActionResultType::Success) OpenItem(RewardedVideoPlacements::FunFairUnlock);
                });
}

void DecorCell::OnDisable() {
    if (adsGetButton) adsGetButton->StopRewardRequest();
    buttons.End();
}

void DecorCell::Initialize(DecorObject& object, RewardedVideoShowingAdsState showState) {
    decorObject = &object;
    for (const Ref<Image>& icon : icons) icon->SetSprite(object.Icon());
    const bool isFree = showState == RewardedVideoShowingAdsState::FreeReward;
    getButton->Owner().SetActive(isFree);
    adsGetButton->Owner().SetActive(!isFree);
    adsGetButton->Initialize(RewardedVideoPlacements::FunFairUnlock);
    UpdateVisual(Status());
}

DecorObjectStatus DecorCell::Status() const { return decorObject->Status(); }

void DecorCell::UpdateVisual(DecorObjectStatus status) {
    const int done = decorObject->ItemCompletedCount(), all = decorObject->ItemCount();
    progressSlider->SetValue(all > 0 ? static_cast<float>(done) / static_cast<float>(all) : 1);
    progressLabels->SetText(Format("{0}/{1}", done, all));
    incompleteRoot->SetActive(status == DecorObjectStatus::Incomplete);
    completeRoot->SetActive(status == DecorObjectStatus::Complete);
    lockedRoot->SetActive(status != DecorObjectStatus::Incomplete && status != DecorObjectStatus::Complete);
}

void DecorCell::OpenItem(const std::string& placement) {
    decorObject->OpenItem(placement);
    UpdateVisual(Status());
}

}  // namespace Tambrel
