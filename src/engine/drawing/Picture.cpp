#include "engine/drawing/Picture.h"

#include "engine/core/Errors.h"
#include "engine/core/Log.h"
#include "engine/drawing/PictureUnpacking.h"
#include "engine/drawing/Renderer.h"
#include "engine/drawing/TextureLevels.h"
#include "engine/resources/ContentCheck.h"
#include "engine/resources/ContentProblem.h"
#include "engine/resources/Resources.h"
#include "engine/storage/Files.h"

#include <yaml-cpp/yaml.h>

#include <cstdlib>
#include <filesystem>

// A small file may unpack to gigabytes. Every phone can draw a side of this length, and the reader doubles its room
// while it unpacks.
#define STBI_MAX_DIMENSIONS 4096
static constexpr size_t mostUnpackedBytes = 2 * STBI_MAX_DIMENSIONS * (4 * STBI_MAX_DIMENSIONS + 1);
#define STBI_MALLOC(size) ((size) > mostUnpackedBytes ? nullptr : std::malloc(size))
#define STBI_REALLOC(old, size) ((size) > mostUnpackedBytes ? nullptr : std::realloc(old, size))
#define STBI_FREE(old) std::free(old)
#define STB_IMAGE_IMPLEMENTATION
#define STB_IMAGE_STATIC
#define STBI_ONLY_PNG
#define STBI_ONLY_JPEG
#define STBI_NO_STDIO
#define STB_IMAGE_WRITE_IMPLEMENTATION
#define STB_IMAGE_WRITE_STATIC
#pragma GCC diagnostic push
#pragma GCC diagnostic ignored "-Wunused-function"
#pragma GCC diagnostic ignored "-Wmissing-field-initializers"
#include <stb/stb_image.h>
#include <stb/stb_image_write.h>
#pragma GCC diagnostic pop

