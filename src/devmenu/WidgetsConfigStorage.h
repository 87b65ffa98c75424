#pragma once
#include "devmenu/views/WidgetView.h"
#include "engine/core/Dictionary.h"

namespace DevMenu {

// Which template shows which kind of model.
class WidgetsConfigStorage {
public:
    static WidgetsConfigStorage& Instance();
    WidgetsConfigStorage();

    static Engine::Ref<const WidgetView> LoadTemplate(std::string_view path);  // none when there is no such one

    // Replaces the one that was there.
    template <class T>
    void RegisterWidget(Engine::Ref<const WidgetView> view) {
        templates[typeid(T)] = view;
    }

    // A KeyMissing when none was registered.
    template <class T>
    Engine::Ref<const WidgetView> GetTemplate() const {
        return templates.At(typeid(T));
    }
    // That of the model's own class, or else of the nearest described base that has one.
    Engine::Ref<const WidgetView> GetTemplate(const WidgetModel& model) const;

private:
    Engine::Dictionary<std::type_index, Engine::Ref<const WidgetView>> templates;
};

}  // namespace DevMenu
