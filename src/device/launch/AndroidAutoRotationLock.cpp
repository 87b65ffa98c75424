#include "device/launch/AndroidAutoRotationLock.h"

#include "engine/bridge/Java.h"
#include "engine/scene/SceneObject.h"
#include "framework/startup/InitQueueService.h"

using namespace Engine;

namespace Tambrel {

bool AndroidScreenOrientationUtility::AllowAutoRotation() {
    try {
        const auto activity = JavaClass(JavaClass::player).GetStatic<JavaReference>("currentActivity");
        if (!activity) return true;
        const auto resolver = activity->Call<JavaReference>("getContentResolver");
        const JavaClass settings("android.provider.Settings$System");
        return settings.CallStatic<int>("getInt", {resolver, "accelerometer_rotation"}) == 1;
    } catch (const Error&) {
        return true;
    }
}

void AndroidAutoRotationLock::OnWake() {
    Owner().KeepAcrossScenes();
    allowedByGame = Application::Rotation();
    Apply();
}

void AndroidAutoRotationLock::OnFocus(bool focused) {
    if (focused) Apply();
}

void AndroidAutoRotationLock::Apply() const {
    constexpr ScreenRotation stayAsItIs{false, false, false, false};
    Application::SetRotation(AndroidScreenOrientationUtility::AllowAutoRotation() ? allowedByGame : stayAsItIs);
}

void AndroidAutoRotationLockService::Describe(Describer<AndroidAutoRotationLockService>& type) {
    InitQueueService(type, 5);
}
ENGINE_REGISTER(AndroidAutoRotationLockService);

void AndroidAutoRotationLockService::InitializeService(IServiceContainer&, OnComplete onComplete, OnError) {
    const ScreenRotation& ways = Application::Rotation();
    if (ways.portrait + ways.portraitUpsideDown + ways.landscapeLeft + ways.landscapeRight > 1) {
        SceneObject::Create("AndroidAutoRotationLock").Add<AndroidAutoRotationLock>();
    }
    onComplete();
}

}  // namespace Tambrel
