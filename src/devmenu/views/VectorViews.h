#pragma once
#include "devmenu/models/VectorModels.h"
#include "devmenu/views/WidgetView.h"
#include "engine/canvas/Button.h"
#include "engine/canvas/EventTrigger.h"
#include "engine/canvas/InputField.h"

namespace DevMenu {

// A field for each axis. Dragging an axis's caption sideways changes it in steps.
template <class Vector>
class VectorView : public WidgetView {
public:
    static void Describe(Engine::Describer<VectorView>& type);

    void Init(const std::shared_ptr<WidgetModel>& model) override;
    void SetFieldsValues(const Vector& vector);
    void OnFieldsValuesChanged();  // nothing while any field holds no number
    void DropToDefault();
    void OnXDrag(const Engine::PointerEvent& event) { Drag(0, event); }
    void OnYDrag(const Engine::PointerEvent& event) { Drag(1, event); }

protected:
    void OnWake() override;
    void Drag(int axis, const Engine::PointerEvent& event);

    // Set in the template. A flat vector has no use for the third of each.
    Engine::Ref<Engine::InputField> xInputField, yInputField, zInputField;
    Engine::Ref<Engine::EventTrigger> xCaption, yCaption, zCaption;

private:
    Engine::InputField& FieldOf(int axis) const {
        return *(axis == 0 ? xInputField : axis == 1 ? yInputField : zInputField);
    }

    float dragMultiplier = 0.01f;  // for each pixel
    float dragStep = 0.5f;
    Engine::Ref<Engine::Button> resetButton;

    VectorModel<Vector>* widget = nullptr;
    Vector currentDrag{0};  // what hasn't made a step yet
};

extern template class VectorView<Engine::Vector2>;
extern template class VectorView<Engine::Vector3>;

class Vector2View final : public VectorView<Engine::Vector2> {
public:
    static void Describe(Engine::Describer<Vector2View>& type) { type.Base<VectorView>(); }
};

class Vector3View final : public VectorView<Engine::Vector3> {
public:
    static void Describe(Engine::Describer<Vector3View>& type);

    void OnZDrag(const Engine::PointerEvent& event) { Drag(2, event); }

private:
    void OnWake() override;
};

}  // namespace DevMenu
