#pragma once
#include "engine/loop/Runtime.h"

#include <atomic>
#include <mutex>
#include <utility>

namespace Tambrel {

// Something that exists once a run: made when first asked for, gone when the run ends, so that each one starts fresh.
// For static variables; any thread may ask.
template <class T>
class PerRun {
public:
    constexpr PerRun() = default;

    T& Get() {
        if (T* made = value.load(std::memory_order_acquire)) return *made;
        std::lock_guard lock(mutex);
        if (T* made = value) return *made;
        T* made = new T();
        value = made;
        Engine::Runtime::AtEnd([this] { delete value.exchange(nullptr); });
        return *made;
    }
    T& operator*() { return Get(); }
    T* operator->() { return &Get(); }

private:
    std::mutex mutex;
    std::atomic<T*> value = nullptr;
};

}  // namespace Tambrel
