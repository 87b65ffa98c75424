#pragma once
#include "engine/meshes/Mesh.h"

#include <bit>
#include <utility>

namespace Engine {

// Finds vertices that stand at the same place. A mesh has several where its normals, colours or texture have a seam.
class WeldTable {
public:
    // `count` is the most vertices that will be asked for.
    void Start(const std::vector<Vertex>& from, size_t count) {
        vertices = &from;
        places.assign(std::bit_ceil(count * 2 + 2), none);
    }

    // The first vertex asked for at this one's place.
    uint32_t First(uint32_t vertex) {
        const Vector3& position = (*vertices)[vertex].position;
        const size_t mask = places.size() - 1;
        for (size_t place = Hash(position) & mask;; place = (place + 1) & mask) {
            if (places[place] == none) return places[place] = vertex;
            if ((*vertices)[places[place]].position == position) return places[place];
        }
    }

private:
    static constexpr uint32_t none = ~0u;

    static size_t Hash(const Vector3& position) {
        uint64_t hash = 0;
        for (int axis = 0; axis < 3; ++axis) {
            hash = (hash ^ std::bit_cast<uint32_t>(position[axis] + 0.0f)) * 0x9e3779b97f4a7c15u;  // + 0 joins 0 and -0
        }
        return hash ^ (hash >> 32);
    }

    const std::vector<Vertex>* vertices = nullptr;
    std::vector<uint32_t> places;
};

// A number for each pair of numbers: ~0 until one is given.
class PairTable {
public:
    void Start(size_t count) { entries.assign(std::bit_ceil(count * 2 + 2), {}); }

    uint32_t& operator[](std::pair<uint32_t, uint32_t> pair) {
        const uint64_t key = uint64_t(pair.first) << 32 | pair.second;
        const size_t mask = entries.size() - 1;
        uint64_t hash = key * 0x9e3779b97f4a7c15u;
        for (size_t place = (hash ^ (hash >> 32)) & mask;; place = (place + 1) & mask) {
            Entry& entry = entries[place];
            if (entry.key == free) entry.key = key;
            if (entry.key == key) return entry.value;
        }
    }

private:
    static constexpr uint64_t free = ~uint64_t(0);
    struct Entry {
        uint64_t key = free;
        uint32_t value = ~0u;
    };
    std::vector<Entry> entries;
};

}  // namespace Engine
