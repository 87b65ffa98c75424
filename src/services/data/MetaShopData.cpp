/*
 * Describes the shop's offers and picks the cash or ticket range of a slot through OfSlot, which
 * throws for an index outside 0 to 2. The references point to this asset's own fields, so they
 * last no longer than it does.
 */
#include "services/data/MetaShopData.h"

#include "services/data/CashRangeRewardData.h"

using namespace Engine;

namespace Tambrel {

void MetaShopData::Describe(Describer<MetaShopData>& type) {
    type.Base<DataAsset>();
    ENGINE_FIELDS(MetaShopData, itemTypesOrder, slot1, slot2, slot3, ticketsSlot1, ticketsSlot2, ticketsSlot3);
}
ENGINE_REGISTER(MetaShopData);

const CashRangeRewardData& MetaShopData::GetCashRangeRewardData(int slotIndex) const {
    return OfSlot(slotIndex, slot1, slot2, slot3);
}

const CashRangeRewardData& MetaShopData::GetTicketsRangeRewardData(int slotIndex) const {
    return OfSlot(slotIndex, ticketsSlot1, ticketsSlot2, ticketsSlot3);
}

}  // namespace Tambrel
