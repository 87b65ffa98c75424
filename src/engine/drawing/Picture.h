#pragma once
#include "engine/maths/Vector.h"
#include "engine/resources/Asset.h"

#include <utility>
#include <vector>

namespace Engine {

class PictureUnpacking;
struct TextureLevels;

// Coloured pixels, from a PNG or JPEG file or made at run time. Row 0 is the lowest.
//
// A phone's memory holds them once: those of a file go when the graphics card has its copy. Asking for them reads the
// file again.
class Picture final : public Asset {
public:
    static void Describe(Describer<Picture>& type) { type.Base<Asset>(); }

    Picture(int width, int height, std::vector<uint8_t> rgba);
    // Opaque, with one byte for each pixel.
    static std::shared_ptr<Picture> FromGreys(int width, int height, std::vector<uint8_t> greys);
    // Null when the file is no picture.
    static std::shared_ptr<Picture> FromFile(const std::string& file);
    static std::shared_ptr<Picture> FromFileBytes(std::vector<uint8_t> bytes, const std::string& name);

    // The pixels of a PNG or JPEG file's bytes; empty when they are none. Works on any thread.
    static std::vector<uint8_t> Decode(const std::vector<uint8_t>& bytes, int& width, int& height);

    int Width() const { return width; }
    int Height() const { return height; }
    const std::vector<uint8_t>& Pixels() const;
    // For pictures that are painted while the game runs: the graphics card gets them anew.
    std::vector<uint8_t>& ChangePixels();
    std::vector<uint8_t>& ChangeGreys();  // likewise, of one that was made of them
    // For films: trades its pixels for as many others, all opaque. From then on the graphics card keeps one texture
    // without smaller levels, and gets each new frame as it is.
    void Stream(std::vector<uint8_t>& frame);
    bool IsStreaming() const { return isStreaming; }
    bool TakeNewFrame() const { return std::exchange(hasNewFrame, false); }  // the graphics card asks
    size_t MemoryUse() const override;
    void SavePng(const std::string& file) const;

    // For drawings stretched over buttons and panels: how many pixels at each side keep their size.
    struct Border {
        float left = 0, bottom = 0, right = 0, top = 0;
    };
    Border border;
    float pixelsPerUnit = 100;  // when drawn in the world

    // What the graphics card gets. A worker makes it of a file from the moment when that is loaded.
    std::shared_ptr<const TextureLevels> ForCard() const;
    bool IsUnpacking() const;  // whoever draws it now has to wait
    // A picture of a file that is out of sight may give up all its memory, and wake shortly before it is seen again.
    void Rest() const;
    void Wake() const;
    // The graphics card's copy.
    void SetDrawingData(std::shared_ptr<void> data, size_t bytes) const;
    const std::shared_ptr<void>& DrawingData() const { return drawingData; }

private:
    Picture(int width, int height) : width(width), height(height) {}
    static std::shared_ptr<Picture> FromBytes(std::vector<uint8_t> bytes, const std::string& file);
    void BeginUnpacking(std::vector<uint8_t> bytes) const;  // without bytes, from its file

    int width, height;
    mutable std::vector<uint8_t> rgba;
    std::vector<uint8_t> greys;      // instead of those
    std::string file;                // to read them from; empty when they can't be
    std::vector<uint8_t> fileBytes;  // instead of that, when only they were given
    mutable std::shared_ptr<PictureUnpacking> levels;
    mutable std::shared_ptr<void> drawingData;
    mutable size_t drawingBytes = 0;
    bool isStreaming = false;
    mutable bool hasNewFrame = false;
};

}  // namespace Engine
