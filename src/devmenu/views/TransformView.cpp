#include "devmenu/views/TransformView.h"

#include "devmenu/Labels.h"

using namespace Engine;

namespace DevMenu {

void TransformView::Describe(Describer<TransformView>& type) {
    type.Base<FoldingView>();
    ENGINE_FIELDS(TransformView, editorObject, positionView, rotationView, scaleView);
}
ENGINE_REGISTER(TransformView);

void TransformView::Init(const std::shared_ptr<WidgetModel>& given) {
    auto* model = Accept<TransformModel>(given);
    if (!model) return;
    const auto bind = [model](Vector3View& view, const char* caption, const Vector3& value, auto setter) {
        const auto part = std::make_shared<Vector3Model>();
        part->SetLabel(caption);
        part->SetValue(value);
        part->onChange = [model, setter](Vector3 changed) { (model->*setter)(changed); };
        view.Bind(part);
        return part;
    };
    using Model = TransformModel;
    positionModel = bind(*positionView, Labels::LocalPosition, model->LocalPosition(), &Model::SetLocalPosition);
    rotationModel = bind(*rotationView, Labels::LocalRotation, model->LocalRotation(), &Model::SetLocalRotation);
    scaleModel = bind(*scaleView, Labels::LocalScale, model->LocalScale(), &Model::SetLocalScale);
    scaleModel->SetDefaultValue(Vector3(1));
    controls.Add(header->Clicked, [this] { SetEditorState(!editorObject->IsActiveSelf()); });
}

}  // namespace DevMenu
