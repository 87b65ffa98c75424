#pragma once
#include "engine/resources/AssetMemory.h"

namespace Tambrel {

// Looks every now and then at what the content takes in memory, and remembers the most.
class MemoryWatch {
public:
    void Look();
    const Engine::AssetMemory& Most() const { return most; }
    // The fun fair stays loaded for good, so it and the rest of the game are also told apart.
    size_t MostOfTheFair() const { return mostOfTheFair; }
    size_t MostOfTheRest() const { return mostOfTheRest; }

private:
    Engine::AssetMemory most;
    size_t mostOfTheFair = 0, mostOfTheRest = 0;
    double next = 0;
};

}  // namespace Tambrel
