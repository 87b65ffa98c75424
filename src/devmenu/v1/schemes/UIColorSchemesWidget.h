#pragma once
#include "devmenu/v1/UIWidgets.h"
#include "engine/canvas/RawImage.h"

namespace DevMenu::V1 {

class ColorScheme;
struct ColorSchemePreset;

// Edits the presets of the storage's schemes. Hidden when there is none.
class UIColorSchemesWidget final : public Engine::Component {
public:
    static void Describe(Engine::Describer<UIColorSchemesWidget>& type);

    void Init(Engine::Delegate<Engine::Colour, int> onChange);  // it hears the colour and the scheme's id

private:
    void OnUpdate() override;
    void SelectScheme(int index);
    void SetUpControls();
    void SelectPreset(int index);
    void SelectProperty(int index);
    void OnColorChanged(Engine::Colour colour);
    void ApplyPreset();
    Engine::Colour* CurrentColor() const;  // null when the preset has none for the chosen property

    // Set in the template
    Engine::Ref<Engine::DropDown> schemesList, presetsList, propertiesList;
    Engine::Ref<UIColorWidget> colorWidget;
    Engine::Ref<Engine::Button> revertButton;
    Engine::Ref<Engine::RawImage> gradientImage;

    ColorScheme* currentScheme = nullptr;
    ColorSchemePreset* currentPreset = nullptr;
    int currentAdapterProperty = -1;
    bool hackPickerTrigger = false;  // the first scheme was selected
    Engine::Delegate<Engine::Colour, int> onColorChangedCallback;
    Engine::Subscriptions controls;
};

}  // namespace DevMenu::V1
