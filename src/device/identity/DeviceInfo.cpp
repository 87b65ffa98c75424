#include "device/identity/DeviceInfo.h"

#include "device/identity/DeviceSettings.h"
#include "engine/app/Application.h"
#include "engine/bridge/Java.h"
#include "engine/core/Run.h"
#include "engine/core/Text.h"
#include "framework/state/StorageUtility.h"
#include "framework/utilities/HashUtilities.h"

using namespace Engine;

namespace Tambrel {

void DeviceSettings::Describe(Describer<DeviceSettings>& type) {
    type.Base<AssetSingleton>();
    ENGINE_FIELDS(DeviceSettings, deviceIdHashSalt);
}
ENGINE_REGISTER(DeviceSettings);

static std::string KnownDeviceId() {
    static PerRun<std::string> deviceId;
    if (deviceId->empty()) *deviceId = StorageUtility::Instance().Load(DeviceInfo::DeviceIdKey);
    if (deviceId->empty()) {
        *deviceId = HashUtilities::Sha1Hash(ToLower(DeviceInfo::UUID()), DeviceInfo::DeviceIdHashSalt());
        StorageUtility::Instance().Save(DeviceInfo::DeviceIdKey, *deviceId);
    }
    return *deviceId;
}

const std::string& DeviceInfo::DeviceIdHashSalt() { return DeviceSettings::Instance().deviceIdHashSalt; }

const std::string& DeviceInfo::UUID() { return Application::DeviceId(); }

std::string DeviceInfo::OperationSystemVersion() {
    return JavaClass("android.os.Build$VERSION").GetStatic<std::string>("RELEASE");
}

void DeviceInfo::RequestDeviceId(Delegate<const std::string&> callback) { callback(KnownDeviceId()); }

Task<std::string> DeviceInfo::RequestDeviceIdAsync(int) { co_return KnownDeviceId(); }

}  // namespace Tambrel
