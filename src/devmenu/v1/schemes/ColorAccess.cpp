/*
 * Reads and writes colours on images, world texts, lines and materials behind one interface. Each
 * function first casts the target to its own type, and a null or foreign target ends there, so
 * callers can pass any object unchecked. Colours travel as a list whose positions mean the same in
 * reading and writing, so a list that was read can be written back to restore the object.
 */
#include "devmenu/v1/schemes/ColorAccess.h"

#include "engine/canvas/Image.h"
#include "engine/drawing/Material.h"
#include "engine/drawing/Ribbon.h"
#include "engine/text/WorldLabel.h"

using namespace Engine;

namespace DevMenu::V1 {

template <class T>
static void SetOnlyColour(Object* target, const IColorAccess::Colors& colours) {
    // An empty list makes the object transparent instead of leaving it as it was. Colours after
    // the first are ignored.
    if (auto* painted = dynamic_cast<T*>(target)) painted->colour = colours.empty() ? Colour::Clear : colours.front();
}

template <class T>
static std::optional<IColorAccess::Colors> GetOnlyColour(Object* target) {
    const auto* painted = dynamic_cast<T*>(target);
    if (!painted) return std::nullopt;
    return IColorAccess::Colors{painted->colour};
}

void LineRendererColorAccess::SetColor(Object* target, const Colors& colours) const {
    auto* line = dynamic_cast<LineRenderer*>(target);
    if (!line) return;
    // Unlike the single-colour kinds, a line keeps what the list doesn't cover: with one colour
    // only the start changes, with none neither end does.
    if (!colours.empty()) line->startColour = colours[0];
    if (colours.size() > 1) line->endColour = colours[1];
}

std::optional<IColorAccess::Colors> LineRendererColorAccess::GetColor(Object* target) const {
    const auto* line = dynamic_cast<LineRenderer*>(target);
    if (!line) return std::nullopt;
    return Colors{line->startColour, line->endColour};
}

void LineRendererColorAccess::SetGradient(Object* target, const Gradient& gradient) const {
    if (auto* line = dynamic_cast<LineRenderer*>(target)) line->gradient = gradient;
}

std::optional<Gradient> LineRendererColorAccess::GetGradient(Object* target) const {
    const auto* line = dynamic_cast<LineRenderer*>(target);
    return line ? std::optional(line->gradient) : std::nullopt;
}

void UiImageColorAccess::SetColor(Object* target, const Colors& colours) const {
    SetOnlyColour<Image>(target, colours);
}

std::optional<IColorAccess::Colors> UiImageColorAccess::GetColor(Object* target) const {
    return GetOnlyColour<Image>(target);
}

void TextMeshColorAccess::SetColor(Object* target, const Colors& colours) const {
    SetOnlyColour<WorldLabel>(target, colours);
}

std::optional<IColorAccess::Colors> TextMeshColorAccess::GetColor(Object* target) const {
    return GetOnlyColour<WorldLabel>(target);
}

ENGINE_REGISTER(SchemeAdapter);

void MaterialSchemeAdapter::Describe(Describer<MaterialSchemeAdapter>& type) {
    type.Base<SchemeAdapter>();
    ENGINE_FIELDS(MaterialSchemeAdapter, shaderProperties);
}
ENGINE_REGISTER(MaterialSchemeAdapter);

void MaterialSchemeAdapter::SetColor(Object* target, const Colors& colours) const {
    auto* material = dynamic_cast<Material*>(target);
    if (!material) return;
    // Names and colours are paired by position up to the shorter list. With three properties and
    // two colours, the third property keeps its colour.
    for (size_t i = 0; i < std::min(shaderProperties.size(), colours.size()); ++i) {
        material->SetColour(shaderProperties[i], colours[i]);
    }
}

std::optional<IColorAccess::Colors> MaterialSchemeAdapter::GetColor(Object* target) const {
    const auto* material = dynamic_cast<Material*>(target);
    if (!material) return std::nullopt;
    // Without properties the result is an empty list, not nullopt, which is kept for a target that
    // isn't a material.
    Colors colours;
    for (const std::string& name : shaderProperties) colours.push_back(material->GetColour(name));
    return colours;
}

std::string MaterialSchemeAdapter::GetColorFieldNameByIndex(int index) const {
    // The sign is tested before the cast, since -1 as a size_t would be a huge index.
    return index >= 0 && index < ColorsCount() ? shaderProperties[static_cast<size_t>(index)] : "";
}

}  // namespace DevMenu::V1
