/*
 * Parses a comma-separated table of weights and answers how heavily each target type counts after
 * a given one. TargetsData holds the text; the first call of WeightsTable parses it into rows by
 * source type, and later calls reuse the result. Parsing throws on unknown names, short lines and
 * cells without a number, so lookups only have to deal with missing types. For a pool of
 * candidates the absolute weights are summed first, because a percentage is worth a share of that
 * sum.
 */
#include "services/data/TargetsData.h"

#include "engine/core/Csv.h"
#include "engine/core/Errors.h"
#include "engine/core/Text.h"
#include "engine/core/TextPattern.h"

#include <algorithm>
#include <map>
#include <span>

using namespace Engine;

namespace Tambrel {

namespace {

TargetType ReadType(const std::string& name) {
    if (const auto type = ParseEnum<TargetType>(Trim(name))) return *type;
    throw ArgumentError("No target is called " + name + ".");
}

// Serves both the map of rows and a single row, since both are keyed by TargetType.
template <class Map>
const auto& Find(const Map& map, TargetType type) {
    const auto found = map.find(type);
    if (found == map.end()) throw KeyMissing("The target weights don't have " + NameOf(type) + ".");
    return found->second;
}

}  // namespace

std::optional<TargetsGenerationWeight> TargetsGenerationWeight::Deserialize(std::string_view text) {
    static const TextPattern number(WeightRegex);
    const auto match = number.FirstIn(text);
    if (!match) return std::nullopt;
    using enum TargetsGenerationWeightMode;
    // The second group holds the percent signs and is empty without them: "12.5%" gives 12.5 as
    // RelativePercent, "3" gives 3 as Absolute.
    return TargetsGenerationWeight{match->groups[2].empty() ? Absolute : RelativePercent,
                                   static_cast<float>(*ParseNumber(match->groups[1]))};
}

std::string TargetsGenerationWeight::Serialize() const {
    return ToText(value) + (mode == TargetsGenerationWeightMode::RelativePercent ? "%" : "");
}

TargetsGenerationWeightsTable::TargetsGenerationWeightsTable(std::string_view text) {
    const std::vector<CsvRow> table = ParseCsv(text);
    std::map<std::string, std::optional<TargetsGenerationWeight>> known;  // thousands of cells say the same few things
    if (table.empty()) return;
    std::vector<TargetType> columns;
    // The first cell of the heading is skipped, as it stands above the source names.
    std::ranges::transform(table[0].begin() + 1, table[0].end(), std::back_inserter(columns), ReadType);

    for (const CsvRow& line : std::span(table).subspan(1)) {
        const TargetType source = ReadType(line[0]);
        // A line needs one cell more than there are columns, because its first cell is the source:
        // with 3 columns, 3 cells are too few and 4 are enough. Further cells are ignored.
        if (line.size() <= columns.size()) throw InvalidOperation("Source line " + line[0] + " is too short");
        Row row;
        for (size_t i = 0; i < columns.size(); ++i) {
            // A text that is new to the map gets an empty entry here, and the reference lets the
            // parsed weight land in it. The same text in a later cell then skips the pattern.
            std::optional<TargetsGenerationWeight>& weight = known[line[i + 1]];
            if (!weight) weight = TargetsGenerationWeight::Deserialize(line[i + 1]);
            if (!weight) throw InvalidOperation("Source line " + line[0] + " invalid cell " + line[i + 1]);
            row[columns[i]] = *weight;
        }
        if (!IsSourceDictionaryValid(row)) throw InvalidOperation("Source line " + line[0] + " is invalid");
        // A second line for the same source replaces the first.
        rows[source] = std::move(row);
    }
}

bool TargetsGenerationWeightsTable::IsSourceDictionaryValid(const Row& row) {
    const auto isShare = [](const auto& cell) {
        return cell.second.mode == TargetsGenerationWeightMode::RelativePercent;
    };
    return std::ranges::count_if(row, isShare) < 2;
}

// Each row holds every column, so a look into the type's own row settles both questions.
bool TargetsGenerationWeightsTable::Has(TargetType type) const {
    const auto row = rows.find(type);
    return row != rows.end() && row->second.contains(type);
}

// The inner Find picks the row, the outer one the cell. The reference points into the table and
// lasts no longer than the table does.
const TargetsGenerationWeight& TargetsGenerationWeightsTable::GetTransitionWeight(TargetType source,
                                                                                  TargetType destination) const {
    return Find(Find(rows, source), destination);
}

float TargetsGenerationWeightsTable::GetPoolAbsoluteWeightsSum(TargetType source,
                                                               const std::vector<TargetType>& pool) const {
    float sum = 0;
    for (const TargetType type : pool) {
        const TargetsGenerationWeight& weight = GetTransitionWeight(source, type);
        if (weight.mode == TargetsGenerationWeightMode::Absolute) sum += weight.value;
    }
    return sum;
}

// The result has one weight for each entry of the pool, in the same order. For weights of 2, 6 and
// 50% the sum is 8, so the result is 2, 6 and 4: the percentage is taken of the others, not of the
// final total of 12. A pool with nothing but a percentage gets 0.
std::vector<float> TargetsGenerationWeightsTable::GetWeightsAfter(TargetType source,
                                                                  const std::vector<TargetType>& pool) const {
    const float sum = GetPoolAbsoluteWeightsSum(source, pool);
    std::vector<float> weights;
    for (const TargetType type : pool) {
        const auto [mode, value] = GetTransitionWeight(source, type);
        weights.push_back(mode == TargetsGenerationWeightMode::Absolute ? value : sum * value / 100);
    }
    return weights;
}

void TargetsData::Describe(Describer<TargetsData>& type) {
    type.Base<DataAsset>();
    ENGINE_FIELDS(TargetsData, targetsUnlockedByDefault, beforeKeyTargets, targetsGenerationWeightsText);
}
ENGINE_REGISTER(TargetsData);

// The table is kept once it is built, so a later change of the text asset has no effect on it. If
// parsing throws, weightsTable stays null and the next call tries again.
const TargetsGenerationWeightsTable& TargetsData::WeightsTable() const {
    if (!weightsTable) {
        weightsTable = std::make_shared<TargetsGenerationWeightsTable>(targetsGenerationWeightsText->Text());
    }
    return *weightsTable;
}

}  // namespace Tambrel
