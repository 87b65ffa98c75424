#include "kit/managers/UiScreenManager.h"

using namespace Engine;

namespace Kit {

ENGINE_REGISTER(UiScreenManager);
ENGINE_REGISTER(UiScreen);

UiScreen* UiScreenManager::ShowScreen(const Definition& definition, std::shared_ptr<IScreenSettings> settings,
                                      std::shared_ptr<IScreenStateEvents> stateEvents) {
    if (IsAnyItemsShown()) return nullptr;
    FinishHiding(definition);
    if (IsAnyItemsShown()) return nullptr;  // by whoever waited for that

    UiScreen* screen = ItemByType(definition);
    if (screen) Open(*screen, definition, SortingOrder(), std::move(settings), std::move(stateEvents));
    return screen;
}

void UiScreenManager::HideCurrent(Delegate<> hideCallback, Delegate<> hiddenCallback) {
    if (UiScreen* screen = ActiveItem()) {
        Forget(*screen);
        Close(*screen, std::move(hideCallback), std::move(hiddenCallback));
    } else {
        hideCallback();
        hiddenCallback();
    }
}

void UiScreenManager::Forget(const UiScreen& screen) {
    if (IsOpen(screen)) SetActiveItem(nullptr);
}

}  // namespace Kit
