#pragma once
#include "kit/items/UiScreen.h"
#include "kit/managers/UiBaseManager.h"

namespace Kit {

using ScreenManagerItems = UiBaseManager<UiScreen>::Items;

// Shows one screen at a time.
class UiScreenManager final : public UiBaseManager<UiScreen> {
public:
    static void Describe(Engine::Describer<UiScreenManager>& type) { type.Base<UiBaseManager>(); }
    UiScreenManager() : UiBaseManager("Screen") {}

    // Null when a screen is shown already or there is none of this name; also when it is no T, though it shows then.
    template <class T = UiScreen>
    T* Show(const Definition& definition, std::shared_ptr<IScreenSettings> settings = {},
            std::shared_ptr<IScreenStateEvents> stateEvents = {}) {
        return dynamic_cast<T*>(ShowScreen(definition, std::move(settings), std::move(stateEvents)));
    }

    // The place is free at once, so the next screen may come while this one goes. Without a screen both are called now.
    void HideCurrent(Engine::Delegate<> hideCallback = {}, Engine::Delegate<> hiddenCallback = {});

    template <class T = UiScreen>
    T* HideCurrentAndShow(const Definition& definition, std::shared_ptr<IScreenSettings> settings = {},
                          std::shared_ptr<IScreenStateEvents> stateEvents = {}) {
        HideCurrent();
        return Show<T>(definition, std::move(settings), std::move(stateEvents));
    }

    template <class T = UiScreen>
    T* GetActiveScreen() const {
        return dynamic_cast<T*>(ActiveItem());
    }

private:
    UiScreen* ShowScreen(const Definition& definition, std::shared_ptr<IScreenSettings> settings,
                         std::shared_ptr<IScreenStateEvents> stateEvents);
    bool IsOpen(const UiScreen& screen) const override { return ActiveItem() == &screen; }
    void Forget(const UiScreen& screen) override;
};

}  // namespace Kit
