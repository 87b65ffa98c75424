#pragma once
#include "engine/scene/SceneObject.h"

// The layers that the game draws on, by their names in content and as the engine counts them.
namespace Tambrel::LayerManager {

inline constexpr const char* Default = "Default";
inline constexpr const char* Ui = "UI";
inline constexpr const char* LateGeometry = "LateGeometry";

inline constexpr Engine::Layer DefaultLayer = Engine::Layer::Default;
inline constexpr Engine::Layer UiLayer = Engine::Layer::UI;
inline constexpr Engine::Layer LateGeometryLayer = Engine::Layer::LateGeometry;

}  // namespace Tambrel::LayerManager
