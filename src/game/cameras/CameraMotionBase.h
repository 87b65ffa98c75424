#pragma once
#include "engine/scene/Transform.h"
#include "engine/tweens/Tween.h"

namespace Tambrel {

// Moves the camera's root while a shot flies. The gallery adds it switched off, and switches it on with the shot.
class CameraMotionBase : public Engine::Component {
public:
    static void Describe(Engine::Describer<CameraMotionBase>& type) { type.Base<Component>(); }

    virtual void SetTarget(Engine::Transform& newTarget) {  // once
        if (target) throw Engine::InvalidOperation("The camera follows a shot already.");
        target = &newTarget;
    }
    void Finish();  // the shot has ended; the motion closes and then goes by itself

protected:
    // Ends in ComeToRest. There are no updates any more.
    virtual void OnFinish(const Engine::Transform& shot) = 0;

    // Null once it is gone. An error while there has been none.
    Engine::Transform* Shot() const;
    bool HasShot() const { return static_cast<bool>(target); }
    static std::string OffsetText(const Engine::Vector3& offset);  // as content writes it
    // Brings the camera to its last place, turning it meanwhile. The motion is over then.
    void ComeToRest(const Engine::Vector3& position, const Engine::Tween& turning);
    virtual void OnRested() {}

    static constexpr float restSeconds = 1;

private:
    Engine::Ref<Engine::Transform> target;
};

}  // namespace Tambrel
