/*
 * Holds colour schemes as data: targets name the things to colour, and presets map colour ids,
 * made of a target's id and an index, to colours. The methods that add or remove targets and
 * parameters carry the change into every preset, so that the presets keep the same ids. Edits to
 * the active preset are passed on to ColorSchemeManager, which recolours the scene.
 * AddParamToTarget and RemoveParamFromTarget expect the target itself to have changed already.
 */
#include "devmenu/schemes/ColorScheme.h"

#include "devmenu/schemes/ColorSchemeManager.h"
#include "engine/describe/Class.h"

#include <algorithm>

using namespace Engine;

namespace DevMenu {

void MaterialAdapter::Describe(Describer<MaterialAdapter>& type) {
    ENGINE_FIELDS(MaterialAdapter, material, shaderParams);
}

void MaterialSet::Describe(Describer<MaterialSet>& type) { ENGINE_FIELDS(MaterialSet, adapters, displayParams); }

// The result is as long as displayParams, and the first adapter with a name for an empty entry
// supplies it. With displayParams {"", "Edge"} and shaderParams {"A", "B"} this gives {"A",
// "Edge"}.
std::vector<std::string> MaterialSet::DisplayNames() const {
    std::vector<std::string> names = displayParams;
    for (const MaterialAdapter& adapter : adapters) {
        for (size_t i = 0; i < std::min(names.size(), adapter.shaderParams.size()); ++i) {
            if (names[i].empty()) names[i] = adapter.shaderParams[i];
        }
    }
    return names;
}

std::vector<std::shared_ptr<Material>> MaterialSet::Materials() const {
    std::vector<std::shared_ptr<Material>> materials;
    for (const MaterialAdapter& adapter : adapters) {
        if (adapter.material) materials.push_back(adapter.material);
    }
    return materials;
}

// The list changes before the scheme is told, because the scheme works out the colour's index from
// the target's new count. Growing from 2 to 3 whitens "<id>.2" in each preset; shrinking back
// removes "<id>.2".
void MaterialSet::RecalculateDisplayParams(ColorScheme& scheme, const Target& target) {
    size_t count = 0;
    for (const MaterialAdapter& adapter : adapters) count = std::max(count, adapter.shaderParams.size());
    while (displayParams.size() < count) {
        displayParams.emplace_back();
        scheme.AddParamToTarget(target);
    }
    while (displayParams.size() > count) {
        displayParams.pop_back();
        scheme.RemoveParamFromTarget(target);
    }
}

const std::vector<std::string> Target::TrailParams{"startColor", "endColor"}, Target::SpriteParams{"color"};

void Target::Describe(Describer<Target>& type) { ENGINE_FIELDS(Target, displayName, id, type, materialSet); }

std::vector<std::string> Target::ShaderParams() const {
    switch (type) {
        case TargetTypes::LineRenderer:
        case TargetTypes::TrailRenderer: return TrailParams;
        case TargetTypes::SpriteRenderer:
        case TargetTypes::UiGraphic: return SpriteParams;
        default: return materialSet.DisplayNames();
    }
}

std::optional<std::string> Target::GetColorId(int index) const {
    if (index < 0) return std::nullopt;
    return id + IdClue + std::to_string(index);
}

// The position in ShaderParams is the index: "endColor" of a trail gives "<id>.1". An unknown name
// becomes -1, which yields no id.
std::optional<std::string> Target::GetColorId(std::string_view name) const {
    const std::vector<std::string> names = ShaderParams();
    const auto found = std::ranges::find(names, name);
    return GetColorId(found == names.end() ? -1 : static_cast<int>(found - names.begin()));
}

void ColorSchemePreset::Describe(Describer<ColorSchemePreset>& type) {
    using Self = ColorSchemePreset;
    const auto keys = [](const Self& preset) { return preset.colors.Keys(); };
    const auto values = [](const Self& preset) { return preset.colors.Values(); };
    ENGINE_FIELDS(Self, displayName, id);
    // The dictionary is saved as two parallel lists. They can only be joined once both are loaded,
    // which is why PairColors runs after loading.
    type.Property<std::vector<std::string>>("colorKeys", keys,
                                            [](Self& self, const auto& all) { self.colorKeys = all; });
    type.Property<std::vector<Colour>>("colorVals", values, [](Self& self, const auto& all) { self.colorVals = all; });
    type.AfterLoading(&Self::PairColors);
}

// Throws before clearing, so a mismatch leaves the colours as they were. If a key occurs twice,
// its last colour stays.
void ColorSchemePreset::PairColors() {
    if (colorKeys.size() != colorVals.size()) throw FormatError("colorKeys and colorVals differ in length.");
    colors.Clear();
    for (size_t i = 0; i < colorKeys.size(); ++i) colors[colorKeys[i]] = colorVals[i];
}

void ColorScheme::Describe(Describer<ColorScheme>& type) {
    ENGINE_FIELDS(ColorScheme, displayName, id, targets, presets, activePreset);
}

static void WhitenTarget(ColorSchemePreset& preset, const Target& target) {
    for (int i = 0; i < target.ParamCount(); ++i) preset.SetColor(*target.GetColorId(i), Colour::White);
}

void ColorScheme::AddPreset() {
    ColorSchemePreset& preset = presets.emplace_back();
    for (const Target& target : targets) WhitenTarget(preset, target);
}

void ColorScheme::RemovePreset(int index) {
    presets.erase(presets.begin() + static_cast<ptrdiff_t>(CheckedPreset(index)));
    // With three presets and the last one active, removing any leaves index 2 past the end, so the
    // first becomes active.
    if (activePreset >= std::ssize(presets)) activePreset = 0;
}

void ColorScheme::AddTarget(Target target) {
    // The presets come first: the move below empties the target that the ids are made from.
    for (ColorSchemePreset& preset : presets) WhitenTarget(preset, target);
    targets.push_back(std::move(target));
}

// The pointer leads into the targets vector, so adding or removing targets can invalidate it.
const Target* ColorScheme::GetTarget(std::string_view targetId) const {
    const auto found = std::ranges::find(targets, targetId, &Target::id);
    return found == targets.end() ? nullptr : &*found;
}

void ColorScheme::RemoveTarget(const Target& target) {
    // The colours go before the erase, since the argument may be the very element that is erased.
    for (ColorSchemePreset& preset : presets) {
        for (int i = 0; i < target.ParamCount(); ++i) preset.colors.Remove(*target.GetColorId(i));
    }
    const auto found = std::ranges::find(targets, target.id, &Target::id);
    if (found != targets.end()) targets.erase(found);
}

void ColorScheme::AddParamToTarget(const Target& target) {
    const std::optional<std::string> last = target.GetColorId(target.ParamCount() - 1);
    // A target without colours gives index -1 and so no id.
    if (!last) return;
    for (ColorSchemePreset& preset : presets) preset.SetColor(*last, Colour::White);
}

void ColorScheme::RemoveParamFromTarget(const Target& target) {
    // The target has shrunk already, so its count equals the index of the colour it lost.
    for (ColorSchemePreset& preset : presets) preset.colors.Remove(*target.GetColorId(target.ParamCount()));
}

void ColorScheme::SetActivePreset(int index) {
    activePreset = static_cast<int>(CheckedPreset(index));
    ColorSchemeManager::PresetChanged(*this);
}

const Colour& ColorScheme::GetColor(const std::string& colorId) const {
    return presets[CheckedPreset(activePreset)].GetColor(colorId);
}

void ColorScheme::SetColor(ColorSchemePreset& preset, const Target& target, int paramIndex, const Colour& colour) {
    if (paramIndex >= 0 && paramIndex < target.ParamCount()) SetColor(preset, *target.GetColorId(paramIndex), colour);
}

// An equal colour ends here, which also stops a widget and a scheme from answering each other
// endlessly.
void ColorScheme::SetColor(ColorSchemePreset& preset, const std::string& colorId, const Colour& colour) {
    if (preset.GetColor(colorId) == colour) return;
    preset.SetColor(colorId, colour);
    // Presets are compared by address, so pass an element of presets: a copy would take the colour
    // without the scene hearing of it.
    if (&preset == &presets[CheckedPreset(activePreset)]) {
        // The target's id is what stands before the first dot, so an id must not contain one
        // itself.
        ColorSchemeManager::ColorChanged(*this, Target::ColorIdToTargetId(colorId));
    }
}

// Also throws for the default index 0 while there are no presets.
size_t ColorScheme::CheckedPreset(int index) const {
    if (index < 0 || index >= std::ssize(presets)) throw ArgumentOutOfRange("index");
    return static_cast<size_t>(index);
}

}  // namespace DevMenu
