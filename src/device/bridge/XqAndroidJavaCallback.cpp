#include "device/bridge/XqAndroidJavaCallback.h"

#include "device/bridge/ThreadDispatcher.h"
#include "engine/scene/SceneObject.h"
#include "engine/tasks/MainThread.h"
#include "framework/scheduling/Scheduler.h"

using namespace Engine;

namespace Tambrel {

// Delayed calls belong to the handle and not to its object, so they still come when that has gone with its scene.
static Ref<SceneObject> dummyObject;

void XqAndroidCallback::Setup(Callback callback, float delaySeconds) {
    proxyCallback = std::move(callback);
    time = delaySeconds;
}

void XqAndroidCallback::DynamicInvoke(const JavaArguments& arguments) const {
    if (!proxyCallback) return;
    if (!(time >= 0)) return proxyCallback(arguments);
    Scheduler::Instance().CallMethodWithDelay(&dummyObject, std::bind_front(proxyCallback, arguments), time, true);
}

XqAndroidJavaCallback::JavaProxyCallback::JavaProxyCallback(XqAndroidCallback::Callback callback, float time)
    : JavaProxy(XQLIBSET_INTERFACE_CALLBACK) {
    if (MainThread::IsHere() && !dummyObject) dummyObject = &SceneObject::Create("AndroidCallbacksDummy");
    proxyCallback.Setup(std::move(callback), time);
}

JavaValue XqAndroidJavaCallback::JavaProxyCallback::Invoke(const std::string& method, const JavaArguments& arguments) {
    const bool hasOverload = std::apply([&](auto... shapes) { return (shapes.Fits(arguments) || ...); }, Shapes());
    if (method != "OnCallback" || !hasOverload) {
        throw JavaError(InterfaceName() + " has no method " + method + " with these parameters.");
    }
    proxyCallback.DynamicInvoke(arguments);
    return nullptr;
}

JavaReference XqAndroidJavaCallback::MakeProxy(XqAndroidCallback::Callback callback, float time) {
    JavaReference proxy;
    ThreadDispatcher::CheckThreadAttach(
        [&] { proxy = std::make_shared<JavaProxyCallback>(std::move(callback), time); });
    return proxy;
}

}  // namespace Tambrel
