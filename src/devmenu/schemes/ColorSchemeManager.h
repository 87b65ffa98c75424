#pragma once
#include "devmenu/schemes/ColorScheme.h"
#include "engine/core/Event.h"
#include "engine/resources/Asset.h"

namespace DevMenu {

// The colour schemes as they were authored: content/ColorSchemeManager.yaml. Tells the scene of changes to any scheme,
// also to the overlay's copies. Without the file nothing is told.
class ColorSchemeManager final : public Engine::DataAsset {
public:
    static void Describe(Engine::Describer<ColorSchemeManager>& type);

    static ColorSchemeManager* Instance();  // null without the file
    static ColorScheme* GetScheme(std::string_view id);

    static Engine::Event<const ColorScheme&, const std::string&>& OnColorChanged();  // with the target's id
    static Engine::Event<const ColorScheme&>& OnPresetChanged();

    static void PresetChanged(const ColorScheme& scheme);
    static void ColorChanged(const ColorScheme& scheme, const std::string& targetId);
    // Those of one target, or of all. Materials are shared: everything that uses one changes.
    static void ApplyColorToMaterials(const ColorScheme& scheme, const std::optional<std::string>& targetId);

    std::vector<ColorScheme> colorSchemes;
};

}  // namespace DevMenu
