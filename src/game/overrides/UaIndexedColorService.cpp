#include "game/overrides/UaIndexedColorService.h"

#include "engine/text/Format.h"

using namespace Engine;

namespace Tambrel::Ua {

UaIndexedColorService::UaIndexedColorService(const std::string& settingsPrefix, int colorsCount) {
    for (int number = 1; number <= colorsCount; ++number) {
        combos.emplace_back(Format("{0} {1}", settingsPrefix, number), [this] { OnSettingsUpdated.Raise(*this); });
    }
}

std::optional<Colour> UaIndexedColorService::TryGetCustomColor(int index) const {
    if (index < 0 || index >= std::ssize(combos)) throw ArgumentOutOfRange("index");
    return combos[static_cast<size_t>(index)].TryGetUaValue();
}

void UaIndexedColorService::CreateWidgets(DevMenu::DevContent& devContent, int tabIndex) {
    for (ColorTumblerCombo& combo : combos) combo.CreateWidgets(devContent, tabIndex);
}

}  // namespace Tambrel::Ua
