#pragma once
#include "engine/scene/Component.h"

namespace Tambrel {

class CannonShot;
struct WallHitEventInfo;

// Which way a wall faces, seen from its object. None is forward.
ENGINE_ENUM(CrackDirectionType, int, None = 0, Left = 1, Right = 2, Back = 3, Up = 4)

// Stops a shot, and cracks where it is hit. On the same object as the wall's collider.
class LevelWall final : public Engine::Component {
public:
    static void Describe(Engine::Describer<LevelWall>& type);

private:
    void OnEnable() override;

    void Crack(const WallHitEventInfo& hit);
    Engine::Vector3 HitPointOf(const CannonShot& shot) const;
    Engine::Vector3 CrackDirection() const;

    CrackDirectionType crackDirectionType = CrackDirectionType::None;
};

}  // namespace Tambrel
