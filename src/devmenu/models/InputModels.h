#pragma once
#include "devmenu/models/WidgetModel.h"

namespace DevMenu {

// A value that is typed.
template <class T>
class TypedModel : public ValueModel<T> {
public:
    static void Describe(Engine::Describer<TypedModel>& type);
    const Engine::Class& GetClass() const override;

    const std::string& Placeholder() const { return placeholder; }  // shown while the field is empty
    void SetPlaceholder(std::string text);

    std::string ValueAsText() const;

private:
    bool ShowValue() override;

    std::string placeholder;
};

using InputModel = TypedModel<std::string>;
using IntInputModel = TypedModel<int>;
using FloatInputModel = TypedModel<float>;

extern template class TypedModel<std::string>;
extern template class TypedModel<int>;
extern template class TypedModel<float>;

}  // namespace DevMenu
