#include "desktop/Memory.h"

#include "engine/tasks/Workers.h"

#include <malloc.h>
#include <sys/mman.h>

#include <cstdint>
#include <cstdlib>
#include <vector>

namespace Desktop {

// Memory that comes from the system comes page by page as it is first written to, which takes far longer than the
// writing. So none goes back, and a worker fetches what the game will take before any frame needs it.
void PrepareMemory() {
    constexpr size_t megabyte = 1 << 20, block = 8 * megabyte, page = 4096;
    mallopt(M_MMAP_THRESHOLD, 2 * block);
    mallopt(M_TRIM_THRESHOLD, 16 * block);
    void* volatile blocks[9];  // or the compiler does without them
    std::vector<uintptr_t> places;
    for (auto& one : blocks) {
        one = std::malloc(block);
        places.push_back(reinterpret_cast<uintptr_t>(one) & ~(page - 1));
    }
    for (auto& one : blocks) std::free(one);
    Engine::Workers::Run([places] {  // it changes no byte, so others may have them by now
        for (const uintptr_t place : places) madvise(reinterpret_cast<void*>(place), block, MADV_POPULATE_WRITE);
    });

    // The heap doesn't grow for large blocks: small ones that stay would keep their room from being used again, and
    // after a thousand levels it would be three times what it holds.
    mallopt(M_MMAP_THRESHOLD, megabyte);
}

}  // namespace Desktop
