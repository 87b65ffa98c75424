#pragma once
#include "devmenu/v1/ResourceAsset.h"
#include "engine/core/Subscriptions.h"

namespace DevMenu::V1 {

class DevMenuPanel;
class DraggableButton;

// Shows either the first menu or the button that opens it. Lifting four fingers together opens it too.
class DevCanvas final : public Engine::Component {
public:
    static void Describe(Engine::Describer<DevCanvas>& type);
    static ResourceSceneObject<DevCanvas>& Template();
    static Engine::Event<bool>& OnDevContentEnable();  // true: the menu is shown

    DevMenuPanel& DevMenu() const;
    void ChangeDevMenuVisibility(bool isShown);

private:
    void OnWake() override;
    void OnLateUpdate() override;

    // Set in the template
    Engine::Ref<DraggableButton> buttonDevMenu;
    Engine::Ref<DevMenuPanel> devMenu;

    Engine::Subscriptions subscriptions;
};

}  // namespace DevMenu::V1
