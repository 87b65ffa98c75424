/*
 * Colours the component beside it from one target of a scheme. At the start it subscribes to the
 * manager's two events and applies the authored colours; after that, events with matching ids make
 * it apply the scheme that they carry. The target's type decides which component is looked up and
 * which colour names are read.
 */
#include "devmenu/schemes/ColorSchemeListener.h"

#include "devmenu/schemes/ColorSchemeManager.h"
#include "engine/canvas/Graphic.h"
#include "engine/drawing/Ribbon.h"
#include "engine/drawing/SpriteRenderer.h"

using namespace Engine;

namespace DevMenu {

void ColorSchemeListener::Describe(Describer<ColorSchemeListener>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(ColorSchemeListener, colorSchemeId, schemeTargetId);
}
ENGINE_REGISTER(ColorSchemeListener);

void ColorSchemeListener::OnStart() {
    changes.Add(ColorSchemeManager::OnColorChanged(), [this](const ColorScheme& scheme, const std::string& targetId) {
        // Passes on the scheme from the event, which may be the overlay's edited copy; looking it
        // up by id would give the authored colours.
        if (scheme.id == colorSchemeId && targetId == schemeTargetId) ApplyColorScheme(&scheme);
    });
    changes.Add(ColorSchemeManager::OnPresetChanged(), [this](const ColorScheme& scheme) {
        if (scheme.id == colorSchemeId) ApplyColorScheme(&scheme);
    });
    ApplyColorScheme();
}

void ColorSchemeListener::ApplyColorScheme(const ColorScheme* scheme) {
    if (!scheme) scheme = ColorSchemeManager::GetScheme(colorSchemeId);
    const Target* target = scheme ? scheme->GetTarget(schemeTargetId) : nullptr;
    if (!target) return;
    // The name must be one that the target's type has, or there is no id to dereference. The
    // switch below ensures this by pairing paintBand with TrailParams and paint with SpriteParams.
    const auto colourOf = [&](std::string_view name) { return scheme->GetColor(*target->GetColorId(name)); };
    const auto paintBand = [&](Ribbon* band) {
        if (!band) return;
        band->startColour = colourOf("startColor");
        band->endColour = colourOf("endColor");
    };
    const auto paint = [&](auto* flat) {
        if (flat) flat->colour = colourOf("color");
    };
    switch (target->type) {
        case TargetTypes::LineRenderer: return paintBand(Get<LineRenderer>());
        case TargetTypes::TrailRenderer: return paintBand(Get<TrailRenderer>());
        case TargetTypes::SpriteRenderer: return paint(Get<SpriteRenderer>());
        case TargetTypes::UiGraphic: return paint(Get<Graphic>());
        case TargetTypes::MaterialSet: return;  // the manager colours those
    }
}

}  // namespace DevMenu
