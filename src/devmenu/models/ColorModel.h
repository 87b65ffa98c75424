#pragma once
#include "devmenu/models/WidgetModel.h"
#include "engine/maths/Colour.h"

namespace DevMenu {

class ColorModel : public ValueModel<Engine::Colour> {
public:
    static void Describe(Engine::Describer<ColorModel>& type);
    const Engine::Class& GetClass() const override;
    ColorModel() : ValueModel(Engine::Colour::Clear) {}

    const Engine::Colour& DefaultColor() const { return defaultColor; }  // what the tester can go back to
    void SetDefaultColor(const Engine::Colour& colour) { defaultColor = colour; }
    bool IsCollapsed() const { return isCollapsed; }  // the picker is hidden
    void SetIsCollapsed(bool collapsed);

private:
    bool ShowValue() override;

    Engine::Colour defaultColor = Engine::Colour::Clear;
    bool isCollapsed = true;
};

}  // namespace DevMenu
