#include "engine/drawing/Material.h"

#include "engine/core/Run.h"
#include "engine/drawing/CanvasPainter.h"

#include <algorithm>

namespace Engine {

namespace {

// What holds for every material that does not say otherwise.
Engine::PerRun<Dictionary<std::string, Vector4>> globals;

// Names come as views, so that setting a value each frame makes no string.
template <class Value>
Value* Find(Dictionary<std::string, Value>& values, std::string_view name) {
    for (auto& [key, value] : values) {
        if (key == name) return &value;
    }
    return nullptr;
}
template <class Value>
const Value* Find(const Dictionary<std::string, Value>& values, std::string_view name) {
    return Find(const_cast<Dictionary<std::string, Value>&>(values), name);
}

// True when it wasn't so before.
template <class Value>
bool Set(Dictionary<std::string, Value>& values, std::string_view name, const Value& value) {
    if (Value* known = Find(values, name)) {
        if (*known == value) return false;
        *known = value;
    } else {
        values[std::string(name)] = value;
    }
    return true;
}

bool Set(std::vector<std::string>& keywords, std::string_view keyword, bool on) {
    const auto found = std::ranges::find(keywords, keyword);
    if ((found != keywords.end()) == on) return false;
    if (on) keywords.emplace_back(keyword);
    else keywords.erase(found);
    return true;
}

}  // namespace

uint32_t Material::globalVersion = 0;

void Material::Describe(Describer<Material>& type) {
    type.Base<Asset>();
    ENGINE_FIELDS(Material, shader, colours, floats, vectors, pictures, keywords);
    type.AfterLoading(&Material::Changed);
}
ENGINE_REGISTER(Material);

Material::Material(std::string shader) : shader(std::move(shader)) {}

std::shared_ptr<Material> Material::Copy() const {
    auto copy = std::make_shared<Material>(shader);
    copy->SetName(Name());
    copy->colours = colours;
    copy->floats = floats;
    copy->vectors = vectors;
    copy->pictures = pictures;
    copy->keywords = keywords;
    return copy;
}

bool Material::FindValue(std::string_view name, Vector4& value) const {
    if (const Colour* colour = Find(colours, name)) value = ToVector(*colour);
    else if (const float* number = Find(floats, name)) value = Vector4(*number, 0, 0, 0);
    else if (const Vector4* vector = Find(vectors, name)) value = *vector;
    else if (const Vector4* global = Find(*globals, name)) value = *global;
    else return false;
    return true;
}

Colour Material::GetColour(std::string_view name) const {
    Vector4 value(1);
    FindValue(name, value);
    return {value.r, value.g, value.b, value.a};
}
void Material::SetColour(std::string_view name, const Colour& colour) {
    if (Set(colours, name, colour)) Changed();
}

void Material::SetVector(std::string_view name, const Vector4& value) {
    if (Set(vectors, name, value)) Changed();
}

std::shared_ptr<Picture> Material::GetPicture(std::string_view name) const {
    const std::shared_ptr<Picture>* picture = Find(pictures, name);
    return picture ? *picture : nullptr;
}
void Material::SetPicture(std::string_view name, std::shared_ptr<Picture> picture) {
    if (Set(pictures, name, picture)) Changed();
}

bool Material::HasKeyword(std::string_view keyword) const {
    return std::ranges::find(keywords, keyword) != keywords.end();
}
void Material::SetKeyword(std::string_view keyword, bool on) {
    if (Set(keywords, keyword, on)) Changed();
}

void Material::SetGlobalColour(std::string_view name, const Colour& colour) { SetGlobalVector(name, ToVector(colour)); }
void Material::SetGlobalFloat(std::string_view name, float value) { SetGlobalVector(name, Vector4(value, 0, 0, 0)); }
void Material::SetGlobalVector(std::string_view name, const Vector4& value) {
    if (Set(*globals, name, value)) ++globalVersion;
}

}  // namespace Engine
