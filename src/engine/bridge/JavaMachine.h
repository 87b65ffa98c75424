#pragma once
#include "engine/bridge/Java.h"

#include <functional>
#include <map>

namespace Engine {

// What lies behind the bridge where no phone brings it: the methods and fields of a class, or of one object.
//
//     JavaMachine::Define(JavaMembers("com.example.Torch").Method("Switch", [](bool on) { … }));
class JavaMembers final : public JavaObject {
public:
    explicit JavaMembers(std::string className) : className(std::move(className)) {}

    // Parameters and result are of the types that a JavaValue holds. Several methods may share a name.
    template <class Function>
    JavaMembers& Method(std::string name, Function function) {
        return Add(std::move(name), std::function(std::move(function)));
    }
    JavaMembers& Field(std::string name, JavaValue value);

    const std::string& ClassName() const { return className; }
    const JavaValue& ValueOf(const std::string& field) const;

private:
    struct Overload {
        bool (*fits)(const JavaArguments&);
        std::function<JavaValue(const JavaArguments&)> call;
    };

    template <class Result, class... Parameters>
    JavaMembers& Add(std::string name, std::function<Result(Parameters...)> function) {
        const auto call = [function](const JavaArguments& arguments) -> JavaValue {
            if constexpr (std::is_void_v<Result>)
                return CallWithJavaArguments<Parameters...>(function, arguments), nullptr;
            else return CallWithJavaArguments<Parameters...>(function, arguments);
        };
        methods.emplace(std::move(name), Overload{&JavaArgumentsFit<Parameters...>, call});
        return *this;
    }
    JavaValue Invoke(const std::string& method, const JavaArguments& arguments) override;

    std::string className;
    std::multimap<std::string, Overload> methods;
    std::map<std::string, JavaValue> fields;
};

// The classes that there are, and the threads that may call them. Works from any thread.
class JavaMachine {
public:
    // Until the run ends. It takes the place of a class of the same name, except for the handles that exist already.
    static void Define(JavaMembers members);

    // The main thread is always attached. Attaching twice is the same as once.
    static void AttachCurrentThread();
    static void DetachCurrentThread();
    static bool IsCurrentThreadAttached();

private:
    friend class JavaClass;
    static std::shared_ptr<JavaMembers> Find(const std::string& className);
};

}  // namespace Engine
