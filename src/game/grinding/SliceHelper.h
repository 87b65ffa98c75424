#pragma once
#include "engine/core/Run.h"
#include "engine/drawing/Material.h"

namespace Tambrel::SliceHelper {

// Draws nothing: for meshes that are cut only to be measured.
inline std::shared_ptr<Engine::Material> SkipRenderMaterial() {
    static Engine::PerRun<std::shared_ptr<Engine::Material>> material;
    if (!*material) *material = std::make_shared<Engine::Material>("Unlit/Shader+SkipRender");
    return *material;
}

}  // namespace Tambrel::SliceHelper
