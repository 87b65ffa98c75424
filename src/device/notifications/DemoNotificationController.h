#pragma once
#include "engine/scene/Component.h"

namespace Engine {
class Button;
}

namespace Tambrel {

// Four buttons to try NotificationManager with.
class DemoNotificationController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<DemoNotificationController>& type);

private:
    void OnStart() override;
    void OnEnable() override;

    // Set in the template
    Engine::Ref<Engine::Button> sendMinuteNotificationButton, sendHourNotificationButton;
    Engine::Ref<Engine::Button> sendRepeatableMinuteNotificationButton, clearNotificationsButton;
};

}  // namespace Tambrel
