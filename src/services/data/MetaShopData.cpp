#include "services/data/MetaShopData.h"

#include "services/data/OfSlot.h"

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

const CashRangeRewardData& MetaShopData::GetCashRangeRewardData(int slotIndex) const {
    return OfSlot(slotIndex, slot1, slot2, slot3);
}

const CashRangeRewardData& MetaShopData::GetTicketsRangeRewardData(int slotIndex) const {
    return OfSlot(slotIndex, ticketsSlot1, ticketsSlot2, ticketsSlot3);
}

}  // namespace Tambrel
