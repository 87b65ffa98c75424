#pragma once
#include "services/events/CameraAnchorInfo.h"

namespace Tambrel {

// Takes the camera from the last shot to the judges, until all of them are in view.
class JudgesCameraController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<JudgesCameraController>& type) { type.Base<Component>(); }

private:
    void OnEnable() override;

    void GoToJudges(Engine::Transform& camera);
    CameraAnchorInfo GetJudgesTarget() const;
};

}  // namespace Tambrel
