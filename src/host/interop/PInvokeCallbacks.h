#pragma once
#include "engine/json/JsonText.h"
#include "host/interop/CallFromOutside.h"
#include "host/interop/CallbackWrapper.h"

// Callbacks for native libraries, which take a plain function and a context pointer to call it with:
//
//     const BooleanCallback done = std::make_shared<BooleanCallbackWrapper>([](bool isPaid) { … });
//     shop_pay(done.ptr, done.callback);
//
// They run on the thread that calls them. The names of the kinds are at the end.

namespace Host::PInvoke {

template <class... Result>
class CallbackWrapperBase;

// What the library is handed.
template <class... Result>
struct CallbackValue {
    using Function = void (*)(intptr_t, Result...);

    CallbackValue(intptr_t ptr, Function function) : ptr(ptr), callback(function) {}
    template <std::derived_from<CallbackWrapperBase<Result...>> Wrapper>
    CallbackValue(const std::shared_ptr<Wrapper>& wrapper)
        : CallbackValue(wrapper ? wrapper->GetCallback() : throw Engine::ArgumentMissing("wrapper")) {}

    // For a function that needs no context.
    static CallbackValue ForStaticMethod(Function function) { return {0, function}; }

    const intptr_t ptr;
    const Function callback;
};

template <class... Result>
class CallbackWrapperBase : public CallbackWrapper {
public:
    using CallbackWrapper::CallbackWrapper;

    CallbackValue<Result...> GetCallback() { return {ToIntPtr(), &Invoke}; }

    // What the library calls.
    static void Invoke(intptr_t pointer, Result... result) {
        CallFromOutside([&] {
            if (const auto wrapper = FromIntPtr<CallbackWrapperBase>(pointer)) wrapper->OnInvoke(result...);
        });
    }

protected:
    virtual void OnInvoke(Result... result) = 0;
};

// Passes the result on to a function, when it has one.
template <class... Result>
class FunctionCallbackWrapper final : public CallbackWrapperBase<Result...> {
public:
    explicit FunctionCallbackWrapper(std::function<void(Result...)> callback,
                                     CallbackWrapperOptions options = CallbackWrapperOptions::Default)
        : CallbackWrapperBase<Result...>(options), callback(std::move(callback)) {}

private:
    void OnInvoke(Result... result) override {
        if (callback) callback(result...);
    }

    std::function<void(Result...)> callback;
};

using BooleanCallback = CallbackValue<bool>;
using Int32Callback = CallbackValue<int32_t>;
using StringCallback = CallbackValue<const char*>;
using VoidCallback = CallbackValue<>;

using BooleanCallbackWrapperBase = CallbackWrapperBase<bool>;
using Int32CallbackWrapperBase = CallbackWrapperBase<int32_t>;
using StringCallbackWrapperBase = CallbackWrapperBase<const char*>;
using VoidCallbackWrapperBase = CallbackWrapperBase<>;

using BooleanCallbackWrapper = FunctionCallbackWrapper<bool>;
using Int32CallbackWrapper = FunctionCallbackWrapper<int32_t>;
using VoidCallbackWrapper = FunctionCallbackWrapper<>;

// A null text arrives as an empty one.
class StringCallbackWrapper final : public StringCallbackWrapperBase {
public:
    explicit StringCallbackWrapper(std::function<void(std::string)> callback,
                                   CallbackWrapperOptions options = CallbackWrapperOptions::Default)
        : StringCallbackWrapperBase(options), callback(std::move(callback)) {}

private:
    void OnInvoke(const char* text) override {
        if (callback) callback(text ? text : "");
    }

    std::function<void(std::string)> callback;
};

// A text that is no JSON of a T is logged, and the function isn't called.
template <class T>
class JsonCallbackWrapper final : public StringCallbackWrapperBase {
public:
    explicit JsonCallbackWrapper(std::function<void(T)> callback,
                                 CallbackWrapperOptions options = CallbackWrapperOptions::Default)
        : StringCallbackWrapperBase(options), callback(std::move(callback)) {}

private:
    void OnInvoke(const char* text) override {
        if (callback) callback(Engine::FromJsonText<T>(text ? text : ""));
    }

    std::function<void(T)> callback;
};

}  // namespace Host::PInvoke
