#pragma once
#include "devmenu/models/WidgetModel.h"

namespace DevMenu {

// A heading between rows.
class SeparatorModel : public LabelledModel {
public:
    static void Describe(Engine::Describer<SeparatorModel>& type) { type.Base<LabelledModel>(); }
    const Engine::Class& GetClass() const override;
    SeparatorModel() : LabelledModel(Saved::No) {}
};

// Rows under a heading that folds them away.
class WidgetGroupModel : public LabelledModel {
public:
    static void Describe(Engine::Describer<WidgetGroupModel>& type);
    const Engine::Class& GetClass() const override;
    WidgetGroupModel() : LabelledModel(Saved::No) {}

    Engine::Delegate<bool> onChange;  // true: collapsed

    bool IsCollapsed() const { return isCollapsed; }
    void SetIsCollapsed(bool collapsed);

    // Gives the widget back; none while the group itself isn't in the overlay.
    template <class T>
    std::shared_ptr<T> AddWidget(std::shared_ptr<T> widget) {
        return Add(widget) ? widget : nullptr;
    }

private:
    bool Add(const std::shared_ptr<WidgetModel>& widget);

    bool isCollapsed = false;
};

}  // namespace DevMenu
