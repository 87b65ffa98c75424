#pragma once
#include "device/bridge/ThreadDispatcher.h"
#include "engine/bridge/Java.h"
#include "engine/core/Run.h"
#include "engine/text/Format.h"

namespace Tambrel {

// The plug-in class that is called like T, for calls from any thread. Its errors reach the caller.
//
//     XqAndroidJavaSingletone<XqActivity>::CallStatic("XqActivityShowToast", {text});
template <class T>
class XqAndroidJavaSingletone {
public:
    // For a class of another name, before the first call. The package is called like the class unless it is given.
    static void RegisterClassName(const std::string& className, std::optional<std::string> packageName = {}) {
        const std::lock_guard lock(state->mutex);
        state->className = className;
        state->packageName = packageName.value_or(className);
    }

    template <class Result = void>
    static Result CallStatic(const std::string& methodName, const Engine::JavaArguments& arguments = {}) {
        if constexpr (std::is_void_v<Result>) {
            ThreadDispatcher::CheckThreadAttach([&] { Instance().CallStatic(methodName, arguments); });
        } else {
            Result result{};
            ThreadDispatcher::CheckThreadAttach(
                [&] { result = Instance().template CallStatic<Result>(methodName, arguments); });
            return result;
        }
    }

private:
    struct State {
        std::mutex mutex;
        std::optional<Engine::JavaClass> instance;
        std::string packageName, className;
    };

    static const Engine::JavaClass& Instance() {
        const std::lock_guard lock(state->mutex);
        if (state->instance) return *state->instance;
        if (state->className.empty()) {
            state->packageName = state->className = Engine::TypeNames::ShortName(Engine::TypeNames::FullNameOf<T>());
        }
        return state->instance.emplace(Engine::Format("com.xqlibset.{0}.{1}", state->packageName, state->className));
    }

    static inline Engine::PerRun<State> state;
};

}  // namespace Tambrel
