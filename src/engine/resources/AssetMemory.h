#pragma once
#include <string>
#include <vector>

namespace Engine {

// What all assets take in memory at one moment, on the graphics card and in the loudspeaker too.
struct AssetMemory {
    static AssetMemory Now();

    struct Use {
        std::string name;
        size_t bytes;
    };
    size_t bytes = 0;
    std::vector<Use> kinds, assets;  // the largest first

    // "31.2 MB: Picture 20.4, Mesh 8.1, ...; the largest: Textures/Ui/Rays 5.6, ..."
    std::string ToText() const;
};

}  // namespace Engine
