#pragma once
#include "engine/drawing/Shader.h"

#include <cstdint>
#include <vector>

namespace Engine {

class Material;
class Picture;
struct Program;

// What drawing works out of a material once, until the material changes.
class MaterialState {
public:
    // Up to date with the material and with what holds for all.
    static const MaterialState& Of(const Material& material);

    // For renderables without a material: Toy for meshes, Sprite and Glow for pictures.
    static const Material& Standard(std::string_view shader);
    // Whatever was worked out belonged to a window that is gone.
    static void ForgetAll();

    const Shader* shader = nullptr;
    const Program* program = nullptr;  // null when it draws nothing
    uint32_t number = 0;               // different for each material, small

    struct Value {
        int place;    // in the program
        int numbers;  // 1 to 4
        Vector4 value;
    };
    struct PictureSlot {
        int unit;
        bool isMain;  // whoever draws triangles brings a picture of its own for it
        std::shared_ptr<Picture> picture;
    };
    std::vector<Value> values;
    std::vector<PictureSlot> pictures;

private:
    void Refresh(const Material& material);

    uint32_t version = 0, globalVersion = 0;
};

}  // namespace Engine
