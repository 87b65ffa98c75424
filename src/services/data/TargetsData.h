#pragma once
#include "engine/resources/TextAsset.h"
#include "services/inventory/InventoryItem.h"

#include <map>
#include <optional>
#include <string_view>
#include <vector>

namespace Tambrel {

ENGINE_ENUM(TargetsGenerationWeightMode, int, None = 0, Absolute = 1, RelativePercent = 2)

// How often a target follows another: so many parts, or a share of all the other parts together.
struct TargetsGenerationWeight {
    static constexpr const char* WeightRegex = R"(([0-9]+(?:\.[0-9]+)?)(\%*))";

    TargetsGenerationWeightMode mode = TargetsGenerationWeightMode::None;
    float value = 0;

    // The first number of the text, with "%" behind it or not; none when there is no number.
    static std::optional<TargetsGenerationWeight> Deserialize(std::string_view text);
    std::string Serialize() const;
};

// Which target follows which in a row. Designers write it as a table of comma-separated text: a line for each target, a
// column for the one that comes next.
class TargetsGenerationWeightsTable {
public:
    using Row = std::map<TargetType, TargetsGenerationWeight>;

    explicit TargetsGenerationWeightsTable(std::string_view text);  // a fault is an error that names the line

    bool Has(TargetType type) const;  // both a line and a column

    // All of these are an error for a type that the table hasn't.
    const TargetsGenerationWeight& GetTransitionWeight(TargetType source, TargetType destination) const;
    float GetPoolAbsoluteWeightsSum(TargetType source, const std::vector<TargetType>& pool) const;
    // How likely each of the pool's types is to come after the source.
    std::vector<float> GetWeightsAfter(TargetType source, const std::vector<TargetType>& pool) const;

    // A share of the others can't be told while another is one too.
    static bool IsSourceDictionaryValid(const Row& row);

private:
    std::map<TargetType, Row> rows;
};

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
