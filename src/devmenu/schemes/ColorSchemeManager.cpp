/*
 * Loads the authored schemes and spreads colour changes through the scene. ColorScheme calls
 * PresetChanged or ColorChanged; these set the colours of shared materials directly and then raise
 * an event, by which listeners colour their own components. Both work on the scheme they are
 * given, which needn't be one of the authored ones.
 */
#include "devmenu/schemes/ColorSchemeManager.h"

#include "engine/core/Run.h"
#include "engine/resources/Resources.h"

using namespace Engine;

namespace DevMenu {

void ColorSchemeManager::Describe(Describer<ColorSchemeManager>& type) {
    type.Base<DataAsset>();
    ENGINE_FIELDS(ColorSchemeManager, colorSchemes);
}
ENGINE_REGISTER(ColorSchemeManager);

ColorSchemeManager* ColorSchemeManager::Instance() {
    return Resources::Load<ColorSchemeManager>("ColorSchemeManager").get();
}

// The pointer leads into colorSchemes and lasts only while that vector keeps its elements in
// place. An unknown id gives null.
ColorScheme* ColorSchemeManager::GetScheme(std::string_view id) {
    ColorSchemeManager* manager = Instance();
    if (!manager) return nullptr;
    const auto found = std::ranges::find(manager->colorSchemes, id, &ColorScheme::id);
    return found == manager->colorSchemes.end() ? nullptr : &*found;
}

Event<const ColorScheme&, const std::string&>& ColorSchemeManager::OnColorChanged() {
    static PerRun<Event<const ColorScheme&, const std::string&>> event;
    return *event;
}

Event<const ColorScheme&>& ColorSchemeManager::OnPresetChanged() {
    static PerRun<Event<const ColorScheme&>> event;
    return *event;
}

void ColorSchemeManager::PresetChanged(const ColorScheme& scheme) {
    if (!Instance()) return;
    // No target id means all targets. Materials are coloured before the event, so handlers find
    // them up to date.
    ApplyColorToMaterials(scheme, std::nullopt);
    OnPresetChanged().Raise(scheme);
}

void ColorSchemeManager::ColorChanged(const ColorScheme& scheme, const std::string& targetId) {
    if (!Instance()) return;
    ApplyColorToMaterials(scheme, targetId);
    OnColorChanged().Raise(scheme, targetId);
}

void ColorSchemeManager::ApplyColorToMaterials(const ColorScheme& scheme, const std::optional<std::string>& targetId) {
    for (const Target& target : scheme.targets) {
        if (target.type != TargetTypes::MaterialSet || (targetId && target.id != *targetId)) continue;
        for (size_t i = 0; i < target.materialSet.displayParams.size(); ++i) {
            const Colour& colour = scheme.GetColor(*target.GetColorId(static_cast<int>(i)));
            for (const auto& [material, names] : target.materialSet.adapters) {
                // Adapters may name fewer colours than the set has: with three colours and two
                // names, the third isn't set on that material.
                if (material && i < names.size()) material->SetColour(names[i], colour);
            }
        }
    }
}

}  // namespace DevMenu
