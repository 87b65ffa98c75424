#include "framework/serialization/CSVReader.h"

#include "engine/core/Text.h"
#include "engine/storage/Files.h"
#include "framework/diagnostics/CustomDebug.h"

using namespace Engine;

namespace Tambrel::CSVReader {

namespace {

constexpr std::string_view commaInCell = "\",\"";

std::string LineOf(const std::string& key, const std::string& value) { return key + "," + value + "\n"; }

}  // namespace

std::vector<std::string> SplitCsvGridByRows(std::string_view text) {
    std::vector<std::string> rows = Split(text, '\n');
    std::erase_if(rows, [](const std::string& row) { return row.find(CommentMarker) != row.npos; });
    return rows;
}

std::vector<std::string> SplitCsvLine(std::string_view line) {
    const std::string text = ReplaceAll(std::string(line), "\"\"", "\"");
    std::vector<std::string> fields;
    for (size_t start = 0; start < text.size();) {
        size_t end = text.find(',', start);
        while (end != text.npos && end > 0 && text[end - 1] == '"') end = text.find(',', end + 1);
        end = std::min(end, text.size());
        fields.push_back(ReplaceAll(text.substr(start, end - start), commaInCell, ","));
        start = end + 1;
    }
    return fields;
}

Grid SplitCsvGrid(std::string_view text) {
    const std::vector<std::string> rows = SplitCsvGridByRows(text);
    const std::vector<std::string> emptyColumn(rows.size() + 1);
    Grid grid(1, emptyColumn);
    for (size_t row = 0; row < rows.size(); ++row) {
        const std::vector<std::string> fields = SplitCsvLine(rows[row]);
        if (grid.size() <= fields.size()) grid.resize(fields.size() + 1, emptyColumn);
        for (size_t column = 0; column < fields.size(); ++column) grid[column][row] = fields[column];
    }
    return grid;
}

void DebugOutputGrid(const Grid& grid) {
    for (size_t row = 0; !grid.empty() && row + 1 < grid[0].size(); ++row) {
        if (grid[0][row].empty()) continue;
        std::string line;
        for (size_t column = 0; column + 1 < grid.size(); ++column) line += grid[column].at(row) + ", ";
        CustomDebug::Log(line);
    }
}

std::string GetJsonStringWithCsvFormat(const std::string& json) {
    return ReplaceAll(ReplaceAll(json, "\"", "\"\""), ",", commaInCell);
}

void SaveCSV(const Dictionary<std::string, std::string>& table, const std::string& path) {
    std::string text;
    for (const auto& [key, value] : table) text += LineOf(key, value);
    Files::Write(path, text);
}

void SaveLineToCSV(const std::string& key, const std::string& value, const std::string& fileName) {
    const std::string path = "Assets/Resources/Texts/" + fileName + ".csv";
    Files::Write(path, (Files::Exists(path) ? Files::ReadText(path) : "") + LineOf(key, value));
}

}  // namespace Tambrel::CSVReader
