/*
 * Before a call, a class lookup or a field read goes on, the thread is checked, and a JavaError
 * names what was asked for when it isn't attached.
 */
#include "engine/bridge/Java.h"

#include "engine/bridge/JavaMachine.h"

namespace Engine {

static void NeedAttachedThread(const std::string& what) {
    if (!JavaMachine::IsCurrentThreadAttached()) throw JavaError(what + " is used by a thread that isn't attached.");
}

JavaValue JavaObject::CallAttached(const std::string& method, const JavaArguments& arguments) {
    NeedAttachedThread(method);
    return Invoke(method, arguments);
}

JavaClass::JavaClass(const std::string& name) {
    NeedAttachedThread(name);
    members = JavaMachine::Find(name);
}

// Has no check of its own, since Call makes it.
JavaObject& JavaClass::Statics() const { return *members; }

JavaValue JavaClass::ReadField(const std::string& field) const {
    NeedAttachedThread(field);
    return members->ValueOf(field);
}

}  // namespace Engine
