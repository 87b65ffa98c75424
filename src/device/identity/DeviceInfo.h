#pragma once
#include "engine/core/Event.h"
#include "engine/tasks/Task.h"

#include <string>

namespace Tambrel {

// What services may know about the phone. On the main thread.
class DeviceInfo {
public:
    static constexpr const char* DefaultAdvertisingId = "00000000-0000-0000-0000-000000000000";
    static constexpr const char* DeviceIdKey = "deviceIdKey";
    static const std::string& DeviceIdHashSalt();  // from DeviceSettings

    static const std::string& UUID();
    static std::string OperationSystemVersion();

    // A salted digest of the UUID, made once for each installation. The answer comes before these return, so `delay`,
    // the milliseconds between two looks for it, never passes.
    static void RequestDeviceId(Engine::Delegate<const std::string&> callback);
    static Engine::Task<std::string> RequestDeviceIdAsync(int delay = 250);
};

}  // namespace Tambrel
