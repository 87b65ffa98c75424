#pragma once
#include "engine/maths/Vector.h"
#include "engine/resources/Asset.h"

#include <span>
#include <vector>

namespace Engine {

// Coloured pixels, from a PNG or JPEG file or made at run time. Row 0 is the lowest.
class Picture final : public Asset {
public:
    static void Describe(Describer<Picture>& type) { type.Base<Asset>(); }

    Picture(int width, int height, std::vector<uint8_t> rgba);
    // Null when the bytes are no picture.
    static std::shared_ptr<Picture> FromFileBytes(std::span<const uint8_t> bytes);

    int Width() const { return width; }
    int Height() const { return height; }
    const std::vector<uint8_t>& Pixels() const { return rgba; }
    // For pictures that are painted while the game runs: the graphics card gets it anew.
    std::vector<uint8_t>& ChangePixels() { return drawingData.reset(), rgba; }
    void SavePng(const std::string& file) const;

    // For drawings stretched over buttons and panels: how many pixels at each side keep their size.
    struct Border {
        float left = 0, bottom = 0, right = 0, top = 0;
    };
    Border border;
    float pixelsPerUnit = 100;  // when drawn in the world

    mutable std::shared_ptr<void> drawingData;  // the graphics card's copy

private:
    int width, height;
    std::vector<uint8_t> rgba;
};

}  // namespace Engine
