#pragma once
#include <cstddef>
#include <cstdint>

namespace Engine {

// What the number of a corner takes on the graphics card, for a mesh with so many vertices.
constexpr size_t CardIndexBytes(size_t vertexCount) {
    return vertexCount <= UINT16_MAX ? sizeof(uint16_t) : sizeof(uint32_t);
}

}  // namespace Engine
