#pragma once
#include "devmenu/DevContent.h"
#include "devmenu/models/ColorModel.h"
#include "devmenu/models/MakeModels.h"
#include "devmenu/models/VectorModels.h"

#include <functional>
#include <utility>

namespace Tambrel::Ua {

// Something that can show itself in the developer overlay. It must outlive the widgets that it adds.
class IWidgetsCreator {
public:
    virtual ~IWidgetsCreator() = default;
    virtual void CreateWidgets(DevMenu::DevContent& devContent, int tabIndex) = 0;  // negative: the default tab
};

// A value that a developer can change while the game runs.
template <class T>
class Tunable {
public:
    // `changed` is called after every change.
    explicit Tunable(T value, std::function<void()> changed = {})
        : value(std::move(value)), changed(std::move(changed)) {}

    const T& Get() const { return value; }
    void Set(T newValue) {
        value = std::move(newValue);
        if (changed) changed();
    }
    // For a widget's change handler.
    auto Setter() {
        return [this](T newValue) { Set(std::move(newValue)); };
    }

private:
    T value;
    std::function<void()> changed;
};

// A value with a switch: only while that is on does it replace the game's own. `onChange` hears of changes to both.
template <class TValue, class TModel>
class TumblerCombo : public IWidgetsCreator {
public:
    Tunable<bool> isCustomValueEnabled;

    std::optional<TValue> TryGetUaValue() const {
        return isCustomValueEnabled.Get() && HasValue() ? std::optional(GetCustomValue()) : std::nullopt;
    }

    // The switch, which always starts off, and below it the value.
    void CreateWidgets(DevMenu::DevContent& devContent, int tabIndex) override {
        devContent.AddWidget(DevMenu::MakeModel<DevMenu::TumblerModel>(label, false, isCustomValueEnabled.Setter()),
                             tabIndex);
        devContent.AddWidget(CreateValueWidgetModel(), tabIndex);
    }
    virtual std::shared_ptr<TModel> CreateValueWidgetModel() = 0;
    virtual TValue GetCustomValue() const = 0;  // also while the switch is off

protected:
    TumblerCombo(std::string label, std::function<void()> onChange)
        : isCustomValueEnabled(false, std::move(onChange)), label(std::move(label)) {}

    virtual bool HasValue() const { return true; }

    const std::string label;
};

class ColorTumblerCombo final : public TumblerCombo<Engine::Colour, DevMenu::ColorModel> {
public:
    ColorTumblerCombo(std::string label, const std::function<void()>& onChange,
                      const Engine::Colour& colour = Engine::Colour::Black)
        : TumblerCombo(std::move(label), onChange), customColor(colour, onChange) {}

    Tunable<Engine::Colour> customColor;

    std::shared_ptr<DevMenu::ColorModel> CreateValueWidgetModel() override;
    Engine::Colour GetCustomValue() const override { return customColor.Get(); }
};

class SliderTumblerCombo final : public TumblerCombo<float, DevMenu::SliderModel> {
public:
    SliderTumblerCombo(std::string label, const std::function<void()>& onChange, float min, float max)
        : TumblerCombo(std::move(label), onChange), customValue(0, onChange), min(min), max(max) {}

    Tunable<float> customValue;
    const float min, max;

    std::shared_ptr<DevMenu::SliderModel> CreateValueWidgetModel() override;
    float GetCustomValue() const override { return customValue.Get(); }
};

class Vector3TumblerCombo final : public TumblerCombo<Engine::Vector3, DevMenu::Vector3Model> {
public:
    Vector3TumblerCombo(std::string label, const std::function<void()>& onChange,
                        const Engine::Vector3& vector = Engine::Vector3(0))
        : TumblerCombo(std::move(label), onChange), value(vector, onChange) {}

    Tunable<Engine::Vector3> value;

    std::shared_ptr<DevMenu::Vector3Model> CreateValueWidgetModel() override;
    Engine::Vector3 GetCustomValue() const override { return value.Get(); }
};

template <class T>
class DropdownTumblerCombo final : public TumblerCombo<T, DevMenu::DropdownModel> {
public:
    // `translate` gives the text of a value.
    template <class Translate>
    DropdownTumblerCombo(std::string label, const std::function<void()>& onChange, std::vector<T> choices,
                         Translate translate)
        : TumblerCombo<T, DevMenu::DropdownModel>(std::move(label), onChange),
          values(std::move(choices)),
          index(0, onChange) {
        for (const T& value : values) options.push_back(std::invoke(translate, value));
    }

    const std::vector<T> values;
    Tunable<int> index;

    std::shared_ptr<DevMenu::DropdownModel> CreateValueWidgetModel() override {
        return DevMenu::MakeDropdown(this->label, options, 0, index.Setter());
    }
    T GetCustomValue() const override { return values.at(static_cast<size_t>(index.Get())); }

private:
    bool HasValue() const override { return index.Get() >= 0 && index.Get() < std::ssize(values); }

    std::vector<std::string> options;
};

}  // namespace Tambrel::Ua
