#include "samples/devmenu/ColorSchemeTest.h"

#include "devmenu/v1/DevMenuManager.h"

using namespace Engine;

namespace DevMenu {

ENGINE_REGISTER(ColorSchemeTestMain);

void ColorSchemeTestMain::OnStart() {
    content = std::make_unique<TestCanvas>();
    content->AddColorSchemeWidget();
    V1::DevMenuManager::Initialize(*content);
}

}  // namespace DevMenu
