/*
 * Keeps the defined classes in one table behind a mutex and answers calls and field reads from
 * their members. Find shares ownership, so a handle keeps its members after the table has dropped
 * them. Whether a thread is attached is a flag of that thread alone and needs no lock.
 */
#include "engine/bridge/JavaMachine.h"

#include "engine/core/Run.h"
#include "engine/tasks/MainThread.h"

#include <mutex>
#include <utility>

namespace Engine {

namespace {

struct DefinedJavaClasses {
    std::mutex mutex;
    std::map<std::string, std::shared_ptr<JavaMembers>> byName;

    // The table leaves under the lock but is destroyed by the caller after it, so a destructor in
    // there may come back to the table.
    auto TakeAll() {
        const std::lock_guard lock(mutex);
        return std::exchange(byName, {});
    }
};
DefinedJavaClasses& TheJavaClasses() {
    static auto* classes = new DefinedJavaClasses;  // a worker may ask at the very end
    return *classes;
}

thread_local bool isAttachedToJava = false;

}  // namespace

JavaMembers& JavaMembers::Field(std::string name, JavaValue value) {
    fields[std::move(name)] = std::move(value);
    return *this;
}

const JavaValue& JavaMembers::ValueOf(const std::string& field) const {
    const auto found = fields.find(field);
    if (found == fields.end()) throw JavaError(className + " has no field " + field + ".");
    return found->second;
}

JavaValue JavaMembers::Invoke(const std::string& method, const JavaArguments& arguments) {
    const auto [first, last] = methods.equal_range(method);
    if (first == last) throw JavaError(className + " has no method " + method + ".");
    // Overloads stand in the order they were added, and the first that fits wins: with one for a
    // String and one for a String[], a null goes to whichever was added first.
    for (auto overload = first; overload != last; ++overload) {
        if (overload->second.fits(arguments)) return overload->second.call(arguments);
    }
    throw JavaError(className + "." + method + " doesn't take these arguments.");
}

void JavaMachine::Define(JavaMembers members) {
    auto defined = std::make_shared<JavaMembers>(std::move(members));
    DefinedJavaClasses& classes = TheJavaClasses();
    const std::lock_guard lock(classes.mutex);
    // An empty table means that no clearing is due yet, so each run that defines classes asks for
    // it once.
    if (classes.byName.empty()) Run::AtEnd([&classes] { classes.TakeAll(); });
    classes.byName[defined->ClassName()].swap(defined);  // the old one goes after the lock
}

std::shared_ptr<JavaMembers> JavaMachine::Find(const std::string& className) {
    DefinedJavaClasses& classes = TheJavaClasses();
    const std::lock_guard lock(classes.mutex);
    const auto found = classes.byName.find(className);
    if (found == classes.byName.end()) throw JavaError("There is no Java class " + className + ".");
    return found->second;
}

void JavaMachine::AttachCurrentThread() { isAttachedToJava = true; }
void JavaMachine::DetachCurrentThread() { isAttachedToJava = false; }
bool JavaMachine::IsCurrentThreadAttached() { return isAttachedToJava || MainThread::IsHere(); }

}  // namespace Engine
