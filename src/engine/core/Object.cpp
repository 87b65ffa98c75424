/*
 * Gives each new object a slot in the handle table together with that slot's current generation,
 * and raises the generation when the object ends, so handles with the old number stop matching.
 * Slots are taken and returned under one lock, but IsAlive reads without it, so a page stays in
 * place once it is made.
 */
#include "engine/core/Object.h"

#include "engine/core/Errors.h"

#include <mutex>
#include <typeinfo>
#include <vector>

namespace Engine {

namespace {

struct FreeSlots {
    std::mutex mutex;
    std::vector<uint32_t> free;
    uint32_t used = 0;
};

// Never destroyed: static objects end after it otherwise.
FreeSlots& Slots() {
    static auto* slots = new FreeSlots;
    return *slots;
}

std::atomic<uint32_t>& GenerationOf(uint32_t index) {
    return (*HandleTable::pages[index / HandleTable::slotsPerPage].load(
        std::memory_order_acquire))[index % HandleTable::slotsPerPage];
}

}  // namespace

Object::Object() {
    FreeSlots& slots = Slots();
    std::lock_guard lock(slots.mutex);
    if (!slots.free.empty()) {
        index = slots.free.back();
        slots.free.pop_back();
    } else {
        index = slots.used++;
        // Index 4095 is the last slot of page 0; index 4096 gives page 1, slot 0.
        const uint32_t page = index / HandleTable::slotsPerPage;
        if (page >= HandleTable::maxPages) throw InvalidOperation("More than 16 million objects are alive.");
        if (!HandleTable::pages[page].load()) {
            HandleTable::pages[page].store(
                reinterpret_cast<HandleTable::Page*>(new std::atomic<uint32_t>[HandleTable::slotsPerPage]()));
        }
        GenerationOf(index) = 1;
    }
    generation = GenerationOf(index);
}

Object::~Object() { EndHandles(); }

void Object::EndHandles() {
    if (!generation) return;
    FreeSlots& slots = Slots();
    std::lock_guard lock(slots.mutex);
    std::atomic<uint32_t>& current = GenerationOf(index);
    if (current.load() != generation) return;  // ended before; the slot may belong to another by now
    // If the object had generation 1, the slot now holds 2: old handles read as none, and the next
    // object here takes 2.
    if (++current == 0) ++current;             // 0 means "no object"
    slots.free.push_back(index);
}

// Gives the name of the most derived class, in whatever form the compiler spells it.
std::string Object::DescribeForLog() const { return typeid(*this).name(); }

}  // namespace Engine
