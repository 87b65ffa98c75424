#pragma once
#include "devmenu/DevContent.h"
#include "devmenu/models/GroupModels.h"

namespace DevMenu {

// A value that may be absent: its widget lies in a group, and a collapsed group means that there is none.
template <class T>
class NullableWidget {
public:
    // `onChange` hears of every change, of the value or of its presence.
    NullableWidget(std::string label, bool nullAtStart, std::shared_ptr<T> widgetModel,
                   const Engine::Delegate<>& onChange, int tabIndex = -1)
        : group(std::make_shared<WidgetGroupModel>()) {
        group->SetLabel(std::move(label));
        group->SetIsCollapsed(nullAtStart);
        group->onChange = [onChange](bool) { onChange(); };
        DevContent::Instance().AddWidget(group, tabIndex);
        widgetModel->onWidgetValueChanged.Add(onChange);
        widget = group->AddWidget(std::move(widgetModel));
    }

    // Null while the value is absent.
    T* TryGetWidget() const { return group->IsCollapsed() ? nullptr : widget.get(); }

private:
    std::shared_ptr<WidgetGroupModel> group;
    std::shared_ptr<T> widget;
};

}  // namespace DevMenu
