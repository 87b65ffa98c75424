#pragma once
#include "engine/canvas/PointerEvents.h"
#include "kit_templates/gallery/GalleryItemData.h"

namespace Engine {
class Image;
class ParticleSystem;
}  // namespace Engine

namespace Kit {

class UiSoundPlayer;

// One cell of the gallery: closed, opened or premium, and perhaps selected or new. Cells are used again for each tab.
class GalleryItem : public Engine::Component, public Engine::IPointerClick {
public:
    static void Describe(Engine::Describer<GalleryItem>& type);

    // Without a `closedSprite` the closed cell looks as in its template.
    void Initialize(std::shared_ptr<GalleryItemData> itemData, Engine::Delegate<GalleryItem&> onSelectedCallback,
                    std::shared_ptr<Engine::Picture> closedSprite = {});
    void Open();  // with confetti, and selected
    void ShowNewIndicator() { newItemIndicator->SetActive(true); }
    void SetSelected(bool isSelected);  // true also tells the owner
    bool IsAvailable() const { return isAvailable; }

    void OnPointerClick(const Engine::PointerEvent& event) override;

protected:
    void OnWake() override;

private:
    void LoadIcon();
    void ShowBorders(bool isSelected) const;

    // Set in the template
    Engine::Ref<Engine::Image> icon;
    Engine::Ref<Engine::SceneObject> loadingIndicator;  // may be left out
    Engine::Ref<Engine::SceneObject> closedBackground, openedBackground, selectedBorder;
    Engine::Ref<Engine::SceneObject> premiumBackground, premiumBorder, premiumSelectedBorder;
    Engine::Ref<Engine::SceneObject> newItemIndicator;
    Engine::Ref<UiSoundPlayer> unlockSoundPlayer, selectedSoundPlayer;
    float scaleAnimationTime = 0.3f;
    Engine::Ref<Engine::ParticleSystem> confettiFX;

    std::shared_ptr<GalleryItemData> data;
    Engine::Delegate<GalleryItem&> onSelected;
    bool isAvailable = false, isPremium = false, isClickable = true;
    Engine::Ref<Engine::Image> closedBackgroundImage;
    std::shared_ptr<Engine::Picture> originClosedSprite;
    int uses = 0;  // tells an icon that comes late that the cell has gone on to another item
};

}  // namespace Kit
