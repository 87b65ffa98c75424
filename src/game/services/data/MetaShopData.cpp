/*
 * Describes the meta shop's asset fields by name and picks a slot's reward range by index. Cash
 * and tickets have three separate slots each, and both getters number them in the same way.
 */
#include "game/services/data/MetaShopData.h"

using namespace Engine;

namespace Tambrel {

void MetaShopData::Describe(Describer<MetaShopData>& type) {
    type.Base<DataAsset>();
    type.Field("itemTypesOrder", &MetaShopData::itemTypesOrder);
    type.Field("slot1", &MetaShopData::slot1);
    type.Field("slot2", &MetaShopData::slot2);
    type.Field("slot3", &MetaShopData::slot3);
    type.Field("ticketsSlot1", &MetaShopData::ticketsSlot1);
    type.Field("ticketsSlot2", &MetaShopData::ticketsSlot2);
    type.Field("ticketsSlot3", &MetaShopData::ticketsSlot3);
}
ENGINE_REGISTER(MetaShopData);

// Indexes start at 0 while the fields start at 1, so index 2 gives slot3. The reference points
// into this asset and lasts no longer than it. A fourth slot needs a field, a line in Describe and
// a case here.
const CashRangeRewardData& MetaShopData::GetCashRangeRewardData(int slotIndex) const {
    switch (slotIndex) {
        case 0: return slot1;
        case 1: return slot2;
        case 2: return slot3;
        default: throw ArgumentOutOfRange("slotIndex");
    }
}

const CashRangeRewardData& MetaShopData::GetTicketsRangeRewardData(int slotIndex) const {
    switch (slotIndex) {
        case 0: return ticketsSlot1;
        case 1: return ticketsSlot2;
        case 2: return ticketsSlot3;
        default: throw ArgumentOutOfRange("slotIndex");
    }
}

}  // namespace Tambrel
