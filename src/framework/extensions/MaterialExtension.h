#pragma once
#include "engine/drawing/Material.h"

// The picture with the light that was baked for a surface. Shaders call it by one of two names.
namespace Tambrel::MaterialExtension {

inline constexpr std::string_view LightmapProperty = "_Lightmap", AOProperty = "_AO";

bool IsAOMaterial(const Engine::Material& material);
// None, and nothing, when the material has neither.
std::shared_ptr<Engine::Picture> GetLightmapTexture(const Engine::Material& material);
void SetLightmapTexture(Engine::Material& material, std::shared_ptr<Engine::Picture> texture);

}  // namespace Tambrel::MaterialExtension
