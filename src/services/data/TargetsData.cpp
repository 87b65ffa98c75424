#include "services/data/TargetsData.h"

#include "services/data/TargetsGenerationWeightsTable.h"

using namespace Engine;

namespace Tambrel {

void TargetsData::Describe(Describer<TargetsData>& type) {
    type.Base<DataAsset>();
    ENGINE_FIELDS(TargetsData, targetsUnlockedByDefault, beforeKeyTargets, targetsGenerationWeightsText);
}
ENGINE_REGISTER(TargetsData);

const TargetsGenerationWeightsTable& TargetsData::WeightsTable() const {
    if (!weightsTable) {
        weightsTable = std::make_shared<TargetsGenerationWeightsTable>(targetsGenerationWeightsText->Text());
    }
    return *weightsTable;
}

}  // namespace Tambrel
