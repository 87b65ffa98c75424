#pragma once
#include "engine/drawing/Picture.h"
#include "engine/maths/Colour.h"

#include <string>

namespace Engine {

// How a surface looks: a shader by name and the values that it reads.
class Material final : public Asset {
public:
    static void Describe(Describer<Material>& type);

    explicit Material(std::string shader = "Toy");
    std::shared_ptr<Material> Copy() const;

    const std::string& Shader() const { return shader; }
    Colour GetColour(const std::string& name) const;
    void SetColour(const std::string& name, const Colour& colour);
    float GetFloat(const std::string& name) const;
    void SetFloat(const std::string& name, float value);
    Vector4 GetVector(const std::string& name) const;
    void SetVector(const std::string& name, const Vector4& value);
    std::shared_ptr<Picture> GetPicture(const std::string& name) const;
    void SetPicture(const std::string& name, std::shared_ptr<Picture> picture);
    bool HasKeyword(const std::string& keyword) const;
    void SetKeyword(const std::string& keyword, bool on);  // picks a variant of the shader

    // The same for every material that doesn't set the value itself.
    static void SetGlobalColour(const std::string& name, const Colour& colour);
    static void SetGlobalFloat(const std::string& name, float value);
    static void SetGlobalVector(const std::string& name, const Vector4& value);
    static void SetGlobalKeyword(const std::string& keyword, bool on);

private:
    friend class Renderer;
    std::string shader;
    Dictionary<std::string, Colour> colours;
    Dictionary<std::string, float> floats;
    Dictionary<std::string, Vector4> vectors;
    Dictionary<std::string, std::shared_ptr<Picture>> pictures;
    std::vector<std::string> keywords;
    uint32_t version = 0;  // goes up with every change
};

}  // namespace Engine
