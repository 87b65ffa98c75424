#pragma once
#include "engine/resources/TextAsset.h"
#include "services/inventory/TargetType.h"

namespace Tambrel {

class TargetsGenerationWeightsTable;

class TargetsData final : public Engine::DataAsset {
public:
    static void Describe(Engine::Describer<TargetsData>& type);

    std::vector<TargetType> targetsUnlockedByDefault;
    std::vector<TargetType> beforeKeyTargets;  // what may stand just before a key
    // Which target follows which, and how often: a table with a row and a column for each type.
    std::shared_ptr<Engine::TextAsset> targetsGenerationWeightsText;

    const TargetsGenerationWeightsTable& WeightsTable() const;  // read from the text when first asked for

private:
    mutable std::shared_ptr<const TargetsGenerationWeightsTable> weightsTable;
};

}  // namespace Tambrel
