#include "devmenu/v1/schemes/ShaderUtils.h"

using namespace Engine;

namespace DevMenu::V1 {

std::shared_ptr<Picture> ShaderUtils::GenerateTextureFromGradient(const Gradient& gradient, int width, int height) {
    std::vector<uint8_t> pixels;
    for (int y = 0; y < height; ++y) {
        for (int x = 0; x < width; ++x) {
            const auto bytes = gradient.At(static_cast<float>(x) / static_cast<float>(width)).ToBytes();
            pixels.insert(pixels.end(), bytes.begin(), bytes.end());
        }
    }
    return std::make_shared<Picture>(width, height, std::move(pixels));
}

}  // namespace DevMenu::V1
