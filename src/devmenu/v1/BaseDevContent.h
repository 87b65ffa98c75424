#pragma once
#include "devmenu/v1/Widgets.h"
#include "engine/core/Subscriptions.h"

namespace DevMenu::V1 {

// The rows of the first menu: a subclass adds them, and DevMenuManager builds them. It begins with a slider for the
// menu's opacity. The rows call back into it, so it lives as long as the menu.
class BaseDevContent {
public:
    BaseDevContent();
    virtual ~BaseDevContent() = default;
    BaseDevContent(const BaseDevContent&) = delete;
    BaseDevContent& operator=(const BaseDevContent&) = delete;

    static Engine::Event<bool>& OnChangeDebugButtonVisibility();
    static Engine::Event<float>& OnChangeMenuOpacity();

    const std::vector<std::shared_ptr<Widget>>& Widgets() const { return widgets; }

    // A component of the first row with this name; null when there is none, or it isn't built yet.
    template <class T>
    T* GetWidget(const std::string& instanceName) const {
        const Engine::SceneObject* row = FindRow(instanceName);
        return row ? row->Get<T>() : nullptr;
    }

protected:
    using Texts = std::vector<std::string>;

    virtual void DevMenuSettings_OnOutlineColorChanged();
    virtual void ChangeMenuOpacity(float opacity) { OnChangeMenuOpacity().Raise(opacity); }
    virtual void DevCanvas_OnDevContentEnable(bool) {}

public:
    // Each gives the content back, so that calls can be chained.
    BaseDevContent& AddButtonWidget(std::string label, std::string text, Engine::Delegate<> onClick);
    BaseDevContent& AddColorWidget(std::string label, const Engine::Colour& colour,
                                   Engine::Delegate<Engine::Colour> onChange);
    BaseDevContent& AddDropdownWidget(std::string label, Texts options, Engine::Delegate<int> onChange,
                                      int selected = 0, std::optional<std::string> widgetName = {});
    BaseDevContent& AddRadiobuttonsWidget(std::string label, Texts options, Engine::Delegate<int> onChange,
                                          int selected = 0);
    BaseDevContent& AddColorSchemeWidget(Engine::Delegate<Engine::Colour, int> onChange = {});
    BaseDevContent& AddStaticCameraPresetsWidget();
    BaseDevContent& AddInputWidget(std::string label, Engine::Delegate<std::string> setValue);
    BaseDevContent& AddInputWidget(std::string label, std::string defaultText, Engine::Delegate<std::string> setValue);
    BaseDevContent& AddInputIntWidget(std::string label, Engine::Delegate<int> setValue);
    BaseDevContent& AddInputIntWidget(std::string label, int defaultNumber, Engine::Delegate<int> setValue);
    BaseDevContent& AddInputFloatWidget(std::string label, Engine::Delegate<float> setValue);
    BaseDevContent& AddInputFloatWidget(std::string label, float defaultNumber, Engine::Delegate<float> setValue);
    BaseDevContent& AddSwitchWidget(std::string label, Texts items, int index,
                                    Engine::Delegate<std::string> onValueChange);
    BaseDevContent& AddSwitchWidget(std::string label, Texts items, int index, Engine::Delegate<int> onIndexChange);
    BaseDevContent& AddSwitchWidget(std::string label, Texts items, int index,
                                    Engine::Delegate<int, std::string> onChange);
    BaseDevContent& AddTumblerWidget(std::string label, bool isOn, Engine::Delegate<bool> onChange);
    BaseDevContent& AddSeparator(std::string label);
    BaseDevContent& AddSlider(std::string label, float value, float min, float max, Engine::Delegate<float> onChange);

protected:
    template <class Kind, class... Arguments>
    BaseDevContent& Add(Arguments&&... arguments) {
        widgets.push_back(std::make_shared<Kind>(std::forward<Arguments>(arguments)...));
        return *this;
    }

private:
    const Engine::SceneObject* FindRow(const std::string& instanceName) const;

    std::vector<std::shared_ptr<Widget>> widgets;
    Engine::Subscriptions subscriptions;
};

// Begins with the rows that most games want.
class OptionalDevContent : public BaseDevContent {
protected:
    OptionalDevContent(Texts backgroundNames, int currentIndex, const Engine::Colour& currentColor);

    virtual void OnUnlockAll() = 0;
    virtual void OnChangeUIUX(bool isOn) = 0;
    virtual void OnChangeBackground(std::string name) = 0;
    virtual void OnChangeBackgroundColor(Engine::Colour colour) = 0;
};

}  // namespace DevMenu::V1
