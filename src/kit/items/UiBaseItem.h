#pragma once
#include "framework/events/EventAggregator.h"
#include "kit/items/UiItem.h"

namespace Kit {

// An item that knows the name under which its manager has it.
template <class TItem>
class UiBaseItem : public UiItem {
public:
    using Definition = TItem;

    static void Describe(Engine::Describer<UiBaseItem>& type) {
        type.template Base<UiItem>();
        ENGINE_FIELDS(UiBaseItem, itemType);
    }

    const TItem& ItemType() const { return itemType; }

private:
    TItem itemType;  // set in the template
};

// Sent through the EventDispatcher when a manager begins to show or to hide an item.
template <class TDef>
struct UiBaseItemShowStarted : Tambrel::IEvent {
    explicit UiBaseItemShowStarted(TDef definition) : Definition(std::move(definition)) {}
    const TDef Definition;
};

template <class TDef>
struct UiBaseItemHideStarted : Tambrel::IEvent {
    explicit UiBaseItemHideStarted(TDef definition) : Definition(std::move(definition)) {}
    const TDef Definition;
};

}  // namespace Kit
