#include "kit/managers/UiPopupManager.h"

using namespace Engine;

namespace Kit {

void UiPopupManager::Describe(Describer<UiPopupManager>& type) {
    type.Base<UiBaseManager>();
    ENGINE_FIELDS(UiPopupManager, sortingOrderChangeStep);
}
ENGINE_REGISTER(UiPopupManager);
ENGINE_REGISTER(UiPopup);

UiPopup* UiPopupManager::ShowPopup(const Definition& definition, std::shared_ptr<IScreenSettings> settings,
                                   std::shared_ptr<IScreenStateEvents> stateEvents) {
    if (HasOpen(definition)) return nullptr;
    FinishHiding(definition);
    if (HasOpen(definition)) return nullptr;  // by whoever waited for that

    UiPopup* popup = ItemByType(definition);
    if (!popup) return nullptr;
    const int order = ActiveItem() ? ActiveItem()->SortingOrder() + sortingOrderChangeStep : SortingOrder();
    activeItems.push_back(popup);
    Open(*popup, definition, order, std::move(settings), std::move(stateEvents));
    return popup;
}

void UiPopupManager::HideCurrent(Delegate<> hideCallback, Delegate<> hiddenCallback) {
    UiPopup* top = ActiveItem();
    if (top && !top->IsHiding()) Close(*top, std::move(hideCallback), std::move(hiddenCallback));
}

void UiPopupManager::Hide(UiPopup& popup) {
    if (IsOpen(popup) && !popup.IsHiding()) Close(popup, {}, {});
}

void UiPopupManager::Forget(const UiPopup& popup) {
    std::erase_if(activeItems, [&](const Ref<UiPopup>& open) { return !open || open.Get() == &popup; });
    SetActiveItem(activeItems.empty() ? nullptr : activeItems.back().Get());
}

bool UiPopupManager::HasOpen(const Definition& definition) const {
    return std::ranges::any_of(activeItems,
                               [&](const Ref<UiPopup>& open) { return open && open->ItemType() == definition; });
}

}  // namespace Kit
