#include "kit_templates/gallery/GalleryItem.h"

#include "engine/canvas/Image.h"
#include "engine/drawing/ParticleSystem.h"
#include "engine/tweens/Tweens.h"
#include "kit/sounds/UiSoundPlayer.h"

using namespace Engine;

namespace Kit {

void GalleryItem::Describe(Describer<GalleryItem>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(GalleryItem, icon, loadingIndicator, closedBackground, openedBackground, selectedBorder,
                  premiumBackground, premiumBorder, premiumSelectedBorder, newItemIndicator, unlockSoundPlayer,
                  selectedSoundPlayer, scaleAnimationTime, confettiFX);
}
ENGINE_REGISTER(GalleryItem);

void GalleryItem::OnWake() {
    closedBackgroundImage = closedBackground->Get<Image>();
    originClosedSprite = closedBackgroundImage->Sprite();
}

void GalleryItem::Initialize(std::shared_ptr<GalleryItemData> itemData, Delegate<GalleryItem&> onSelectedCallback,
                             std::shared_ptr<Picture> closedSprite) {
    ++uses;
    data = std::move(itemData);
    onSelected = std::move(onSelectedCallback);
    isPremium = data->isPremium;
    isAvailable = data->isOpened || isPremium;
    isClickable = data->isClickable;

    icon->Owner().SetActive(false);
    newItemIndicator->SetActive(false);
    if (loadingIndicator) loadingIndicator->SetActive(false);
    if (isAvailable) LoadIcon();

    closedBackgroundImage->SetSprite(closedSprite ? closedSprite : originClosedSprite);
    closedBackground->SetActive(!isAvailable);
    openedBackground->SetActive(isAvailable);
    premiumBackground->SetActive(!isAvailable && isPremium);
    ShowBorders(data->isSelected);
}

void GalleryItem::LoadIcon() {
    icon->Owner().SetActive(false);
    if (loadingIndicator) loadingIndicator->SetActive(true);
    data->GetIcon([cell = Ref<GalleryItem>(this), use = uses](const std::shared_ptr<Picture>& picture) {
        if (!cell || cell->uses != use) return;
        if (cell->loadingIndicator) cell->loadingIndicator->SetActive(false);
        cell->icon->SetSprite(picture);
        cell->icon->Owner().SetActive(picture != nullptr);  // an image without one is a white square
    });
}

void GalleryItem::ShowBorders(bool isSelected) const {
    selectedBorder->SetActive(isSelected && !isPremium);
    premiumBorder->SetActive(!isSelected && isPremium);
    premiumSelectedBorder->SetActive(isSelected && isPremium);
}

void GalleryItem::SetSelected(bool isSelected) {
    ShowBorders(isSelected);
    if (isSelected) onSelected(*this);
}

void GalleryItem::OnPointerClick(const PointerEvent&) {
    if (isAvailable && isClickable) {
        SetSelected(true);
        Tweens::Kill(this);
        Pose().SetLocalScale(Vector3(0));
        Tweens::For(this).ScaleTo(1, scaleAnimationTime).Eased(Ease::OutBounce);
        selectedSoundPlayer->Play();
    } else if (isPremium) {
        onSelected(*this);
    }
}

void GalleryItem::Open() {
    isAvailable = true;
    closedBackground->SetActive(false);
    openedBackground->SetActive(true);
    premiumBackground->SetActive(isPremium);
    unlockSoundPlayer->Play();
    confettiFX->Play();
    SetSelected(true);
    LoadIcon();
    ShowNewIndicator();
}

}  // namespace Kit
