#pragma once
#include "kit/items/UiPopup.h"
#include "kit/managers/UiBaseManager.h"

namespace Kit {

using PopupManagerItems = UiBaseManager<UiPopup>::Items;

// A stack of popups: each new one lies above the last, and only the top one can be closed.
//
//     UiManager::Instance()->PopupManager().Show(UiPopupType::NoInternet);
class UiPopupManager final : public UiBaseManager<UiPopup> {
public:
    static void Describe(Engine::Describer<UiPopupManager>& type);
    UiPopupManager() : UiBaseManager("Popup") {}

    // Null when one of this name is open already or there is none; also when it is no T, though it shows then.
    template <class T = UiPopup>
    T* Show(const Definition& definition, std::shared_ptr<IScreenSettings> settings = {},
            std::shared_ptr<IScreenStateEvents> stateEvents = {}) {
        return dynamic_cast<T*>(ShowPopup(definition, std::move(settings), std::move(stateEvents)));
    }

    // The top popup stays the current one until its hide starts. Without one, or when it was told to hide already,
    // nothing happens and nobody is called.
    void HideCurrent(Engine::Delegate<> hideCallback = {}, Engine::Delegate<> hiddenCallback = {});
    void Hide(UiPopup& popup);  // the same for one that another may have come to lie on

    const std::vector<Engine::Ref<UiPopup>>& ActiveItems() const { return activeItems; }  // the lowest first

private:
    UiPopup* ShowPopup(const Definition& definition, std::shared_ptr<IScreenSettings> settings,
                       std::shared_ptr<IScreenStateEvents> stateEvents);
    bool IsOpen(const UiPopup& popup) const override { return HasOpen(popup.ItemType()); }
    void Forget(const UiPopup& popup) override;
    bool HasOpen(const Definition& definition) const;

    int sortingOrderChangeStep = 100;  // set in the template
    std::vector<Engine::Ref<UiPopup>> activeItems;
};

}  // namespace Kit
