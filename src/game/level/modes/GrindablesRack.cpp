#include "game/level/modes/GrindablesRack.h"

using namespace Engine;

namespace Tambrel {

void GrindablesRack::Describe(Describer<GrindablesRack>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(GrindablesRack, slots);
}
ENGINE_REGISTER(GrindablesRack);

Transform& GrindablesRack::GetSlot(int index) const {
    const int count = static_cast<int>(slots.size());
    if (index < 0 || index >= slotsUsed || slotsUsed > count) throw ArgumentOutOfRange("index");
    return *slots[static_cast<size_t>(index + (count - slotsUsed) / 2)];
}

}  // namespace Tambrel
