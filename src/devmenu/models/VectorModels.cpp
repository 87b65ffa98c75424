/*
 * Describes the vector models for saving and passes their value to a bound vector view.
 * ValueModel::SetValue calls ShowValue after storing a changed value.
 */
#include "devmenu/models/VectorModels.h"

#include "devmenu/views/VectorViews.h"

using namespace Engine;

namespace DevMenu {

template <class Vector>
void VectorModel<Vector>::Describe(Describer<VectorModel>& type) {
    type.template Base<LabelledModel>();
    type.template Property<Vector>("Value", &VectorModel::Value, &VectorModel::SetValue);
    type.template Property<Vector>("DefaultValue", &VectorModel::DefaultValue, &VectorModel::SetDefaultValue);
}

template <class Vector>
const Class& VectorModel<Vector>::GetClass() const {
    return ClassOf<VectorModel>();
}

template <class Vector>
bool VectorModel<Vector>::ShowValue() {
    // The base depends on the template parameter, hence this->template.
    auto* view = this->template Bound<VectorView<Vector>>();
    if (view) view->SetFieldsValues(this->Value());
    // The pointer converts to bool: null gives false, and SetValue then raises no events.
    return view;
}

template class VectorModel<Vector2>;
template class VectorModel<Vector3>;

}  // namespace DevMenu
