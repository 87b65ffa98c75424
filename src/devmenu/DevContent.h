#pragma once
#include "devmenu/TabsWidget.h"
#include "devmenu/models/WidgetModel.h"
#include "engine/json/JsonForward.h"

#include <ranges>

namespace DevMenu {

class Popup;

// The developer overlay: tabs of widgets over the running game. Four fingers open it, or F1.
//
//     const auto speed = std::make_shared<SliderModel>();
//     speed->SetLabel("Speed");
//     speed->onChange = [](float value) { Time::SetScale(value); };
//     DevContent::Instance().AddWidget(speed);
class DevContent final : public Engine::Component {
public:
    static void Describe(Engine::Describer<DevContent>& type);

    static constexpr const char* UaDataFilename = "ua_data.json";
    static constexpr const char* UaDataVersionKey = "appVersion";

    // Made when first asked for; it goes with its scene.
    static DevContent& Instance();
    static bool Exists();
    static void SetDevMenuTemplatePath(std::string path);  // for the next one that is made

    static Engine::Event<bool>& OnActiveStateChanged();  // true: it opened
    static Engine::Event<float>& OnMenuOpacityChanged();

    // While it is on, widgets get their saved values when they are added, and all are saved when the menu closes or
    // the game loses the focus. Switching it on reads the file.
    static bool IsSerializationEnabled();
    static void SetSerializationEnabled(bool enabled);

    bool IsMenuActive() const { return menuObject->Owner().IsActiveSelf(); }
    void SetActive(bool state);

    TabsWidget& Tabs() const { return *tabs; }
    Popup& GetPopup() const { return *popup; }
    void SetDefaultTabIndex(int index) { defaultTabIndex = index; }  // what a negative index means

    // These give the widget back; none when its template is missing. Widgets without an id are numbered in the order
    // of adding, so their saved values depend on that order; one that now has another label is taken for a new one. A
    // saved choice needs the options to be there when the widget is added.
    template <class T>
    std::shared_ptr<T> AddWidget(std::shared_ptr<T> widget, int tabIndex = -1) {
        return AddWidget(std::move(widget), tabs->GetTabContainer(tabIndex < 0 ? defaultTabIndex : tabIndex));
    }
    template <class T>
    std::shared_ptr<T> AddWidget(std::shared_ptr<T> widget, Engine::Transform& container) {
        return Add(widget, container) ? widget : nullptr;
    }
    void RemoveWidgets(const std::vector<std::string>& widgetIds);

    void AddTransparencySlider(int tabIndex = -1);
    void AddBuildInfoWidget(int tabIndex = -1);
    void AddSaveLoadButtons(int tabIndex = -1);

    // These work whether serialization is enabled or not. What another version of the game saved is dropped.
    void SaveData();
    void LoadData();

private:
    void OnWake() override;
    void OnLateUpdate() override;
    void OnFocus(bool hasFocus) override;

    bool Add(const std::shared_ptr<WidgetModel>& widget, Engine::Transform& container);
    std::string GenerateWidgetId() { return "widget_" + std::to_string(++nextIndexForId); }
    void PopulateWidget(WidgetModel& widget);
    void LoadUaData();

    // Set in the template
    Engine::Ref<Engine::Image> menuObject, tabsBackground;
    Engine::Ref<TabsWidget> tabs;
    Engine::Ref<Popup> popup;
    Engine::Ref<Engine::Button> closeButton;

    std::vector<std::shared_ptr<WidgetModel>> widgets;  // each knows its view
    int defaultTabIndex = 0;
    int nextIndexForId = 0;
    std::shared_ptr<const Engine::Json> serializedData;  // the file as it was last read
};

namespace DevContentExtension {

// Each of a sequence of models, in order.
void AddWidgets(DevContent& devContent, const std::ranges::range auto& widgets, int tabIndex = -1) {
    for (const auto& widget : widgets) devContent.AddWidget(widget, tabIndex);
}

}  // namespace DevContentExtension

}  // namespace DevMenu
