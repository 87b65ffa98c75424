#pragma once
#include "engine/bridge/Java.h"
#include "engine/json/JsonText.h"
#include "host/interop/CallFromOutside.h"

// Callbacks for Java plug-ins, which take an object with the one method onComplete:
//
//     shop.CallStatic("pay", {std::make_shared<BooleanCallbackWrapper>([](bool isPaid) { … })});
//
// They run on the thread that calls them, as often as it does. The names of the kinds are at the end.

namespace Host::AndroidJni {

// The Java interface for each kind of result.
template <class... Result>
inline constexpr const char* defaultInterface = "org.vesk.foundation.callbacks.HostVoidCallback";
template <>
inline constexpr const char* defaultInterface<bool> = "org.vesk.foundation.callbacks.HostBooleanCallback";
template <>
inline constexpr const char* defaultInterface<int32_t> = "org.vesk.foundation.callbacks.HostInt32Callback";
template <>
inline constexpr const char* defaultInterface<std::string> = "org.vesk.foundation.callbacks.HostStringCallback";

template <class... Result>
class CallbackWrapperBase : public Engine::JavaProxy {
public:
    explicit CallbackWrapperBase(std::string interfaceName) : JavaProxy(std::move(interfaceName)) {}
    CallbackWrapperBase() requires(sizeof...(Result) == 0) : JavaProxy(defaultInterface<>) {}

    virtual void onComplete(Result... result) = 0;

private:
    Engine::JavaValue Invoke(const std::string& method, const Engine::JavaArguments& arguments) final {
        if (method != "onComplete" || !Engine::JavaArgumentsFit<Result...>(arguments)) {
            throw Engine::JavaError(InterfaceName() + " has no method " + method + " with these parameters.");
        }
        const auto complete = [this](Result... result) { onComplete(std::move(result)...); };
        CallFromOutside([&] { Engine::CallWithJavaArguments<Result...>(complete, arguments); });
        return nullptr;
    }
};

// Passes the result on to a function, when it has one.
template <class... Result>
class FunctionCallbackWrapper final : public CallbackWrapperBase<Result...> {
public:
    explicit FunctionCallbackWrapper(std::function<void(Result...)> callback)
        : FunctionCallbackWrapper(defaultInterface<Result...>, std::move(callback)) {}
    // For another interface whose onComplete takes the same.
    FunctionCallbackWrapper(std::string interfaceName, std::function<void(Result...)> callback)
        : CallbackWrapperBase<Result...>(std::move(interfaceName)), callback(std::move(callback)) {}

    void onComplete(Result... result) override {
        if (callback) callback(std::move(result)...);
    }

private:
    std::function<void(Result...)> callback;
};

using BooleanCallbackWrapperBase = CallbackWrapperBase<bool>;
using Int32CallbackWrapperBase = CallbackWrapperBase<int32_t>;
using StringCallbackWrapperBase = CallbackWrapperBase<std::string>;
using VoidCallbackWrapperBase = CallbackWrapperBase<>;

using BooleanCallbackWrapper = FunctionCallbackWrapper<bool>;
using Int32CallbackWrapper = FunctionCallbackWrapper<int32_t>;
using StringCallbackWrapper = FunctionCallbackWrapper<std::string>;
using VoidCallbackWrapper = FunctionCallbackWrapper<>;

// A text from the Java side that is no JSON of a T is logged, and the function isn't called.
template <class T>
class JsonCallbackWrapper final : public StringCallbackWrapperBase {
public:
    explicit JsonCallbackWrapper(std::function<void(T)> callback)
        : StringCallbackWrapperBase("org.vesk.foundation.callbacks.HostJsonCallback"), callback(std::move(callback)) {}

    void onComplete(std::string text) override {
        if (callback) callback(Engine::FromJsonText<T>(text));
    }

private:
    std::function<void(T)> callback;
};

}  // namespace Host::AndroidJni
