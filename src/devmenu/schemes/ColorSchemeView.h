#pragma once
#include "devmenu/schemes/ColorScheme.h"
#include "devmenu/views/ChoiceViews.h"
#include "devmenu/views/ColorView.h"

namespace DevMenu {

// Lists of schemes, presets, targets and parameters, and the colour that they lead to. Hidden when there is no scheme.
class ColorSchemeView final : public WidgetView {
public:
    static void Describe(Engine::Describer<ColorSchemeView>& type);

    void Init(const std::shared_ptr<WidgetModel>& model) override;
    std::vector<ColorScheme>& ColorSchemes() { return colorSchemes; }  // the working copies
    void ActualiseColor();

private:
    std::shared_ptr<DropdownModel> BindList(DropdownView& view, const char* label,
                                            void (ColorSchemeView::*select)(int));
    void SelectScheme(int index);
    void SelectPreset(int index);
    void SelectTarget(int index);
    void SelectParameter(int index);
    void OnColorChanged(Engine::Colour colour);

    // Set in the template
    Engine::Ref<DropdownView> schemesList, presetsList, targetsList, propertiesList;
    Engine::Ref<ColorView> colorWidget;
    Engine::Ref<Engine::Button> revertButton;  // the colour widget answers it

    std::vector<ColorScheme> colorSchemes;
    ColorScheme* currentScheme = nullptr;
    ColorSchemePreset* currentPreset = nullptr;
    const Target* currentTarget = nullptr;
    int currentParameterIndex = 0;
    std::shared_ptr<ColorModel> colorWidgetModel;
    std::shared_ptr<DropdownModel> schemesModel, presetsModel, targetsModel, propertiesModel;
    bool isInitialized = false;
};

}  // namespace DevMenu
