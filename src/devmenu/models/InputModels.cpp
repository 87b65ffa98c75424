#include "devmenu/models/InputModels.h"

#include "devmenu/views/InputView.h"
#include "engine/text/Format.h"

using namespace Engine;

namespace DevMenu {

template <class T>
void TypedModel<T>::Describe(Describer<TypedModel>& type) {
    type.template Base<LabelledModel>();
    type.template Property<T>("Value", &TypedModel::Value, &TypedModel::SetValue);
    type.template Property<std::string>("Placeholder", &TypedModel::Placeholder, &TypedModel::SetPlaceholder);
}

template <class T>
const Class& TypedModel<T>::GetClass() const {
    return ClassOf<TypedModel>();
}

template <class T>
void TypedModel<T>::SetPlaceholder(std::string text) {
    placeholder = std::move(text);
    if (auto* view = this->template Bound<InputView>()) view->SetPlaceholder(placeholder);
}

template <class T>
std::string TypedModel<T>::ValueAsText() const {
    return Format("{0}", this->Value());
}

template <class T>
bool TypedModel<T>::ShowValue() {
    auto* view = this->template Bound<InputView>();
    if (view) view->SetText(ValueAsText());
    return view;
}

template class TypedModel<std::string>;
template class TypedModel<int>;
template class TypedModel<float>;

}  // namespace DevMenu
