#include "ui/framework/ScreenServiceImpl.h"

#include "engine/resources/ContentProblem.h"
#include "engine/resources/Resources.h"
#include "engine/resources/Template.h"
#include "services/SceneRoots.h"
#include "services/assets/CopyOfTemplate.h"
#include "services/assets/IAssetServices.h"
#include "services/assets/Paths.h"
#include "services/assets/ScreenAssets.h"
#include "ui/framework/PopupBase.h"
#include "ui/framework/ScreenAnimations.h"
#include "ui/framework/ScreenBase.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

static std::string ClassFor(ScreenType type) {
    if (type == ScreenType::Menu) return "MainMenuScreen";
    if (type == ScreenType::Result_bonus) return "ResultScreen";
    return NameOf(type) + "Screen";
}

// In another's place a screen would wait for a level or a prize that nobody gives it.
static void RequireOwnScreen(const std::string& path, ScreenType type) {
    const auto* screen = Resources::LoadTemplate<ScreenBase>(path);
    if (!screen || screen->GetClass().Name() == ClassFor(type)) return;
    for (const ScreenType other : ValuesOf<ScreenType>()) {
        if (screen->GetClass().Name() != ClassFor(other)) continue;
        ContentProblem::Raise({path + ".yaml", "", "", "This is the screen of " + NameOf(other) + "."});
    }
}

ScreenServiceImpl::ScreenServiceImpl(IAssetServices& assets) : popups(assets.Popups()) {}

ScreenBase& ScreenServiceImpl::ShowScreen(ScreenType type, const ScreenFilter& closing) {
    const std::string path = Paths::Screens::Get(type);
    RequireOwnScreen(path, type);
    auto& screen = CopyOfTemplate<ScreenBase>(path, SceneRoots::Instance().Gui.Get());
    screen.Initialize(type);
    return ShowScreen(screen, closing);
}

ScreenBase& ScreenServiceImpl::ShowScreen(ScreenBase& screen, const ScreenFilter& closing) {
    DestroyActiveScreens(closing);
    currentScreens.emplace_back(&screen);
    if (auto* animations = screen.Get<ScreenAnimations>()) animations->Show();
    return screen;
}

void ScreenServiceImpl::DestroyActiveScreens(const ScreenFilter& closing) {
    // Closing one may show others, so the list is taken first.
    std::vector<Ref<ScreenBase>> toClose;
    std::erase_if(currentScreens, [&](const Ref<ScreenBase>& screen) {
        const bool goes = !screen || !closing || closing(*screen);
        if (goes && screen) toClose.push_back(screen);
        return goes;
    });
    for (size_t i = toClose.size(); i-- > 0;) {
        ScreenBase* screen = toClose[i].Get();
        if (!screen) continue;
        if (auto* animations = screen->Get<ScreenAnimations>())
            animations->Hide([screen](ScreenAnimations&) { screen->Close(); });
        else screen->Close();
    }
}

bool ScreenServiceImpl::IsShowingPopup() const {
    return std::ranges::any_of(currentPopups, &Ref<PopupBase>::operator bool);
}

PopupBase& ScreenServiceImpl::ShowPopup(PopupType type) {
    const auto found = popups.Load(type);
    const PopupBase* model = found ? found->Root().Get<PopupBase>() : nullptr;
    if (!model) RaiseForMissingTemplate<PopupBase>(Paths::Screens::GetPopup(type));
    PopupBase& popup = Instantiate(*model, SceneRoots::Instance().LateGui.Get());
    currentPopups.emplace_back(&popup);
    return popup;
}

void ScreenServiceImpl::DestroyPopup(PopupBase& popup) {
    if (!popup.Enabled()) return;  // it is on its way out
    popup.SetEnabled(false);
    std::erase(currentPopups, &popup);
    if (auto* animations = popup.Get<ScreenAnimations>())
        animations->Hide([](ScreenAnimations& hidden) { hidden.Owner().Destroy(); });
    else popup.Owner().Destroy();
}

}  // namespace Tambrel
