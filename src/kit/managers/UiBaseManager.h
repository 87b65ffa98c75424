#pragma once
#include "engine/core/Log.h"
#include "engine/drawing/Camera.h"
#include "engine/scene/TreeCopy.h"
#include "framework/events/EventDispatcher.h"
#include "framework/singletons/SerializableDictionary.h"
#include "kit/items/UiBaseItem.h"

namespace Kit {

// Makes screens or popups from their templates when they are first asked for by name, and keeps them for the next time.
template <class TBaseItem>
class UiBaseManager : public Engine::Component {
public:
    using Definition = typename TBaseItem::Definition;
    using Items = Tambrel::SerializableDictionary<Definition, Engine::Ref<TBaseItem>>;

    static void Describe(Engine::Describer<UiBaseManager>& type) {
        type.template Base<Engine::Component>();
        ENGINE_FIELDS(UiBaseManager, sortingOrder, sortingLayerName, activeItemsRoot, usedItemsRoot, itemTemplates,
                      poolItems);
    }

    void Initialize(Engine::Camera* camera) { uiCamera = camera; }

    bool ContainsItem(const Definition& definition) const { return itemTemplates.Contains(definition); }
    // The item of this name below the root of the active ones, not shown yet. Null, with an error line, without a
    // template.
    TBaseItem* ItemByType(const Definition& definition);

    bool IsAnyItemsShown() const { return static_cast<bool>(activeItem); }
    TBaseItem* ActiveItem() const { return activeItem.Get(); }
    void SetActiveItem(TBaseItem* item) { activeItem = item; }

    const Items& ItemTemplates() const { return itemTemplates; }
    const Items& UsedItems() const { return usedItems; }
    int SortingOrder() const { return sortingOrder; }
    const std::string& SortingLayerName() const { return sortingLayerName; }
    Engine::Transform* ActiveItemsRoot() const { return activeItemsRoot.Get(); }
    Engine::Transform* UsedItemsRoot() const { return usedItemsRoot.Get(); }
    Engine::Camera* UiCamera() const { return uiCamera.Get(); }

protected:
    explicit UiBaseManager(const char* itemKind) : itemKind(itemKind) {}

    // An item that is wanted again while it is still on its way out.
    void FinishHiding(const Definition& definition);
    // For an item that the subclass counts as open. If its settings are refused, it is forgotten and the error goes on.
    void Open(TBaseItem& item, const Definition& definition, int order, std::shared_ptr<IScreenSettings> settings,
              std::shared_ptr<IScreenStateEvents> stateEvents);
    void Close(TBaseItem& item, Engine::Delegate<> hideCallback, Engine::Delegate<> hiddenCallback);

    virtual bool IsOpen(const TBaseItem& item) const = 0;
    virtual void Forget(const TBaseItem& item) = 0;  // it no longer counts as open

private:
    void Park(TBaseItem& item) const {
        if (poolItems) item.Pose().SetParent(usedItemsRoot.Get(), Engine::Transform::Keep::Local);
    }

    // Set in the template
    int sortingOrder = 0;
    std::string sortingLayerName;
    Engine::Ref<Engine::Transform> activeItemsRoot;
    Engine::Ref<Engine::Transform> usedItemsRoot;  // active as well: an item moves there as it begins to hide
    Items itemTemplates;
    bool poolItems = true;

    const char* itemKind;  // for the log
    Items usedItems;
    Engine::Ref<TBaseItem> activeItem;
    Engine::Ref<Engine::Camera> uiCamera;
};

template <class TBaseItem>
TBaseItem* UiBaseManager<TBaseItem>::ItemByType(const Definition& definition) {
    if (const auto* used = usedItems.Find(definition); used && *used) {
        (*used)->Pose().SetParent(activeItemsRoot.Get(), Engine::Transform::Keep::Local);
        return used->Get();
    }
    const auto* original = itemTemplates.Find(definition);
    if (!original || !*original) {
        Engine::Log::Error(std::string(itemKind) + " prefab: " + definition.ToText() + " doesn't set!", this);
        return nullptr;
    }
    TBaseItem& made = Engine::Instantiate(**original, activeItemsRoot.Get());
    if (poolItems) usedItems[definition] = &made;
    return &made;
}

template <class TBaseItem>
void UiBaseManager<TBaseItem>::FinishHiding(const Definition& definition) {
    if (const auto* used = usedItems.Find(definition); used && *used) (*used)->FinishHiding();
}

template <class TBaseItem>
void UiBaseManager<TBaseItem>::Open(TBaseItem& item, const Definition& definition, int order,
                                    std::shared_ptr<IScreenSettings> settings,
                                    std::shared_ptr<IScreenStateEvents> stateEvents) {
    activeItem = &item;
    try {
        item.SetSortingOrder(order);
        item.SetSortingLayerName(sortingLayerName);
        item.Initialize(std::move(settings), std::move(stateEvents));
    } catch (...) {
        Forget(item);
        item.Owner().SetActive(false);
        Park(item);
        if (!poolItems) item.Owner().Destroy();
        throw;
    }
    if (!IsOpen(item) || item.IsHiding()) return;  // it found nothing to show, and has closed itself
    item.Show();
    Tambrel::EventDispatcher::Dispatch(UiBaseItemShowStarted<Definition>(definition));
}

template <class TBaseItem>
void UiBaseManager<TBaseItem>::Close(TBaseItem& item, Engine::Delegate<> hideCallback,
                                     Engine::Delegate<> hiddenCallback) {
    Tambrel::EventDispatcher::Dispatch(UiBaseItemHideStarted<Definition>(item.ItemType()));
    // The item keeps these, and lies below the manager.
    item.Hide(
        [this, &item, hideCallback] {
            if (item.IsHiding()) {  // unless its flow has led straight back to it
                Forget(item);
                Park(item);
            }
            hideCallback();
        },
        [this, &item, hiddenCallback] {
            if (!poolItems) item.Owner().Destroy();
            hiddenCallback();
        });
}

}  // namespace Kit
