#include "services/data/ChestsData.h"

using namespace Engine;

namespace Tambrel {

void NineChestsSettings::Describe(Describer<NineChestsSettings>& type) {
    ENGINE_FIELDS(NineChestsSettings, bestPrizes, topCommonPrizes, commonPrizes);
}

void SingleChestSettings::Describe(Describer<SingleChestSettings>& type) {
    ENGINE_FIELDS(SingleChestSettings, rewards, ticketsRewardItem);
}

void ChestsData::Describe(Describer<ChestsData>& type) {
    type.Base<DataAsset>();
    ENGINE_FIELDS(ChestsData, nineChestsSettings, singleChestSettings);
}
ENGINE_REGISTER(ChestsData);

}  // namespace Tambrel
