#pragma once
#include <cstdint>
#include <functional>
#include <string>
#include <string_view>

// Texts are UTF-8; positions count bytes, and only the letters A to Z have a case.
namespace Tambrel::StringExtension {

// Shortens every run of more than three digits, cutting off and never rounding: "Score 12399" gives "Score 12.3k".
std::string GetShortNumberForm(std::string_view text);

std::string RemoveChars(std::string text, char character);
std::string RemoveCharsNewline(std::string text);     // carriage returns stay
std::string RemoveCharsWhiteSpace(std::string text);  // spaces only
std::string RemoveCharsControl(std::string text);     // newlines stay

std::string PascalToSnakeCase(std::string_view text);
std::string ReplaceLastOccurrence(std::string source, std::string_view find, std::string_view replace);

// The default when the text is no such number. White space may stand around it.
int ParseInt(std::string_view text, int defaultValue = 0);
float ParseFloat(std::string_view text, float defaultValue = 0);
uint16_t ParseUShort(std::string_view text, uint16_t defaultValue = 0);

// -1 when there is no such character.
int IndexOf(std::string_view text, const std::function<bool(char)>& predicate);
int LastIndexOf(std::string_view text, const std::function<bool(char)>& predicate);

}  // namespace Tambrel::StringExtension
