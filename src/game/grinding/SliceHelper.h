#pragma once
#include "engine/drawing/Material.h"
#include "framework/singletons/PerRun.h"

namespace Tambrel::SliceHelper {

// Draws nothing: for meshes that are cut only to be measured.
inline std::shared_ptr<Engine::Material> SkipRenderMaterial() {
    static PerRun<std::shared_ptr<Engine::Material>> material;
    if (!*material) *material = std::make_shared<Engine::Material>("Unlit/Shader+SkipRender");
    return *material;
}

}  // namespace Tambrel::SliceHelper
