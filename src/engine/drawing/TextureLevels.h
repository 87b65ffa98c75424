#pragma once
#include <cstdint>
#include <vector>

namespace Engine {

// A picture as the graphics card wants it: colours times opacity, in all sizes down to one pixel. They are made here
// because the driver would first have to compile a program for them, and on a worker where there is time for that.
struct TextureLevels {
    struct Level {
        int width, height;
        std::vector<uint8_t> bytes;  // four for each pixel, or one of pictures in one tone
    };

    TextureLevels(int width, int height, std::vector<uint8_t> rgba);
    explicit TextureLevels(Level greys);

    // Pictures in one tone, white with some opacity or opaque greys, take a quarter of the memory.
    enum class Tones { Colours, White, Grey };
    Tones tones;
    std::vector<Level> levels;  // the largest first

private:
    void AddWithHalves(Level largest);
};

}  // namespace Engine
