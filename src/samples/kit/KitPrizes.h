#pragma once

namespace Engine {
class Transform;
}

namespace Kit {
class ISequencer;
}

namespace Tambrel {

// Fills the chests, the wheel, the strength machine and the stall with money, keys and hammers.
void GivePrizeSettings(Kit::ISequencer& flow, Engine::Transform& world);

}  // namespace Tambrel
