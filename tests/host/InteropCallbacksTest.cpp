/*
 * Sends calls to wrapped lambdas by the two routes open to foreign code: a bare handle passed to a
 * function pointer, and a Java method name with arguments. Whether a handle still reaches its
 * lambda depends on its wrapper being unspent, undisposed and of the kind the caller names. Values
 * captured by the lambdas show which calls got through.
 */
#include "host/interop/AndroidJniCallbacks.h"
#include "host/interop/PInvokeCallbacks.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Host;

namespace {

struct Receipt {
    static void Describe(Describer<Receipt>& type) { ENGINE_FIELDS(Receipt, price); }
    int price = 0;
};

}  // namespace

TEST(NativeCallbacks, AnswerOnceOrUntilDisposed) {
    using namespace PInvoke;
    int sum = 0;
    const auto add = [&](int32_t number) { sum += number; };
    const Int32Callback once = std::make_shared<Int32CallbackWrapper>(add);
    const auto wrapper = std::make_shared<Int32CallbackWrapper>(add, CallbackWrapperOptions::None);
    const Int32Callback often = wrapper;
    EXPECT_EQ(wrapper->ToIntPtr(), often.ptr);
    // The default wrapper answers its first call only, while the one with None goes on answering,
    // so two rounds add 1 + 10 + 10 = 21.
    for (int i = 0; i < 2; ++i) once.callback(once.ptr, 1), often.callback(often.ptr, 10);
    wrapper->Dispose();

    const VoidCallback otherKind = std::make_shared<VoidCallbackWrapper>([&] { sum = 0; });
    // A spent handle, a disposed one, one of another kind, zero and an address that is no handle
    // must be ignored. Any that answered would add 100.
    for (const intptr_t dead : {once.ptr, often.ptr, otherKind.ptr, intptr_t{0}, reinterpret_cast<intptr_t>(&sum)}) {
        Int32CallbackWrapperBase::Invoke(dead, 100);
    }
    otherKind.callback(otherKind.ptr);  // the wrong call has freed it
    EXPECT_EQ(sum, 21);
    EXPECT_THROW(BooleanCallback{std::shared_ptr<BooleanCallbackWrapper>()}, ArgumentMissing);
}

TEST(NativeCallbacks, ATextMayBeNullAndAFunctionNeedsNoContext) {
    using namespace PInvoke;
    std::string heard;
    for (const char* text : {"coins", static_cast<const char*>(nullptr)}) {
        const StringCallback callback =
            std::make_shared<StringCallbackWrapper>([&](const std::string& said) { heard += "[" + said + "]"; });
        callback.callback(callback.ptr, text);
    }
    EXPECT_EQ(heard, "[coins][]");

    static int sum = 0;
    // The lambda captures nothing, hence the static sum. Adding the context to it shows that the
    // context is zero.
    const auto add = Int32Callback::ForStaticMethod([](intptr_t context, int32_t number) { sum += number + context; });
    add.callback(add.ptr, 3);
    EXPECT_EQ(sum, 3);
}

TEST(InteropCallbacks, BadJsonIsLoggedAndNeverReachesTheCaller) {
    const LogCapture log;
    int paid = 0;
    const auto pay = [&](Receipt receipt) { paid += receipt.price; };
    const JavaReference java = std::make_shared<AndroidJni::JsonCallbackWrapper<Receipt>>(pay);
    for (const char* text : {R"({"price": 3})", "{", R"({"price": []})"}) {
        const PInvoke::StringCallback native = std::make_shared<PInvoke::JsonCallbackWrapper<Receipt>>(pay);
        native.callback(native.ptr, text);
        java->Call("onComplete", {text});
    }
    // The first text pays 3 by each route. The broken object and the price that is no number each
    // log one error by each route, 2 x 2 = 4.
    EXPECT_EQ(paid, 6);
    EXPECT_EQ(log.Count(LogLevel::Error), 4);
}

TEST(JavaCallbacks, ImplementTheirInterface) {
    int calls = 0;
    AndroidJni::BooleanCallbackWrapper wrapper([&](bool isYes) { calls += isYes; });
    EXPECT_EQ(wrapper.InterfaceName(), "org.vesk.foundation.callbacks.HostBooleanCallback");
    for (const bool answer : {true, false, true}) wrapper.Call("onComplete", {answer});
    EXPECT_EQ(calls, 2);
    EXPECT_THROW(wrapper.Call("onComplete", {"yes"}), JavaError);
    // There is nothing to compare: a wrapper around no delegate must just take the call, as an
    // exception would fail the test.
    AndroidJni::VoidCallbackWrapper(nullptr).Call("onComplete");
}
