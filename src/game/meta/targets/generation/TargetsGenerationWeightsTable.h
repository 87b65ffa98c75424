#pragma once
#include "game/meta/targets/TargetType.h"

#include <map>
#include <optional>
#include <string_view>
#include <vector>

namespace Tambrel {

// How often a target follows another: so many parts, or a share of all the other parts together.
struct TargetsGenerationWeight {
    float value = 0;
    bool isPercent = false;

    // The first number of the text, with "%" behind it or not; none when there is no number.
    static std::optional<TargetsGenerationWeight> Deserialize(std::string_view text);
};

// Which target follows which in a row. Designers write it as a table of comma-separated text: a line for each target, a
// column for the one that comes next.
class TargetsGenerationWeightsTable {
public:
    explicit TargetsGenerationWeightsTable(std::string_view text);  // a fault is an error that names the line

    // How likely each of the pool's types is to come after the source. An error for a type that the table hasn't.
    std::vector<float> GetWeightsAfter(TargetType source, const std::vector<TargetType>& pool) const;

private:
    using Row = std::map<TargetType, TargetsGenerationWeight>;
    std::map<TargetType, Row> rows;
};

}  // namespace Tambrel
