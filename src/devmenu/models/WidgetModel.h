#pragma once
#include "engine/core/Event.h"
#include "engine/describe/Class.h"
#include "engine/maths/Numbers.h"

#include <string>

namespace DevMenu {

class WidgetView;

// One control of the overlay as code sees it: its texts, its value and whom it tells of a change.
//
// Setters bring a bound view up to date. Events are raised only while there is one, so whatever is set before the
// model is added raises none. The described properties are what is saved, in their order.
class WidgetModel {
public:
    virtual ~WidgetModel() = default;
    virtual const Engine::Class& GetClass() const = 0;

    std::string id;  // its key in the saved file; the overlay makes one up when it is empty
    Engine::Ref<WidgetView> widgetInstance;

    virtual bool ShouldBeSerialized() const { return shouldBeSerialized; }
    virtual void SetShouldBeSerialized(bool should) { shouldBeSerialized = should; }
    virtual void OnDataPopulated() {}  // it was filled from the saved file

protected:
    enum class Saved { No, Yes };
    explicit WidgetModel(Saved saved) : shouldBeSerialized(saved == Saved::Yes) {}

    // Null while it isn't shown by one of this class.
    template <class View>
    View* Bound() const {
        return dynamic_cast<View*>(BoundView());
    }

    Engine::Event<> onWidgetValueChanged;  // after the model's own events

private:
    template <class T>
    friend class NullableWidget;

    WidgetView* BoundView() const;

    bool shouldBeSerialized;
};

// A model whose row has a caption.
class LabelledModel : public WidgetModel {
public:
    static void Describe(Engine::Describer<LabelledModel>& type);

    const std::string& Label() const { return label; }
    void SetLabel(std::string text);

protected:
    using WidgetModel::WidgetModel;

private:
    std::string label;
};

// A model with one value that the tester edits.
template <class T>
class ValueModel : public LabelledModel {
public:
    Engine::Delegate<T> onChange;

    const T& Value() const { return value; }
    // The value that it has already changes nothing.
    void SetValue(T newValue) {
        newValue = Fitted(std::move(newValue));
        if (IsSame(value, newValue)) return;
        value = std::move(newValue);
        if (!ShowValue()) return;
        onChange(value);
        onWidgetValueChanged.Raise();
    }

protected:
    explicit ValueModel(T value = {}) : LabelledModel(Saved::Yes), value(std::move(value)) {}

    virtual T Fitted(T wanted) const { return wanted; }  // the nearest value that it can take
    virtual bool ShowValue() = 0;                        // false without a view

private:
    static bool IsSame(const T& a, const T& b) {
        if constexpr (std::is_same_v<T, Engine::Vector2> || std::is_same_v<T, Engine::Vector3>) {
            return Engine::AboutEqual(a, b);
        } else {
            return a == b;
        }
    }

    T value;
};

}  // namespace DevMenu
