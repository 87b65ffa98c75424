#pragma once
#include "devmenu/models/ColorModel.h"
#include "devmenu/views/FoldingView.h"
#include "engine/canvas/ColourPicker.h"
#include "engine/canvas/Slider.h"

namespace DevMenu {

class ColorView final : public FoldingView {
public:
    static void Describe(Engine::Describer<ColorView>& type);

    void Init(const std::shared_ptr<WidgetModel>& model) override;
    void SetColor(const Engine::Colour& colour);
    void RevertColor();  // to the model's default

private:
    // Set in the template
    Engine::Ref<Engine::ColourPicker> colorPicker;
    Engine::Ref<Engine::Slider> alphaSlider;
    Engine::Ref<Engine::Button> revertButton;

    ColorModel* model = nullptr;
};

}  // namespace DevMenu
