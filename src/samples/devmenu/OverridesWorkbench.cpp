#include "samples/devmenu/OverridesWorkbench.h"

#include "devmenu/cameras/CameraUtilitiesView.h"
#include "devmenu/info/AbTestView.h"
#include "engine/input/Input.h"
#include "game/GameManager.h"
#include "game/overrides/UaServiceImpl.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(OverridesWorkbench);

// Saved values take effect as their widgets are added, so the game must be there.
void OverridesWorkbench::OnUpdate() {
    if (GameManager::Instance()->GameState() == GameStateType::None) return;
    SetEnabled(false);
    BuildOverlay();
}

void OverridesWorkbench::BuildOverlay() {
    using DevMenu::TabIcon;
    struct Cameras final : DevMenu::CameraUtilitiesModel {};

    Input::SetMultiTouch(true);  // the game hears of one finger, and four open the overlay
    DevMenu::DevContent::SetSerializationEnabled(true);
    DevMenu::DevContent& overlay = DevMenu::DevContent::Instance();
    UaServiceImpl& ua = UaServiceImpl::Instance();
    const auto beginTab = [&](TabIcon icon) { overlay.SetDefaultTabIndex(overlay.Tabs().AddTab(icon)); };
    const auto addHeading = [&](std::string text) { overlay.AddWidget(DevMenu::MakeSeparator(std::move(text))); };
    const auto addSection = [&](std::string heading, Ua::IWidgetsCreator& section) {
        addHeading(std::move(heading));
        section.CreateWidgets(overlay, -1);
    };

    beginTab(TabIcon::Home);
    addSection("Разное", ua.Misc());
    addSection("Уровни", ua.Levels());

    beginTab(TabIcon::Image);
    addSection("Камера", ua.Camera());
    overlay.AddWidget(std::make_shared<Cameras>());
    addSection("GUI", ua.Gui());

    beginTab(TabIcon::Palette);
    addSection("Цвета", ua.Colors());

    beginTab(TabIcon::Wrench);
    addSection("Управление", ua.Input());
    addSection("Вибрации", ua.Vibrations());
    addSection("Судьи", ua.Judges());

    beginTab(TabIcon::Dice);
    addSection("Тир", ua.ShootingGallery());

    beginTab(TabIcon::Gear);
    addHeading("Меню");
    overlay.AddTransparencySlider();
    overlay.AddSaveLoadButtons();
    addSection("Реклама", ua.Ad());
    addHeading("Сборка");
    overlay.AddWidget(std::make_shared<DevMenu::AbTestModel>());
    overlay.AddBuildInfoWidget();
}

}  // namespace Tambrel
