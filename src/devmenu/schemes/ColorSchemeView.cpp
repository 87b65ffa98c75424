/*
 * Lets the tester pick a scheme, preset, target and parameter and edit the colour they lead to.
 * Each choice fills the lists that depend on it, whose handlers run in turn and end in
 * ActualiseColor, which shows the colour. Edits come back through OnColorChanged and go to the
 * copied scheme, which tells the scene. The current pointers lead into colorSchemes, so that
 * vector and the presets and targets in it must stay in place while they are used.
 */
#include "devmenu/schemes/ColorSchemeView.h"

#include "devmenu/Labels.h"
#include "devmenu/schemes/ColorSchemeManager.h"
#include "devmenu/schemes/ColorSchemeModel.h"

using namespace Engine;

namespace DevMenu {

template <class T>
static std::vector<std::string> DisplayNamesOf(const std::vector<T>& all) {
    std::vector<std::string> names;
    for (const T& one : all) names.push_back(one.displayName);
    return names;
}

// The list's handler hears of the index even when it is the one that was chosen before.
static void FillAndSelect(DropdownModel& list, std::vector<std::string> options, int index) {
    list.SetValue(-1);
    list.SetOptions(std::move(options));
    list.SetValue(index);
}

void ColorSchemeView::Describe(Describer<ColorSchemeView>& type) {
    using Self = ColorSchemeView;
    type.Base<WidgetView>();
    ENGINE_FIELDS(Self, schemesList, presetsList, targetsList, propertiesList, colorWidget, revertButton);
}
ENGINE_REGISTER(ColorSchemeView);

void ColorSchemeView::Init(const std::shared_ptr<WidgetModel>& model) {
    if (!Accept<ColorSchemeModel>(model)) return;
    const ColorSchemeManager* manager = ColorSchemeManager::Instance();
    if (!manager || manager->colorSchemes.empty()) return Owner().SetActive(false);
    colorSchemes = manager->colorSchemes;
    // The copies start at their first preset, whichever one was authored as active.
    for (ColorScheme& scheme : colorSchemes) scheme.activePreset = 0;

    // The colour model has to exist before SelectScheme, because the selection ends in
    // ActualiseColor, which uses it.
    colorWidgetModel = std::make_shared<ColorModel>();
    colorWidgetModel->SetLabel(Labels::Color);
    colorWidgetModel->SetValue(Colour::White);
    colorWidgetModel->onChange = {this, &ColorSchemeView::OnColorChanged};
    colorWidget->Bind(colorWidgetModel);

    presetsModel = BindList(*presetsList, Labels::Preset, &ColorSchemeView::SelectPreset);
    targetsModel = BindList(*targetsList, Labels::Target, &ColorSchemeView::SelectTarget);
    propertiesModel = BindList(*propertiesList, Labels::Parameter, &ColorSchemeView::SelectParameter);
    if (colorSchemes.size() == 1) {
        schemesList->Owner().SetActive(false);
    } else {
        schemesModel = BindList(*schemesList, Labels::ColorScheme, &ColorSchemeView::SelectScheme);
        schemesModel->SetOptions(DisplayNamesOf(colorSchemes));
    }
    // Called directly because a single scheme has no list to start the selection.
    SelectScheme(0);
    // Set last, so colour changes raised while the lists are filled aren't written to a scheme.
    isInitialized = true;
}

std::shared_ptr<DropdownModel> ColorSchemeView::BindList(DropdownView& view, const char* caption,
                                                         void (ColorSchemeView::*select)(int)) {
    const auto list = std::make_shared<DropdownModel>();
    list->SetLabel(caption);
    list->onIndexChange = {this, select};
    view.Bind(list);
    return list;
}

void ColorSchemeView::SelectScheme(int index) {
    currentScheme = &colorSchemes[static_cast<size_t>(index)];
    // Both are cleared because filling the presets runs ActualiseColor before the new target is
    // chosen. It returns while the target is null, where an old one would mix two schemes.
    currentPreset = nullptr;
    currentTarget = nullptr;
    FillAndSelect(*presetsModel, DisplayNamesOf(currentScheme->presets), currentScheme->activePreset);
    FillAndSelect(*targetsModel, DisplayNamesOf(currentScheme->targets), 0);
}

void ColorSchemeView::SelectPreset(int index) {
    currentPreset = &currentScheme->presets[static_cast<size_t>(index)];
    // The scene takes on the preset before the widget shows its colour.
    currentScheme->SetActivePreset(index);
    ActualiseColor();
}

void ColorSchemeView::SelectTarget(int index) {
    currentTarget = &currentScheme->targets[static_cast<size_t>(index)];
    // Starts again at the first parameter, as the old index may not exist here.
    FillAndSelect(*propertiesModel, currentTarget->ShaderParams(), 0);
}

void ColorSchemeView::SelectParameter(int index) {
    currentParameterIndex = index;
    ActualiseColor();
}

void ColorSchemeView::ActualiseColor() {
    // An index of 1 left from a trail, which has two colours, is out of range for a sprite, which
    // has one.
    if (!currentPreset || !currentTarget || currentParameterIndex >= currentTarget->ParamCount()) return;
    const std::string colorId = *currentTarget->GetColorId(currentParameterIndex);
    if (!currentPreset->colors.Contains(colorId)) return;
    if (const ColorScheme* authored = ColorSchemeManager::GetScheme(currentScheme->id)) {
        // Uses the copy's preset index on the authored scheme, which relies on both having the
        // same presets in the same order.
        const ColorSchemePreset& preset = authored->presets.at(static_cast<size_t>(currentScheme->activePreset));
        colorWidgetModel->SetDefaultColor(preset.GetColor(colorId));
    }
    // If this raises onChange, the colour comes back to ColorScheme::SetColor, which finds it
    // equal and stops.
    colorWidgetModel->SetValue(currentPreset->GetColor(colorId));
}

void ColorSchemeView::OnColorChanged(Colour colour) {
    if (!currentPreset || !currentTarget || !isInitialized) return;
    currentScheme->SetColor(*currentPreset, *currentTarget, currentParameterIndex, colour);
}

}  // namespace DevMenu
