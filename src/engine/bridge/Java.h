#pragma once
#include "engine/bridge/JavaValue.h"

namespace Engine {

// The bridge to the phone's plug-ins, which are Java classes known by their names.
//
//     const JavaClass version("android.os.Build$VERSION");
//     const std::string release = version.GetStatic<std::string>("RELEASE");
//
// A call runs on the caller's thread, which must be attached. What is missing on the other side is a JavaError.
// bridge/JavaMachine.h has the threads, and tells how classes get there.

// An object of either side that the other one may call.
class JavaObject {
public:
    virtual ~JavaObject() = default;

    template <class Result = void>
    Result Call(const std::string& method, const JavaArguments& arguments = {}) {
        const JavaValue result = CallAttached(method, arguments);
        if constexpr (!std::is_void_v<Result>) return result.As<Result>();
    }

protected:
    virtual JavaValue Invoke(const std::string& method, const JavaArguments& arguments) = 0;

private:
    JavaValue CallAttached(const std::string& method, const JavaArguments& arguments);
};

// An object of ours that implements a Java interface. It lives as long as the other side keeps it, and is called on
// whichever thread that side likes.
class JavaProxy : public JavaObject {
public:
    explicit JavaProxy(std::string interfaceName) : interfaceName(std::move(interfaceName)) {}
    const std::string& InterfaceName() const { return interfaceName; }

private:
    std::string interfaceName;
};

class JavaMembers;

// A handle to a class, for its static methods and fields.
class JavaClass {
public:
    explicit JavaClass(const std::string& name);

    template <class Result = void>
    Result CallStatic(const std::string& method, const JavaArguments& arguments = {}) const {
        return Statics().template Call<Result>(method, arguments);
    }
    template <class T>
    T GetStatic(const std::string& field) const {
        return ReadField(field).As<T>();
    }

    // The engine's own class; its static field "currentActivity" is the activity that shows the game.
    static constexpr const char* player = "com.engine.player.EnginePlayer";

private:
    JavaObject& Statics() const;
    JavaValue ReadField(const std::string& field) const;

    std::shared_ptr<JavaMembers> members;
};

}  // namespace Engine
