#include "host/interop/CallbackWrapper.h"

#include <mutex>
#include <unordered_map>
#include <utility>

namespace Host::PInvoke {

namespace {

struct LiveHandles {
    std::mutex mutex;
    std::unordered_map<intptr_t, std::shared_ptr<CallbackWrapper>> wrappers;
    // No number comes twice. Large odd ones are neither the address of an object nor a count of something.
    intptr_t newest = 0x40000001;

    // Lives as long as the process: a library may call at the very end.
    static LiveHandles& Table() {
        static auto* table = new LiveHandles;
        return *table;
    }
};

}  // namespace

intptr_t CallbackWrapper::ToIntPtr() {
    std::shared_ptr<CallbackWrapper> self = shared_from_this();
    LiveHandles& table = LiveHandles::Table();
    const std::lock_guard lock(table.mutex);
    if (handle == 0) {
        handle = table.newest += 2;
        table.wrappers.emplace(handle, std::move(self));
    }
    return handle;
}

void CallbackWrapper::Dispose() {
    const auto self = weak_from_this().lock();  // goes after the lock: its callback may own anything
    LiveHandles& table = LiveHandles::Table();
    const std::lock_guard lock(table.mutex);
    table.wrappers.erase(std::exchange(handle, 0));
}

std::shared_ptr<CallbackWrapper> CallbackWrapper::Find(intptr_t pointer, bool (*isOfKind)(const CallbackWrapper&)) {
    LiveHandles& table = LiveHandles::Table();
    const std::lock_guard lock(table.mutex);
    const auto found = table.wrappers.find(pointer);
    if (found == table.wrappers.end()) return nullptr;
    std::shared_ptr<CallbackWrapper> wrapper = found->second;
    if (wrapper->IsTransient() || !isOfKind(*wrapper)) {
        wrapper->handle = 0;
        table.wrappers.erase(found);
    }
    return wrapper;
}

}  // namespace Host::PInvoke
