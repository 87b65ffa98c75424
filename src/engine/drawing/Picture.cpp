#include "engine/drawing/Picture.h"

#include "engine/core/Errors.h"
#include "engine/resources/Resources.h"
#include "engine/storage/Files.h"

#include <yaml-cpp/yaml.h>

#include <filesystem>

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
    std::shared_ptr<Picture> picture = Picture::FromFileBytes(Files::ReadBytes(file));
    if (!picture) throw FormatError("This is no PNG or JPEG picture.");
    ReadUse(*picture, std::filesystem::path(file).replace_extension(".yaml"));
    return picture;
}

[[maybe_unused]] const bool loads[] = {Resources::RegisterLoader(".png", &ClassOf<Picture>, LoadPicture),
                                       Resources::RegisterLoader(".jpg", &ClassOf<Picture>, LoadPicture)};

}  // namespace

ENGINE_REGISTER(Picture);

Picture::Picture(int width, int height, std::vector<uint8_t> rgba)
    : width(width), height(height), rgba(std::move(rgba)) {
    if (width <= 0 || height <= 0 || this->rgba.size() != size_t(width) * size_t(height) * 4) {
        throw ArgumentError("A picture needs four bytes for each pixel.", "rgba");
    }
}

std::shared_ptr<Picture> Picture::FromFileBytes(std::span<const uint8_t> bytes) {
    int width = 0, height = 0, channels = 0;
    stbi_set_flip_vertically_on_load_thread(true);
    stbi_uc* pixels =
        stbi_load_from_memory(bytes.data(), static_cast<int>(bytes.size()), &width, &height, &channels, 4);
    if (!pixels) return nullptr;
    std::vector<uint8_t> rgba(pixels, pixels + size_t(width) * size_t(height) * 4);
    stbi_image_free(pixels);
    return std::make_shared<Picture>(width, height, std::move(rgba));
}

void Picture::SavePng(const std::string& file) const {
    // Quickly rather than tightly: whoever saves pictures saves many.
    stbi_write_png_compression_level = 4;
    stbi_write_force_png_filter = 2;
    const int row = width * 4;
    const uint8_t* top = rgba.data() + static_cast<ptrdiff_t>(row) * (height - 1);
    if (!stbi_write_png(file.c_str(), width, height, 4, top, -row)) {
        throw InvalidOperation("The picture couldn't be written to " + file + ".");
    }
}

}  // namespace Engine
