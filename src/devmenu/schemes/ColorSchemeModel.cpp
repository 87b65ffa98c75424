/*
 * Saves the colours of the overlay's scheme copies as JSON and puts them back. The copies live in
 * the bound ColorSchemeView, so both directions need a view. Loading matches schemes, presets and
 * colours by id and changes only colours, not names, targets or the chosen preset.
 */
#include "devmenu/schemes/ColorSchemeModel.h"

#include "devmenu/schemes/ColorSchemeView.h"
#include "engine/json/Json.h"
#include "host/serialization/JsonConverters.h"

using namespace Engine;

namespace DevMenu {

// The scheme or preset that has the saved one's id.
template <class T>
static T* FindSaved(std::vector<T>& all, const Json& saved) {
    // A null entry counts as not found, and the caller skips it.
    if (saved.is_null()) return nullptr;
    const auto found = std::ranges::find(all, saved.at("id").get<std::string>(), &T::id);
    return found == all.end() ? nullptr : &*found;
}

void ColorSchemeModel::Describe(Describer<ColorSchemeModel>& type) {
    type.Base<WidgetModel>();
    type.Property<Json>("ColorSchemes", &ColorSchemeModel::WriteData, &ColorSchemeModel::PopulateData);
}

std::vector<ColorScheme>* ColorSchemeModel::ColorSchemes() const {
    auto* view = Bound<ColorSchemeView>();
    return view ? &view->ColorSchemes() : nullptr;
}

Json ColorSchemeModel::WriteData() const {
    // Without a view there are no copies to read, so the result is null and not an empty array.
    if (!ColorSchemes()) return nullptr;
    Json schemes = Json::array();
    for (const ColorScheme& scheme : *ColorSchemes()) {
        Json presets = Json::array();
        for (const ColorSchemePreset& preset : scheme.presets) {
            Json colours = Json::object();
            for (const auto& [colorId, colour] : preset.colors) {
                colours[colorId] = Host::ColorConverter().WriteJson(*ValueTypeOf<Colour>(), &colour);
            }
            presets.push_back({{"id", preset.id}, {"colors", colours}});
        }
        schemes.push_back({{"id", scheme.id}, {"presets", presets}});
    }
    return schemes;
}

void ColorSchemeModel::PopulateData(const Json& schemes) {
    auto* view = Bound<ColorSchemeView>();
    if (!view) return;
    for (const Json& savedScheme : schemes) {
        ColorScheme* scheme = FindSaved(view->ColorSchemes(), savedScheme);
        if (!scheme) continue;
        for (const Json& savedPreset : savedScheme.at("presets")) {
            ColorSchemePreset* preset = FindSaved(scheme->presets, savedPreset);
            if (!preset) continue;
            for (const auto& [colorId, saved] : savedPreset.at("colors").items()) {
                // SetColor would otherwise be asked for an id that the preset lacks, such as one
                // of a removed target.
                if (!preset->colors.Contains(colorId)) continue;
                Colour colour;
                Host::ColorConverter().ReadJson(saved, *ValueTypeOf<Colour>(), &colour);
                // Goes through the scheme, so that colours of the active preset reach the scene at
                // once.
                scheme->SetColor(*preset, colorId, colour);
            }
        }
    }
    // SetColor changes the copy and the scene but not the colour widget, which is refreshed once
    // at the end.
    view->ActualiseColor();
}

}  // namespace DevMenu
