/*
 * Describes a group's fields and multiplies volumes up its parents: 0.5 under 0.8 gives 0.4.
 */
#include "engine/sound/MixerGroup.h"

namespace Engine {

void MixerGroup::Describe(Describer<MixerGroup>& type) {
    type.Base<DataAsset>();
    ENGINE_FIELDS(MixerGroup, volume, isMuted, parent);
}
ENGINE_REGISTER(MixerGroup);

float MixerGroup::TotalVolume() const { return isMuted ? 0 : volume * (parent ? parent->TotalVolume() : 1); }

}  // namespace Engine
