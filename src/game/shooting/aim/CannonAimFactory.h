#pragma once

namespace Engine {
class Transform;
}

namespace Tambrel {

class IAimController;
class IShotPhysics;
class LevelController;

namespace CannonAimFactory {

// The way of aiming that fits the level, on the cannon's pivot.
IAimController& Create(Engine::Transform& parent, const LevelController& level, IShotPhysics& shot);

}  // namespace CannonAimFactory

}  // namespace Tambrel
