#pragma once
#include "engine/resources/AssetMemory.h"

namespace Tambrel {

// Looks every now and then at what the content takes in memory, and remembers the most.
class MemoryWatch {
public:
    void Look();
    const Engine::AssetMemory& Most() const { return most; }

private:
    Engine::AssetMemory most;
    double next = 0;
};

}  // namespace Tambrel
