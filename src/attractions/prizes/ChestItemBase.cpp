#include "attractions/prizes/ChestItemBase.h"

#include "engine/canvas/Button.h"
#include "engine/canvas/Image.h"
#include "engine/drawing/ParticleSystem.h"
#include "engine/text/Label.h"
#include "kit/widgets/AnimationEventsListener.h"
#include "kit/widgets/Safe.h"

using namespace Engine;

namespace Kit {

void ChestItemBase::Describe(Describer<ChestItemBase>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(ChestItemBase, animationEventsListener, safe, prizeIcon, coinsAmount, coinsImage, confetti, button);
}

void ChestItemBase::Initialize() {
    safe->Initialize();
    coinsImage->Owner().SetActive(false);
    coinsAmount->Owner().SetActive(false);
    prizeIcon->Owner().SetActive(false);
}

void ChestItemBase::TurnOffButtonUntilAnimationEvent() {
    if (!animationEventsListener) return;
    button->isInteractable = false;
    animationEventsListener->AddListener({this, &ChestItemBase::TurnOnButton});
}

void ChestItemBase::TurnOnButton() { button->isInteractable = true; }

void ChestItemBase::BeginOpening() {
    button->isInteractable = false;
    safe->Open();
}

void ChestItemBase::ShowAmount(std::shared_ptr<Picture> icon, int amount) {
    coinsImage->SetSprite(std::move(icon));
    coinsImage->Owner().SetActive(true);
    coinsAmount->SetText(std::to_string(amount));
    coinsAmount->Owner().SetActive(true);
}

void ChestItemBase::ShowItem(std::shared_ptr<Picture> icon) {
    prizeIcon->SetSprite(std::move(icon));
    prizeIcon->Owner().SetActive(true);
}

}  // namespace Kit
