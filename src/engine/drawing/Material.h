#pragma once
#include "engine/drawing/Picture.h"
#include "engine/maths/Colour.h"

#include <string>
#include <string_view>

namespace Engine {

struct Shader;

// How a surface looks: a shader of content/Shaders by name, and the values that it reads.
//
// Toy is the sun-lit look of all solid things, Unlit is for surfaces that shine by themselves, Sprite and Glow are for
// pictures, particles and trails.
class Material final : public Asset {
public:
    static void Describe(Describer<Material>& type);
    static constexpr std::string_view mainColour = "_Color", mainPicture = "_Picture";

    explicit Material(std::string shader = "Toy");
    std::shared_ptr<Material> Copy() const;

    // Where nobody set a value, here or for all, the shader shows its own; a colour reads as white then.
    const std::string& Shader() const { return shader; }
    Colour GetColour(std::string_view name = mainColour) const;
    void SetColour(std::string_view name, const Colour& colour);
    void SetColour(const Colour& colour) { SetColour(mainColour, colour); }
    void SetVector(std::string_view name, const Vector4& value);
    std::shared_ptr<Picture> GetPicture(std::string_view name = mainPicture) const;
    void SetPicture(std::string_view name, std::shared_ptr<Picture> picture);
    bool HasKeyword(std::string_view keyword) const;
    void SetKeyword(std::string_view keyword, bool on);  // picks a variant of the shader

    // The same for every material that doesn't set the value itself.
    static void SetGlobalColour(std::string_view name, const Colour& colour);
    static void SetGlobalFloat(std::string_view name, float value);
    static void SetGlobalVector(std::string_view name, const Vector4& value);

private:
    friend class MaterialState;

    // What a shader value of this name is to be, or null when nobody set it. Colours come as linear light.
    bool FindValue(std::string_view name, Vector4& value) const;
    void Changed() { ++version; }
    static uint32_t globalVersion;

    std::string shader;
    Dictionary<std::string, Colour> colours;
    Dictionary<std::string, float> floats;
    Dictionary<std::string, Vector4> vectors;
    Dictionary<std::string, std::shared_ptr<Picture>> pictures;
    std::vector<std::string> keywords;
    uint32_t version = 0;  // goes up with every change
    mutable std::shared_ptr<void> drawingData;
};

}  // namespace Engine
