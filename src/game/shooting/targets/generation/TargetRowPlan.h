#pragma once
#include "engine/maths/Random.h"
#include "services/inventory/InventoryItem.h"

#include <vector>

namespace Tambrel {

class TargetsGenerationWeightsTable;

// Which targets stand in a row, from the nearest on.
class TargetRowPlan {
public:
    // Each target of the pool decides what comes after it, by the weights.
    TargetRowPlan(const std::vector<TargetType>& pool, size_t count, const TargetsGenerationWeightsTable& weights,
                  Engine::Random& random);

    const std::vector<TargetType>& Types() const { return types; }

    void PlaceKeyBoxAtEnd();
    // Puts a key at this index, or at the end of a shorter row. One of `before` stands in front of it, if there is one.
    void PlaceKey(size_t index, const std::vector<TargetType>& before);
    // Makes sure that a new target shows up, in the place of another. Keys stay.
    void Show(TargetType newTarget);

    // The health of each target of this type. A perfect shot breaks them all; keys take no strength from it.
    float HealthOf(TargetType type) const;

private:
    std::vector<TargetType> types;
    Engine::Random& random;
};

}  // namespace Tambrel
