/*
 * Declares a model for a two- or three-part vector that the tester edits, with a default kept
 * beside the value. Change detection and events come from ValueModel; this class adds the default
 * and the link to the view.
 */
#pragma once
#include "devmenu/models/WidgetModel.h"

namespace DevMenu {

template <class Vector>
class VectorModel : public ValueModel<Vector> {
public:
    static void Describe(Engine::Describer<VectorModel>& type);
    const Engine::Class& GetClass() const override;
    VectorModel() : ValueModel<Vector>(Vector(0)) {}

    const Vector& DefaultValue() const { return defaultValue; }  // what the tester can go back to
    // Leaves the current value alone and raises nothing.
    void SetDefaultValue(const Vector& vector) { defaultValue = vector; }

private:
    bool ShowValue() override;

    Vector defaultValue{0};
};

using Vector2Model = VectorModel<Engine::Vector2>;
using Vector3Model = VectorModel<Engine::Vector3>;

extern template class VectorModel<Engine::Vector2>;
extern template class VectorModel<Engine::Vector3>;

}  // namespace DevMenu
