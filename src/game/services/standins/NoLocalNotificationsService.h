#pragma once
#include "engine/core/Log.h"
#include "game/meta/notifications/ILocalNotificationsService.h"

namespace Tambrel {

class NoLocalNotificationsService final : public ILocalNotificationsService {
public:
    NoLocalNotificationsService() { Engine::Log::Info("There are no reminders yet."); }

    void Start() override {}
};

}  // namespace Tambrel
