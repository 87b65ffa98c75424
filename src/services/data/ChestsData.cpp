#include "services/data/ChestsData.h"

using namespace Engine;

namespace Tambrel {

void NineChestsSettings::Describe(Describer<NineChestsSettings>& type) {
    type.Field("bestPrizes", &NineChestsSettings::bestPrizes);
    type.Field("topCommonPrizes", &NineChestsSettings::topCommonPrizes);
    type.Field("commonPrizes", &NineChestsSettings::commonPrizes);
}

void SingleChestSettings::Describe(Describer<SingleChestSettings>& type) {
    type.Field("rewards", &SingleChestSettings::rewards);
    type.Field("ticketsRewardItem", &SingleChestSettings::ticketsRewardItem);
}

void ChestsData::Describe(Describer<ChestsData>& type) {
    type.Base<DataAsset>();
    type.Field("nineChestsSettings", &ChestsData::nineChestsSettings);
    type.Field("singleChestSettings", &ChestsData::singleChestSettings);
}
ENGINE_REGISTER(ChestsData);

}  // namespace Tambrel