namespace Engine {

namespace {

// Stands in for a picture that can't be read, so that everything else is still drawn.
std::shared_ptr<const TextureLevels> WhiteFor(const std::string& file, const std::string& fault) {
    Log::Error("The picture " + file + " is shown white: " + fault);
    return std::make_shared<const TextureLevels>(1, 1, std::vector<uint8_t>(4, 255));
}

// "Panel.yaml" beside "Panel.png" says how the picture is to be used.
void ReadUse(Picture& picture, const std::filesystem::path& file) {
    if (!std::filesystem::exists(file)) return;
    for (const auto& entry : YAML::LoadFile(file.string())) {
        const std::string name = entry.first.as<std::string>();
        if (name == "border") {
            const auto sides = entry.second.as<std::array<float, 4>>();
            picture.border = {sides[0], sides[1], sides[2], sides[3]};
        } else if (name == "pixelsPerUnit") {
            picture.pixelsPerUnit = entry.second.as<float>();
        } else {
            throw FormatError("A picture has no " + name + ".");
        }
    }
}

std::shared_ptr<Asset> LoadPicture(const std::string& file, const std::string& part) {
    if (!part.empty()) return nullptr;
    std::shared_ptr<Picture> picture = Picture::FromFile(file);
    if (!picture) {
        throw BlankInstead{"This is no PNG or JPEG picture. Or a side is longer than 4096 pixels.",
                           std::make_shared<Picture>(1, 1, std::vector<uint8_t>(4, 255))};
    }
    ReadUse(*picture, std::filesystem::path(file).replace_extension(".yaml"));
    Renderer::PrepareSoon(picture);
    return picture;
}

[[maybe_unused]] const bool loads[] = {Resources::RegisterLoader(".png", &ClassOf<Picture>, LoadPicture),
                                       Resources::RegisterLoader(".jpg", &ClassOf<Picture>, LoadPicture)};

[[maybe_unused]] const bool isChecked = ContentCheck::AddRule([](const Asset& asset, const auto& report) {
    const auto* picture = dynamic_cast<const Picture*>(&asset);
    if (!picture) return;
    try {
        picture->Pixels();
    } catch (const Error& error) {
        report("", "", error.what());
    }
});

}  // namespace

ENGINE_REGISTER(Picture);

Picture::Picture(int width, int height, std::vector<uint8_t> rgba)
    : width(width), height(height), rgba(std::move(rgba)) {
    if (width <= 0 || height <= 0 || this->rgba.size() != size_t(width) * size_t(height) * 4) {
        throw ArgumentError("A picture needs four bytes for each pixel.", "rgba");
    }
}

std::shared_ptr<Picture> Picture::FromGreys(int width, int height, std::vector<uint8_t> greys) {
    if (width <= 0 || height <= 0 || greys.size() != size_t(width) * size_t(height)) {
        throw ArgumentError("A grey picture needs one byte for each pixel.", "greys");
    }
    const std::shared_ptr<Picture> picture(new Picture(width, height));
    picture->greys = std::move(greys);
    return picture;
}

std::vector<uint8_t> Picture::Decode(const std::vector<uint8_t>& bytes, int& width, int& height) {
    int channels = 0;
    stbi_set_flip_vertically_on_load_thread(true);
    const std::unique_ptr<stbi_uc, void (*)(void*)> pixels(
        stbi_load_from_memory(bytes.data(), static_cast<int>(bytes.size()), &width, &height, &channels, 4),
        &stbi_image_free);
    if (!pixels) return {};
    return {pixels.get(), pixels.get() + size_t(width) * size_t(height) * 4};
}

std::shared_ptr<Picture> Picture::FromFile(const std::string& file) { return FromBytes(Files::ReadBytes(file), file); }

std::shared_ptr<Picture> Picture::FromFileBytes(std::vector<uint8_t> bytes, const std::string& name) {
    const std::shared_ptr<Picture> picture = FromBytes(bytes, name);
    if (!picture) return nullptr;
    picture->SetName(name);
    picture->fileBytes = std::move(bytes);
    return picture;
}

// Only its size is read at once.
std::shared_ptr<Picture> Picture::FromBytes(std::vector<uint8_t> bytes, const std::string& file) {
    const auto count = static_cast<int>(bytes.size());
    int width = 0, height = 0, channels = 0;
    if (!stbi_info_from_memory(bytes.data(), count, &width, &height, &channels)) return nullptr;
    const std::shared_ptr<Picture> picture(new Picture(width, height));
    picture->file = file;
    picture->BeginUnpacking(std::move(bytes));
    return picture;
}

void Picture::BeginUnpacking(std::vector<uint8_t> bytes) const {
    levels = PictureUnpacking::Begin([file = file, bytes = std::move(bytes)] {
        try {
            int newWidth = 0, newHeight = 0;
            std::vector<uint8_t> read = Decode(bytes.empty() ? Files::ReadBytes(file) : bytes, newWidth, newHeight);
            if (read.empty()) return WhiteFor(file, "It is damaged.");
            return std::make_shared<const TextureLevels>(newWidth, newHeight, std::move(read));
        } catch (const std::exception& error) {
            return WhiteFor(file, error.what());
        }
    });
}

bool Picture::IsUnpacking() const { return levels && !levels->IsOver(); }

void Picture::Rest() const {
    if (file.empty()) return;
    levels.reset();
    SetDrawingData(nullptr, 0);
}

void Picture::Wake() const {
    if (!file.empty() && !levels && !drawingData) BeginUnpacking(fileBytes);
}

std::shared_ptr<const TextureLevels> Picture::ForCard() const {
    if (levels) return std::exchange(levels, nullptr)->Finish();
    if (!greys.empty()) return std::make_shared<const TextureLevels>(TextureLevels::Level{width, height, greys});
    try {
        return std::make_shared<const TextureLevels>(width, height, Pixels());
    } catch (const Error& error) {
        return WhiteFor(file, error.what());
    }
}

size_t Picture::MemoryUse() const {
    const size_t unpacked = levels ? size_t(width) * size_t(height) * 4 : 0;
    return rgba.size() + greys.size() + fileBytes.size() + drawingBytes + unpacked;
}

const std::vector<uint8_t>& Picture::Pixels() const {
    if (rgba.empty() && !greys.empty()) {
        for (const uint8_t grey : greys) rgba.insert(rgba.end(), {grey, grey, grey, 255});
    } else if (rgba.empty()) {
        int newWidth = 0, newHeight = 0;
        std::vector<uint8_t> read = Decode(fileBytes.empty() ? Files::ReadBytes(file) : fileBytes, newWidth, newHeight);
        if (newWidth != width || newHeight != height) throw FormatError("The picture has changed: " + file);
        rgba = std::move(read);
    }
    return rgba;
}

std::vector<uint8_t>& Picture::ChangePixels() {
    Pixels();
    file.clear();
    fileBytes = std::vector<uint8_t>();
    greys = std::vector<uint8_t>();
    levels.reset();
    drawingData.reset();
    drawingBytes = 0;
    return rgba;
}

std::vector<uint8_t>& Picture::ChangeGreys() {
    rgba.clear();
    SetDrawingData(nullptr, 0);
    return greys;
}

void Picture::Stream(std::vector<uint8_t>& frame) {
    if (frame.size() != size_t(width) * size_t(height) * 4) {
        throw ArgumentError("A frame must be as large as its picture.", "frame");
    }
    if (!std::exchange(isStreaming, true)) ChangePixels();
    rgba.swap(frame);
    hasNewFrame = true;
}

void Picture::SetDrawingData(std::shared_ptr<void> data, size_t bytes) const {
    drawingData = std::move(data);
    drawingBytes = bytes;
    if (!file.empty()) rgba = std::vector<uint8_t>();
}

void Picture::SavePng(const std::string& file) const {
    // Quickly rather than tightly: whoever saves pictures saves many.
    stbi_write_png_compression_level = 4;
    stbi_write_force_png_filter = 2;
    const int row = width * 4;
    const uint8_t* top = Pixels().data() + static_cast<ptrdiff_t>(row) * (height - 1);
    if (!stbi_write_png(file.c_str(), width, height, 4, top, -row)) {
        throw InvalidOperation("The picture couldn't be written to " + file + ".");
    }
}

}  // namespace Engine
