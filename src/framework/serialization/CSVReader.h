#pragma once
#include "engine/core/Dictionary.h"

#include <string>
#include <string_view>

// The tables of texts that the framework's tools exchange. They are not standard CSV, which engine/core/Csv.h reads: a
// comma that belongs to a cell stands between quotes of its own, as in a","b.
namespace Tambrel::CSVReader {

inline constexpr std::string_view CommentMarker = "[@comment]";

using Grid = std::vector<std::vector<std::string>>;  // by column, then by row

std::vector<std::string> SplitCsvGridByRows(std::string_view text);  // without the rows that have the marker
std::vector<std::string> SplitCsvLine(std::string_view line);        // a comma at the end begins no further field
// With one empty column and one empty row more than the text has.
Grid SplitCsvGrid(std::string_view text);
void DebugOutputGrid(const Grid& grid);

std::string GetJsonStringWithCsvFormat(const std::string& json);  // fit for one cell

// A line of key and value for each entry. What doesn't work is a FileError.
void SaveCSV(const Engine::Dictionary<std::string, std::string>& table, const std::string& path);
// Adds one to a file in Assets/Resources/Texts, below the working folder.
void SaveLineToCSV(const std::string& key, const std::string& value, const std::string& fileName);

}  // namespace Tambrel::CSVReader
