#pragma once
#include "engine/maths/Rect.h"

#include <memory>
#include <vector>

namespace Engine {

class Picture;

// How far the spots around a letter lie from its edge: 0 is `reach` outside, 1 is `reach` inside.
struct DistanceField {
    int left = 0, bottom = 0;  // of its lower left corner, where the outlines count from
    int width = 0, height = 0;
    std::vector<uint8_t> values;  // row 0 is the lowest

    // Closed lines. What they run around in one direction is inside, and a hole runs the other way.
    using Outlines = std::vector<std::vector<Vector2>>;
    static DistanceField From(const Outlines& outlines, int reach);
};

// One picture into which many small ones are put as they come. It grows when it is full.
class LetterPicture {
public:
    LetterPicture();

    Rect Add(const DistanceField& letter);  // its place in pixels
    const std::shared_ptr<Picture>& Get() const { return picture; }
    uint32_t Version() const { return version; }

private:
    void Grow();

    std::shared_ptr<Picture> picture;
    std::vector<std::shared_ptr<Picture>> outgrown;  // the frame that is being put together may show them
    int left = 0, bottom = 0, rowHeight = 0;
    uint32_t version = 0;
};

}  // namespace Engine
