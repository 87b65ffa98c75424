#pragma once
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

// Tables as text: a line for each row, commas between the cells. Cells with commas, quotes or line ends stand in double
// quotes, with each quote inside them doubled.
using CsvRow = std::vector<std::string>;

std::vector<CsvRow> ParseCsv(std::string_view text);  // empty lines are left out

}  // namespace Engine
