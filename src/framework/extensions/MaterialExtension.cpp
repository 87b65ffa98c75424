#include "framework/extensions/MaterialExtension.h"

#include "engine/core/TextPattern.h"
#include "engine/drawing/Shader.h"

using namespace Engine;

namespace Tambrel::MaterialExtension {

namespace {

bool HasProperty(const Material& material, std::string_view name) {
    const TextPattern declaration("\\buniform\\b[^;]*\\b" + std::string(name) + "\\b");
    return material.GetPicture(name) || declaration.FirstIn(Shader::Find(material.Shader()).source);
}

std::optional<std::string_view> LightmapPropertyOf(const Material& material) {
    for (const std::string_view name : {LightmapProperty, AOProperty}) {
        if (HasProperty(material, name)) return name;
    }
    return std::nullopt;
}

}  // namespace

bool IsAOMaterial(const Material& material) { return HasProperty(material, AOProperty); }

std::shared_ptr<Picture> GetLightmapTexture(const Material& material) {
    const auto property = LightmapPropertyOf(material);
    return property ? material.GetPicture(*property) : nullptr;
}

void SetLightmapTexture(Material& material, std::shared_ptr<Picture> texture) {
    if (const auto property = LightmapPropertyOf(material)) material.SetPicture(*property, std::move(texture));
}

}  // namespace Tambrel::MaterialExtension
