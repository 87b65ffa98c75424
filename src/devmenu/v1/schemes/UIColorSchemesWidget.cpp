#include "devmenu/v1/schemes/UIColorSchemesWidget.h"

#include "devmenu/v1/schemes/ColorSchemeStorage.h"
#include "devmenu/v1/schemes/ShaderUtils.h"

using namespace Engine;

namespace DevMenu::V1 {

void UIColorSchemesWidget::Describe(Describer<UIColorSchemesWidget>& type) {
    using Self = UIColorSchemesWidget;
    type.Base<Component>();
    ENGINE_FIELDS(Self, schemesList, presetsList, propertiesList, colorWidget, revertButton, gradientImage);
}
ENGINE_REGISTER(UIColorSchemesWidget);

void UIColorSchemesWidget::Init(Delegate<Colour, int> onChange) {
    std::vector<std::string> names;
    for (const ColorScheme& scheme : ColorSchemeStorage::Instance().Schemes()) names.push_back(scheme.SchemeName());
    if (names.empty()) return Owner().SetActive(false);
    schemesList->SetOptions(std::move(names));
    controls.Add(schemesList->Changed, {this, &UIColorSchemesWidget::SelectScheme});
    controls.Add(presetsList->Changed, {this, &UIColorSchemesWidget::SelectPreset});
    controls.Add(propertiesList->Changed, {this, &UIColorSchemesWidget::SelectProperty});
    controls.Add(revertButton->Clicked, [this] {
        if (currentScheme) currentScheme->RevertChanges();
    });
    onColorChangedCallback = std::move(onChange);
    colorWidget->Init("", Colour::White, {this, &UIColorSchemesWidget::OnColorChanged});
}

// Selecting colours the scene, so it waits until the menu is first seen.
void UIColorSchemesWidget::OnUpdate() {
    if (!std::exchange(hackPickerTrigger, true)) SelectScheme(0);
}

void UIColorSchemesWidget::SelectScheme(int index) {
    currentScheme = &ColorSchemeStorage::Instance().Schemes().at(static_cast<size_t>(index));
    SetUpControls();
    SelectPreset(0);
}

void UIColorSchemesWidget::SetUpControls() {
    currentPreset = nullptr;
    currentAdapterProperty = -1;
    const IColorAccess* access = currentScheme->ColorAccess();
    std::vector<std::string> presets, properties;
    for (const ColorSchemePreset& preset : currentScheme->Presets()) presets.push_back(preset.PresetAlias);
    for (int i = 0; access && !presets.empty() && i < access->ColorsCount(); ++i) {
        properties.push_back(access->GetColorFieldNameByIndex(i));
    }
    propertiesList->Owner().SetActive(!properties.empty());
    propertiesList->SetOptions(std::move(properties));
    presetsList->Owner().SetActive(presets.size() > 1);
    presetsList->SetValue(0);
    presetsList->SetOptions(std::move(presets));
    gradientImage->Owner().SetActive(currentScheme->IsNeedDrawGradient());
}

void UIColorSchemesWidget::SelectPreset(int index) {
    if (index >= std::ssize(currentScheme->Presets())) return;
    currentPreset = &currentScheme->Presets()[static_cast<size_t>(index)];
    propertiesList->SetValue(0);
    ApplyPreset();
    SelectProperty(0);
}

void UIColorSchemesWidget::ApplyPreset() {
    currentScheme->Apply(*currentPreset);
    if (!currentScheme->IsNeedDrawGradient()) return;
    gradientImage->SetTexture(ShaderUtils::GenerateTextureFromGradient(currentPreset->Gradient, 256, 8));
}

void UIColorSchemesWidget::SelectProperty(int index) {
    if (!currentPreset || !currentScheme->ColorAccess()) return;
    currentAdapterProperty = index;
    colorWidget->SetLabel(currentScheme->ColorAccess()->GetColorFieldNameByIndex(index));
    if (const Colour* colour = CurrentColor()) colorWidget->SetCurrentColor(*colour);
}

Colour* UIColorSchemesWidget::CurrentColor() const {
    const int index = currentAdapterProperty;
    if (!currentPreset || index < 0 || index >= std::ssize(currentPreset->Colors)) return nullptr;
    return &currentPreset->Colors[static_cast<size_t>(index)];
}

void UIColorSchemesWidget::OnColorChanged(Colour colour) {
    if (!currentScheme) return;
    onColorChangedCallback(colour, currentScheme->SchemeId());
    if (Colour* edited = CurrentColor()) {
        *edited = colour;
        currentScheme->Apply(*currentPreset);
    }
}

}  // namespace DevMenu::V1
