/*
 * Switches on the depth picture at start; its object must have a camera.
 */
#include "kit/widgets/CamDepth.h"

#include "engine/drawing/Camera.h"

using namespace Engine;

namespace Kit {

ENGINE_REGISTER(CamDepth);

void CamDepth::OnStart() {
    const Ref<Camera> cam = Get<Camera>();
    cam->makesDepthPicture = true;
}

}  // namespace Kit
