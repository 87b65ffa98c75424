#pragma once
#include "engine/meshes/Mesh.h"

namespace Engine::ProceduralCylinder {

// A closed cylinder that stands on the origin. A picture goes once round its side, and lies on each cap.
std::shared_ptr<Mesh> Create(float height, float radius, int nbSides);

}  // namespace Engine::ProceduralCylinder
