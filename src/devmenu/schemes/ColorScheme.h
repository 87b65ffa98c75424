#pragma once
#include "engine/core/Digest.h"
#include "engine/describe/Enumeration.h"
#include "engine/drawing/Material.h"
#include "framework/singletons/SerializableDictionary.h"

#include <optional>

namespace DevMenu {

class ColorScheme;
struct Target;

ENGINE_ENUM(TargetTypes, int, MaterialSet = 0, LineRenderer, TrailRenderer, SpriteRenderer, UiGraphic)

// A material, and what its shader calls each colour of the target.
struct MaterialAdapter {
    static void Describe(Engine::Describer<MaterialAdapter>& type);

    std::shared_ptr<Engine::Material> material;
    std::vector<std::string> shaderParams;
};

// Materials that are coloured alike.
struct MaterialSet {
    static void Describe(Engine::Describer<MaterialSet>& type);

    std::vector<MaterialAdapter> adapters;
    std::vector<std::string> displayParams;  // one for each colour; an empty one goes by the shader's name

    std::vector<std::string> DisplayNames() const;
    std::vector<std::shared_ptr<Engine::Material>> Materials() const;
    // After adapters changed: as many colours as the longest has, here and in every preset. `target` owns this set.
    void RecalculateDisplayParams(ColorScheme& scheme, const Target& target);
};

// Something that a scheme colours.
struct Target {
    static void Describe(Engine::Describer<Target>& type);

    static constexpr char IdClue = '.';
    static const std::vector<std::string> TrailParams, SpriteParams;

    std::string displayName;
    std::string id = Engine::RandomIdentifier();
    TargetTypes type = TargetTypes::MaterialSet;
    MaterialSet materialSet;

    std::vector<std::string> ShaderParams() const;  // the names of its colours
    int ParamCount() const { return static_cast<int>(ShaderParams().size()); }
    // What presets call one of its colours: "<id>.0". None for a negative index or an unknown name.
    std::optional<std::string> GetColorId(int index) const;
    std::optional<std::string> GetColorId(std::string_view name) const;
    static std::string ColorIdToTargetId(const std::string& colorId) { return colorId.substr(0, colorId.find(IdClue)); }
};

// One choice of all the colours of a scheme.
class ColorSchemePreset {
public:
    static void Describe(Engine::Describer<ColorSchemePreset>& type);

    std::string displayName;
    std::string id = Engine::RandomIdentifier();
    Tambrel::SerializableDictionary<std::string, Engine::Colour> colors;

    const Engine::Colour& GetColor(const std::string& colorId) const { return colors.At(colorId); }
    void SetColor(const std::string& colorId, const Engine::Colour& colour) { colors[colorId] = colour; }

private:
    void PairColors();

    // The colours as content has them.
    std::vector<std::string> colorKeys;
    std::vector<Engine::Colour> colorVals;
};

// Colours for a set of targets, in presets of which one is active. Every preset has every colour: new ones are white.
class ColorScheme {
public:
    static void Describe(Engine::Describer<ColorScheme>& type);
    ColorScheme() = default;
    explicit ColorScheme(std::string displayName) : displayName(std::move(displayName)) {}

    std::string displayName;
    std::string id = Engine::RandomIdentifier();
    std::vector<Target> targets;
    std::vector<ColorSchemePreset> presets;
    int activePreset = 0;

    void AddPreset();
    void RemovePreset(int index);
    void AddTarget(Target target);
    const Target* GetTarget(std::string_view targetId) const;
    void RemoveTarget(const Target& target);
    // After a target has gained a last colour, or lost it.
    void AddParamToTarget(const Target& target);
    void RemoveParamFromTarget(const Target& target);

    // The scene follows the active preset.
    void SetActivePreset(int index);
    const Engine::Colour& GetColor(const std::string& colorId) const;
    void SetColor(ColorSchemePreset& preset, const Target& target, int paramIndex, const Engine::Colour& colour);
    void SetColor(ColorSchemePreset& preset, const std::string& colorId, const Engine::Colour& colour);

private:
    size_t CheckedPreset(int index) const;
};

}  // namespace DevMenu
