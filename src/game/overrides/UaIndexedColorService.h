#pragma once
#include "game/overrides/TumblerCombo.h"

namespace Tambrel::Ua {

// A numbered set of colours that a developer can override: "Wall 1", "Wall 2" and so on.
class UaIndexedColorService final : public IWidgetsCreator {
public:
    UaIndexedColorService(const std::string& settingsPrefix, int colorsCount);

    Engine::Event<UaIndexedColorService&> OnSettingsUpdated;

    std::optional<Engine::Colour> TryGetCustomColor(int index) const;  // from 0
    void CreateWidgets(DevMenu::DevContent& devContent, int tabIndex) override;

private:
    std::vector<ColorTumblerCombo> combos;
};

}  // namespace Tambrel::Ua
