#pragma once
#include "devmenu/models/TransformModel.h"
#include "devmenu/views/FoldingView.h"
#include "devmenu/views/VectorViews.h"

namespace DevMenu {

class TransformView final : public FoldingView {
public:
    static void Describe(Engine::Describer<TransformView>& type);

    void Init(const std::shared_ptr<WidgetModel>& model) override;
    void SetPosition(const Engine::Vector3& position) { positionModel->SetValue(position); }
    void SetRotation(const Engine::Vector3& degrees) { rotationModel->SetValue(degrees); }
    void SetScale(const Engine::Vector3& scale) { scaleModel->SetValue(scale); }

private:
    Engine::Ref<Vector3View> positionView, rotationView, scaleView;  // set in the template
    std::shared_ptr<Vector3Model> positionModel, rotationModel, scaleModel;
};

}  // namespace DevMenu
