/*
 * Applies colour presets to a scheme's target and can put the first colours back. A scheme finds
 * its access from its type or its adapter, saves what the target has on the first Apply, then
 * paints either that target or the objects whose markers carry its target id. RevertChanges sends
 * the saved preset through the same path.
 */
#include "devmenu/v1/schemes/ColorSchemeStorage.h"

#include "engine/core/Log.h"
#include "engine/text/Format.h"

using namespace Engine;

namespace DevMenu::V1 {

// The accesses hold no state, so all schemes share these, and callers must not delete them.
// Material and None give null.
static const IColorAccess* ColorAccessByType(SchemeType type) {
    static const UiImageColorAccess image;
    static const TextMeshColorAccess textMesh;
    static const RichTextColorAccess richText;
    static const LineRendererColorAccess line;
    switch (type) {
        case SchemeType::UiImage: return &image;
        case SchemeType::TextMesh: return &textMesh;
        case SchemeType::RichText: return &richText;
        case SchemeType::LineRenderer: return &line;
        default: return nullptr;
    }
}

void ColorSchemePreset::Describe(Describer<ColorSchemePreset>& type) {
    ENGINE_FIELDS(ColorSchemePreset, PresetAlias, Colors, Gradient, IsFolded);
}

void ColorScheme::Describe(Describer<ColorScheme>& type) {
    ENGINE_FIELDS(ColorScheme, schemeName, schemeType, target, targetComponent, targetId, schemeAdapter, colorSchemes,
                  schemeId);
}

ColorScheme::ColorScheme(std::string name, int id) : schemeName(std::move(name)), schemeId(id) {
    Log::Info(Format("add scheme with {0}", id));
}

V1::SchemeType ColorScheme::SchemeType() const {
    // An explicit type wins over the guess from target. V1:: is needed because this function's
    // name hides the enumeration.
    return schemeType == V1::SchemeType::None && target ? V1::SchemeType::Material : schemeType;
}

const IColorAccess* ColorScheme::ColorAccess() const {
    const IColorAccess* own = ColorAccessByType(SchemeType());
    return own ? own : schemeAdapter.get();
}

bool ColorScheme::IsNeedDrawSchemeAdapter() const {
    // None is excluded although ColorAccess would still use an adapter there, so in practice this
    // is true for Material.
    return SchemeType() != V1::SchemeType::None && !ColorAccessByType(SchemeType());
}

Object* ColorScheme::TargetObject() const {
    return target ? static_cast<Object*>(target.get()) : targetComponent.Get();
}

void ColorScheme::Apply(const ColorSchemePreset& preset) {
    const IColorAccess* access = ColorAccess();
    if (!access) return;
    // Must come before painting, or the new colours would be saved as the original. Only the first
    // call with an access tries: if nothing can be read then, RevertChanges stays without effect.
    if (!std::exchange(wasApplied, true)) {
        if (const auto colours = access->GetColor(TargetObject())) {
            originalPreset.emplace().Colors = *colours;
            originalPreset->Gradient = access->GetGradient(TargetObject()).value_or(Gradient());
        }
    }
    const auto paint = [&](Object* object) {
        access->SetColor(object, preset.Colors);
        access->SetGradient(object, preset.Gradient);
    };
    if (targetId == 0) return paint(TargetObject());
    // Markers are searched for on each call, so new ones are included next time. With target id 7
    // and markers 7, 7 and 3, two objects are painted.
    for (const ColorSchemeTargetMarker* marker : SceneObject::FindAll<ColorSchemeTargetMarker>()) {
        if (marker->Id() == targetId) paint(marker->Target());
    }
}

void ColorScheme::RevertChanges() {
    // A saved preset means wasApplied is already true, so Apply doesn't overwrite the very preset
    // it is reading. It is kept, and reverting can be repeated.
    if (originalPreset) Apply(*originalPreset);
}

void ColorSchemeTargetMarker::Describe(Describer<ColorSchemeTargetMarker>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(ColorSchemeTargetMarker, target, id);
}
ENGINE_REGISTER(ColorSchemeTargetMarker);

void ColorSchemeStorage::Describe(Describer<ColorSchemeStorage>& type) {
    type.Base<AssetSingleton>();
    ENGINE_FIELDS(ColorSchemeStorage, schemes);
}
ENGINE_REGISTER(ColorSchemeStorage);

int ColorSchemeStorage::GetMaxSchemeId() const {
    // The empty case is handled first because max_element would return end(), which must not be
    // dereferenced. Ids 0, 3 and 1 give 3.
    return schemes.empty() ? -1 : std::ranges::max_element(schemes, {}, &ColorScheme::SchemeId)->SchemeId();
}

}  // namespace DevMenu::V1
