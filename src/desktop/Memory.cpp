#include "desktop/Memory.h"

#include "engine/tasks/Workers.h"

#include <malloc.h>
#include <sys/mman.h>

#include <cstdint>
#include <cstdlib>
#include <vector>

namespace Desktop {

namespace {

constexpr size_t heapMegabyte = 1 << 20, heapBlock = 8 * heapMegabyte;

// Makes free room of so many blocks in the heap, and tells where they begin.
std::vector<void*> WidenHeap(size_t blockCount) {
    constexpr size_t page = 4096;
    mallopt(M_MMAP_THRESHOLD, 2 * heapBlock);
    mallopt(M_TRIM_THRESHOLD, 16 * heapBlock);
    std::vector<void*> blocks(blockCount), places(blockCount);
    for (size_t i = 0; i < blockCount; ++i) {
        blocks[i] = std::malloc(heapBlock);
        places[i] = reinterpret_cast<void*>(reinterpret_cast<uintptr_t>(blocks[i]) & ~(page - 1));
    }
    for (void* block : blocks) std::free(block);

    // The heap doesn't grow for large blocks: small ones that stay would keep their room from being used again, and
    // after a thousand levels it would be three times what it holds.
    mallopt(M_MMAP_THRESHOLD, heapMegabyte);
    return places;
}

void Advise(const std::vector<void*>& places, int advice) {
    for (void* place : places) madvise(place, heapBlock, advice);
}

std::vector<void*> inLargePages;

}  // namespace

// Room that stays unused costs nothing.
void PrepareMemoryForEngine() {
    inLargePages = WidenHeap(15);
    Advise(inLargePages, MADV_HUGEPAGE);
}

// Memory that comes from the system comes page by page as it is first written to, which takes far longer than the
// writing. So none goes back, and a worker fetches what the game will take before any frame needs it.
void PrepareMemory() {
    Advise(inLargePages, MADV_NOHUGEPAGE);  // in play they cause hitches
    // Fetching a page changes no byte of it, so others may use these places already.
    Engine::Workers::Run([places = WidenHeap(9)] { Advise(places, MADV_POPULATE_WRITE); });
}

}  // namespace Desktop
