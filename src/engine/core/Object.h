#pragma once
#include <atomic>
#include <cstdint>
#include <string>

namespace Engine {

// Whatever can be destroyed while others still point to it: scene objects, components and assets.
// Others keep a `Ref`, which reads as none from then on.
class Object {
public:
    Object();
    virtual ~Object();
    Object(const Object&) = delete;
    Object& operator=(const Object&) = delete;

    // Different for every object of a run, also after one is gone.
    int64_t InstanceId() const { return (static_cast<int64_t>(generation) << 32) | index; }

    // How log lines name it: an object's path in the scene, an asset's path in the content.
    virtual std::string DescribeForLog() const;

protected:
    // Lets all handles read as none before the memory goes.
    void EndHandles();

private:
    template <class T>
    friend class Ref;
    friend struct HandleTable;

    uint32_t index = 0;
    uint32_t generation = 0;
};

// Who is still there. A slot's generation goes up when its object ends, so old handles no longer match.
struct HandleTable {
    static constexpr uint32_t slotsPerPage = 4096;
    static constexpr uint32_t maxPages = 4096;
    using Page = std::atomic<uint32_t>[slotsPerPage];

    static inline std::atomic<Page*> pages[maxPages] = {};

    static bool IsAlive(uint32_t index, uint32_t generation) {
        if (!generation) return false;
        return (*pages[index / slotsPerPage].load(std::memory_order_acquire))[index % slotsPerPage].load(
                   std::memory_order_relaxed) == generation;
    }
};

}  // namespace Engine
