#pragma once
#include "engine/bridge/Java.h"
#include "engine/core/Event.h"

#include <functional>
#include <tuple>

namespace Tambrel {

// What a proxy does when a plug-in calls it.
class XqAndroidCallback {
public:
    using Callback = std::function<void(const Engine::JavaArguments&)>;

    void Setup(Callback callback, float delaySeconds);
    const Callback& ProxyCallback() const { return proxyCallback; }
    void DynamicInvoke(const Engine::JavaArguments& arguments) const;

private:
    Callback proxyCallback;
    float time = 0;
};

// Makes a callable into something that a plug-in can keep and call back:
//
//     CallStatic("XqNetworkReachabilityInit", {XqAndroidJavaCallback::ProxyCallback([](int status) { … })});
//
// With a negative time it runs at once, on the plug-in's thread. Otherwise it runs on the main thread, after so many
// seconds of unscaled time.
class XqAndroidJavaCallback {
public:
    class JavaProxyCallback final : public Engine::JavaProxy {
    public:
        static constexpr const char* XQLIBSET_INTERFACE_CALLBACK = "com.xqlibset.XqActivity.IXqLibSetCallback";

        JavaProxyCallback(XqAndroidCallback::Callback callback, float time);

    private:
        Engine::JavaValue Invoke(const std::string& method, const Engine::JavaArguments& arguments) override;

        XqAndroidCallback proxyCallback;
    };

    template <class... Parameters>
    static Engine::JavaReference ProxyCallback(Engine::Delegate<Parameters...> callback, float time = -1) {
        static_assert(IsAmong<Shape<std::decay_t<Parameters>...>>(Shapes()), "No OnCallback has these parameters.");
        if (!callback) return MakeProxy(nullptr, time);
        const auto call = [callback](const Engine::JavaArguments& arguments) {
            if (!Engine::JavaArgumentsFit<Parameters...>(arguments)) {
                throw Engine::ArgumentError("The callback has other parameters.", "arguments");
            }
            Engine::CallWithJavaArguments<Parameters...>(callback, arguments);
        };
        return MakeProxy(call, time);
    }
    template <class Function>
    static Engine::JavaReference ProxyCallback(Function callback, float time = -1) {
        return ProxyCallback(ToDelegate(std::function(std::move(callback))), time);
    }

private:
    template <class... Parameters>
    struct Shape {
        static bool Fits(const Engine::JavaArguments& arguments) {
            return Engine::JavaArgumentsFit<Parameters...>(arguments);
        }
    };

    // The overloads of the interface's one method, OnCallback.
    using Text = std::string;
    using Shapes =
        std::tuple<Shape<>, Shape<Text>, Shape<Text, bool>, Shape<Text, int>, Shape<Text, Text>,
                   Shape<Text, Text, bool, bool>, Shape<bool>, Shape<int>, Shape<Text, Text, Text, int>,
                   Shape<Text, Text, int>, Shape<Text, Text, int, int>, Shape<int, bool>, Shape<Engine::JavaTexts>,
                   Shape<int, Text, Text>, Shape<int, Text>, Shape<int, int, Text>, Shape<int, int, Text, Text>,
                   Shape<int, int, int, Text>, Shape<int, int, int, Text, Text>>;

    template <class One, class... All>
    static constexpr bool IsAmong(std::tuple<All...>) {
        return (std::is_same_v<One, All> || ...);
    }
    template <class... Parameters>
    static Engine::Delegate<Parameters...> ToDelegate(std::function<void(Parameters...)> function) {
        if (!function) return nullptr;
        return function;
    }
    static Engine::JavaReference MakeProxy(XqAndroidCallback::Callback callback, float time);
};

}  // namespace Tambrel
