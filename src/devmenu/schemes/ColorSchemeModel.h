#pragma once
#include "devmenu/models/WidgetModel.h"
#include "engine/json/JsonForward.h"

#include <vector>

namespace DevMenu {

class ColorScheme;

// The editor of the colour schemes. It works on copies, so the authored colours can be had back.
class ColorSchemeModel : public WidgetModel {
public:
    static void Describe(Engine::Describer<ColorSchemeModel>& type);
    const Engine::Class& GetClass() const override { return Engine::ClassOf<ColorSchemeModel>(); }
    ColorSchemeModel() : WidgetModel(Saved::Yes) { id = "color_scheme_model"; }

    std::vector<ColorScheme>* ColorSchemes() const;  // the copies; null without a view

    // [{"id": "…", "presets": [{"id": "…", "colors": {"<colour id>": {"a": 1, "r": 1, "g": 0, "b": 0}}}]}]
    Engine::Json WriteData() const;
    void PopulateData(const Engine::Json& schemes);  // what no longer exists is passed over
};

}  // namespace DevMenu
