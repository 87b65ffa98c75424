/*
 * Switches between the menu panel and its button by activating one and deactivating the other.
 * OnWake ties the button, the panel's OnClose and two static events of BaseDevContent to the
 * objects they concern, and OnLateUpdate watches for the gesture and the key. Opening and closing
 * both go through ChangeDevMenuVisibility, which also tells the listeners.
 */
#include "devmenu/v1/DevCanvas.h"

#include "devmenu/DevContent.h"
#include "devmenu/FourFingers.h"
#include "devmenu/v1/BaseDevContent.h"
#include "devmenu/v1/DevMenuPanel.h"
#include "devmenu/v1/DraggableButton.h"
#include "engine/core/Run.h"

using namespace Engine;

namespace DevMenu::V1 {

void DevCanvas::Describe(Describer<DevCanvas>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(DevCanvas, buttonDevMenu, devMenu);
}
ENGINE_REGISTER(DevCanvas);

// The local struct supplies the path, so that PerRun can make the holder without arguments.
ResourceSceneObject<DevCanvas>& DevCanvas::Template() {
    struct Resource : ResourceSceneObject<DevCanvas> {
        Resource() : ResourceSceneObject("DevCanvas") {}
    };
    static PerRun<Resource> resource;
    return *resource;
}

Event<bool>& DevCanvas::OnDevContentEnable() {
    static PerRun<Event<bool>> event;
    return *event;
}

DevMenuPanel& DevCanvas::DevMenu() const { return *devMenu; }

void DevCanvas::OnWake() {
    subscriptions.Add(buttonDevMenu->OnClick, [this] { ChangeDevMenuVisibility(true); });
    subscriptions.Add(devMenu->OnClose, [this] { ChangeDevMenuVisibility(false); });
    subscriptions.Add(BaseDevContent::OnChangeDebugButtonVisibility(),
                      {&*buttonDevMenu, &DraggableButton::SetImageVisible});
    subscriptions.Add(BaseDevContent::OnChangeMenuOpacity(), {&*devMenu, &DevMenuPanel::SetOpacity});
}

void DevCanvas::OnLateUpdate() {
    // Where there is an overlay as well the key is that one's, or both would open on top of each other.
    const bool isAskedFor =
        FourFingers::WereLiftedTogether() || (FourFingers::WasKeyPressed() && !DevContent::Exists());
    // With the menu already open nothing is done, so the listeners don't hear true again.
    if (isAskedFor && !devMenu->Owner().IsActiveSelf()) ChangeDevMenuVisibility(true);
}

// The event comes last, so a listener finds both objects already switched. It is raised even when
// nothing changed.
void DevCanvas::ChangeDevMenuVisibility(bool isShown) {
    devMenu->Owner().SetActive(isShown);
    buttonDevMenu->Owner().SetActive(!isShown);
    OnDevContentEnable().Raise(isShown);
}

}  // namespace DevMenu::V1
