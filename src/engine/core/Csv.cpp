/*
 * Reads comma-separated text in one pass, letter by letter, into rows of cells; whether a comma or
 * line end divides or belongs to the cell depends on `isQuoted`.
 */
#include "engine/core/Csv.h"

namespace Engine {

std::vector<CsvRow> ParseCsv(std::string_view text) {
    if (text.starts_with("\xEF\xBB\xBF")) text.remove_prefix(3);  // the mark that some table programs put first
    std::vector<CsvRow> rows;
    // A row has at least one cell from the start, which row.back() and row[0] rely on.
    CsvRow row(1);
    bool isQuoted = false;
    bool hasQuotes = false;  // an empty cell in quotes still makes a row
    const auto endRow = [&] {
        if (row.size() > 1 || !row[0].empty() || hasQuotes) rows.push_back(std::move(row));
        row = CsvRow(1);
        hasQuotes = false;
    };
    for (size_t i = 0; i < text.size(); ++i) {
        const char letter = text[i];
        if (isQuoted) {
            if (letter != '"') row.back() += letter;
            else if (i + 1 < text.size() && text[i + 1] == '"') row.back() += text[++i];
            else isQuoted = false;
        } else if (letter == '"' && row.back().empty()) {
            // Quotes open only at the start of a cell; in ab"c the quote is a plain letter.
            isQuoted = hasQuotes = true;
        } else if (letter == ',') {
            row.emplace_back();
        } else if (letter == '\n') {
            endRow();
        } else if (letter != '\r' || text.substr(i + 1, 1) != "\n") {
            row.back() += letter;
        }
    }
    // The last line may have no line end. After one, this row is empty and is left out.
    endRow();
    return rows;
}

}  // namespace Engine
