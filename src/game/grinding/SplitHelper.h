#pragma once
#include "engine/meshes/Sliceable.h"

// Cuts a toy in two along its limit line, which runs this share of its height below its top. The upper part is the
// positive one.
namespace Tambrel::SplitHelper {

void Split(Engine::Sliceable& sliceable, float splitHeightRatio, const Engine::Sliceable::Callback& callback);

// The same with an unseen copy, whose two parts are the caller's to destroy.
void CreateGrindableSplit(const Engine::SceneObject& meshObject, float splitHeightRatio,
                          const Engine::Sliceable::Callback& callback);

}  // namespace Tambrel::SplitHelper
