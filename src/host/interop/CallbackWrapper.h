#pragma once
#include "host/utilities/IDisposable.h"

#include <cstdint>
#include <memory>

namespace Host {

enum class CallbackWrapperOptions {
    None = 0,
    Transient = 1,  // answers one call, and then lets go of itself
    Default = Transient,
};

namespace PInvoke {

// Something that a native library knows by a context pointer. That is no address but an entry in a table of live
// handles, so a stale or foreign one finds nothing. Made with std::make_shared; works from any thread.
class CallbackWrapper : public IDisposable, public std::enable_shared_from_this<CallbackWrapper> {
public:
    explicit CallbackWrapper(CallbackWrapperOptions options) : Options(options) {}
    CallbackWrapper(const CallbackWrapper&) = delete;
    CallbackWrapper& operator=(const CallbackWrapper&) = delete;

    bool IsTransient() const { return static_cast<int>(Options) & static_cast<int>(CallbackWrapperOptions::Transient); }

    // The handle keeps the wrapper alive, and is the same until it is freed.
    intptr_t ToIntPtr();
    void Dispose() override;  // frees the handle

    // Null when the pointer is no live handle, or one of another kind of wrapper. This frees the handle of such a
    // wrapper, and that of a transient one.
    template <class T>
    static std::shared_ptr<T> FromIntPtr(intptr_t pointer) {
        const auto isOfKind = [](const CallbackWrapper& found) { return dynamic_cast<const T*>(&found) != nullptr; };
        return std::dynamic_pointer_cast<T>(Find(pointer, isOfKind));
    }

    const CallbackWrapperOptions Options;

private:
    static std::shared_ptr<CallbackWrapper> Find(intptr_t pointer, bool (*isOfKind)(const CallbackWrapper&));

    intptr_t handle = 0;  // under the table's lock
};

}  // namespace PInvoke

}  // namespace Host
