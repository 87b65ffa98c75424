#include "robot/ScreenTally.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/core/Text.h"
#include "framework/contracts/Advertising.h"
#include "framework/events/EventDispatcher.h"
#include "framework/services/Services.h"
#include "kit/items/UiPopup.h"
#include "services/SceneRoots.h"
#include "ui/framework/ScreenBase.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

ScreenTally::ScreenTally(std::function<void(const std::string&)> onShown) : onShown(std::move(onShown)) {
    screenShown = ScreenBase::OnShowScreen().Subscribe([this](ScreenType type) { Count(NameOf(type)); });
    using KitPopupShown = Kit::UiBaseItemShowStarted<Kit::UiPopupType::PopupDefinition>;
    kitPopupShown = EventDispatcher::Subscribe<KitPopupShown>(
        [this](const KitPopupShown& popup) { Count(popup.Definition.ToText()); });
}

std::vector<std::string> ScreenTally::Expected() {
    std::vector<std::string> names = {Kit::UiPopupType::RateUs};
    for (const ScreenType type : ValuesOf<ScreenType>()) {
        const bool isOfLobby = type == ScreenType::Menu || type == ScreenType::NewTrophy;
        if (type != ScreenType::None && !isOfLobby) names.push_back(NameOf(type));
    }
    return names;
}

void ScreenTally::Count(const std::string& name) {
    ++counts[name];
    onShown(name);
}

void ScreenTally::Look() {
    if (IAdvertisingManager* ads = adShown.IsActive() ? nullptr : Services::AdvertisingManager()) {
        adShown = ads->OnAdShow().Subscribe([this](AdModule format, AdActionResultType result) {
            if (result == AdActionResultType::Success) Count(NameOf(format));
        });
    }

    // The game's own popups and panels announce themselves to nobody.
    const Transform* lateGui = SceneRoots::Instance().LateGui.Get();
    if (!lateGui) return;
    const std::vector<int64_t> before = std::exchange(overlays, {});
    for (const Transform* overlay : lateGui->Children()) {
        const auto* group = overlay->Get<CanvasGroup>();
        if (!overlay->Owner().IsActive() || (group && group->alpha == 0)) continue;
        overlays.push_back(overlay->InstanceId());
        if (!std::ranges::count(before, overlay->InstanceId())) Count(overlay->Name());
    }
}

std::string ScreenTally::ToText() const {
    std::vector<std::pair<std::string, int>> sorted(counts.begin(), counts.end());
    std::ranges::stable_sort(sorted, std::greater(), &std::pair<std::string, int>::second);
    std::vector<std::string> parts;
    for (const auto& [name, count] : sorted) parts.push_back(name + " " + std::to_string(count));
    return Join(parts, ", ");
}

}  // namespace Tambrel
