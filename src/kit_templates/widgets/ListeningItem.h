#pragma once
#include "engine/canvas/Button.h"
#include "engine/core/Subscriptions.h"
#include "kit/items/UiPopup.h"
#include "kit/items/UiScreen.h"

namespace Kit {

// A screen or popup that listens to its buttons while it is enabled: it subscribes in OnEnable, and the rest is here.
template <class Item>
class ListeningItem : public Item {
public:
    static void Describe(Engine::Describer<ListeningItem>& type) { type.template Base<Item>(); }

protected:
    void OnDisable() override {
        Item::OnDisable();
        subscriptions.End();
    }

    // Not while the item fades away: a second tap would close whatever has come after it. The button may be unset.
    void OnClick(const Engine::Ref<Engine::Button>& button, Engine::Delegate<> handler) {
        if (!button) return;
        subscriptions.Add(button->Clicked, [this, handler] {
            if (!this->IsHiding()) handler();
        });
    }

    Engine::Subscriptions subscriptions;
};

using ListeningScreen = ListeningItem<UiScreen>;
using ListeningPopup = ListeningItem<UiPopup>;

}  // namespace Kit
