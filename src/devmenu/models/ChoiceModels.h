#pragma once
#include "devmenu/models/WidgetModel.h"

#include <vector>

namespace DevMenu {

// On or off.
class TumblerModel : public ValueModel<bool> {
public:
    static void Describe(Engine::Describer<TumblerModel>& type);
    const Engine::Class& GetClass() const override;

private:
    bool ShowValue() override;
};

// One of several texts, all in sight. The value is its index.
class RadioModel : public ValueModel<int> {
public:
    static void Describe(Engine::Describer<RadioModel>& type);
    const Engine::Class& GetClass() const override;

    const std::vector<std::string>& Options() const { return options; }
    void SetOptions(std::vector<std::string> texts);  // the value stays

private:
    bool ShowValue() override;

    std::vector<std::string> options;
};

// One of several texts, of which only the chosen one is in sight. The value is its index.
class OptionsModel : public LabelledModel {
public:
    static void Describe(Engine::Describer<OptionsModel>& type);

    // Raised in this order.
    Engine::Delegate<int> onIndexChange;
    Engine::Delegate<std::string> onValueChange;
    Engine::Delegate<int, std::string> onChange;

    const std::vector<std::string>& Options() const { return options; }
    virtual void SetOptions(std::vector<std::string> texts) { options = std::move(texts); }  // the value stays
    int Value() const { return value; }
    virtual void SetValue(int index) = 0;
    const std::string* ChosenOption() const;  // null when the value lies outside the options

protected:
    OptionsModel() : LabelledModel(Saved::Yes) {}
    void RaiseChange();

    std::vector<std::string> options;
    int value = 0;
};

// Steps through its options, and from the last on to the first.
class SwitchModel : public OptionsModel {
public:
    static void Describe(Engine::Describer<SwitchModel>& type) { type.Base<OptionsModel>(); }
    const Engine::Class& GetClass() const override;

    void SetValue(int index) override;
};

// Opens a list of its options.
class DropdownModel : public OptionsModel {
public:
    static void Describe(Engine::Describer<DropdownModel>& type) { type.Base<OptionsModel>(); }
    const Engine::Class& GetClass() const override;

    void SetOptions(std::vector<std::string> texts) override;  // when the chosen one is gone, the last one takes over
    void SetValue(int index) override;                         // one outside the options raises nothing
};

}  // namespace DevMenu
