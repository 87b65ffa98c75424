#pragma once
#include "devmenu/v1/schemes/ColorAccess.h"
#include "engine/describe/Enumeration.h"
#include "engine/drawing/Material.h"
#include "engine/scene/Component.h"
#include "framework/singletons/AssetSingleton.h"

// The first menu's colour schemes. What a tester does to them isn't saved.

namespace DevMenu::V1 {

ENGINE_ENUM(SchemeType, int, None = 0, Material, UiImage, LineRenderer, TextMesh, RichText)

struct ColorSchemePreset {
    static void Describe(Engine::Describer<ColorSchemePreset>& type);
    explicit ColorSchemePreset(size_t count = 0) : Colors(count, Engine::Colour::White) {}

    std::string PresetAlias;
    std::vector<Engine::Colour> Colors;
    Engine::Gradient Gradient;
    bool IsFolded = false;  // in a tool that lists it
};

// Presets for one object, or for all that are marked with one id.
class ColorScheme {
public:
    static void Describe(Engine::Describer<ColorScheme>& type);
    ColorScheme() = default;
    ColorScheme(std::string name, int id);

    const std::string& SchemeName() const { return schemeName; }
    int SchemeId() const { return schemeId; }
    V1::SchemeType SchemeType() const;  // a material needn't say that it is one
    std::vector<ColorSchemePreset>& Presets() { return colorSchemes; }
    const std::shared_ptr<V1::SchemeAdapter>& SchemeAdapter() const { return schemeAdapter; }
    const IColorAccess* ColorAccess() const;  // the type's own, or else the adapter; may be null

    // Which fields a tool is to show.
    bool IsNeedDrawSchemeAdapter() const;
    bool IsNeedDrawGradient() const { return ColorAccess() && ColorAccess()->IsGradientApplicable(); }

    void Apply(const ColorSchemePreset& preset);
    void RevertChanges();  // to what the target had before the first Apply

    // The target is an asset or a component.
    std::shared_ptr<Engine::Material> target;
    Engine::Ref<Engine::Component> targetComponent;
    int targetId = 0;  // not 0: the marked objects are coloured instead

private:
    Engine::Object* TargetObject() const;

    std::string schemeName;
    V1::SchemeType schemeType = V1::SchemeType::None;
    std::shared_ptr<V1::SchemeAdapter> schemeAdapter;
    std::vector<ColorSchemePreset> colorSchemes;
    int schemeId = -1;

    bool wasApplied = false;
    std::optional<ColorSchemePreset> originalPreset;
};

// Has a component coloured by the schemes with this target id.
class ColorSchemeTargetMarker final : public Engine::Component {
public:
    static void Describe(Engine::Describer<ColorSchemeTargetMarker>& type);

    Engine::Component* Target() const { return target.Get(); }
    int Id() const { return id; }

private:
    Engine::Ref<Engine::Component> target;
    int id = 0;
};

class ColorSchemeStorage final : public Tambrel::AssetSingleton<ColorSchemeStorage> {
public:
    static void Describe(Engine::Describer<ColorSchemeStorage>& type);

    std::vector<ColorScheme>& Schemes() { return schemes; }
    int GetMaxSchemeId() const;  // -1 when there is none

private:
    std::vector<ColorScheme> schemes;
};

}  // namespace DevMenu::V1
