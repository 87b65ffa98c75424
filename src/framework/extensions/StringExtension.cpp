/*
 * Edits, shortens, searches and parses texts without changing the caller's own. The removing
 * functions take their text by value and hand the edited copy back, and the whole-number parsers
 * share one template that trims, reads 64 bits and then checks the range. Nothing here throws for
 * a text that can't be parsed: the default comes back instead.
 */
#include "framework/extensions/StringExtension.h"

#include "engine/core/Text.h"

#include <algorithm>
#include <limits>
#include <utility>

namespace Tambrel::StringExtension {

namespace {

// Four to six digits lose three and get a k, seven or more lose six and get an M: 1234567890 gives
// 1234M.
std::string Shortened(std::string_view digits) {
    if (digits.size() <= 3) return std::string(digits);
    const bool isMillions = digits.size() >= 7;
    const size_t kept = digits.size() - (isMillions ? 6 : 3);
    std::string shortened(digits.substr(0, kept));
    // A decimal stands only after one or two digits and only if it isn't 0: 1250 gives 1.2k, 1050
    // gives 1k, 123456 gives 123k.
    if (kept <= 2 && digits[kept] != '0') shortened += {'.', digits[kept]};
    return shortened + (isMillions ? 'M' : 'k');
}

template <class Whole>
Whole ParseWhole(std::string_view text, Whole defaultValue) {
    const std::optional<int64_t> number = Engine::ParseInteger(Engine::Trim(text));
    // Without the range check the cast would wrap: 70000 would become 4464 as a uint16_t.
    return number && std::in_range<Whole>(*number) ? static_cast<Whole>(*number) : defaultValue;
}

}  // namespace

std::string GetShortNumberForm(std::string_view text) {
    std::string result;
    while (!text.empty()) {
        const size_t digits = std::min(text.find_first_not_of("0123456789"), text.size());
        result += Shortened(text.substr(0, digits));
        // The one character after the digits passes unchanged; at the end of the text this adds
        // nothing.
        result += text.substr(digits, 1);
        text.remove_prefix(std::min(digits + 1, text.size()));
    }
    return result;
}

std::string RemoveChars(std::string text, char character) {
    std::erase(text, character);
    return text;
}
std::string RemoveCharsNewline(std::string text) { return RemoveChars(std::move(text), '\n'); }
std::string RemoveCharsWhiteSpace(std::string text) { return RemoveChars(std::move(text), ' '); }
std::string RemoveCharsControl(std::string text) {
    // As an unsigned char, a byte of a longer UTF-8 letter is above 127 and stays; as a negative
    // char it would be erased.
    std::erase_if(text, [](unsigned char code) { return code < ' ' && code != '\n'; });
    return text;
}

std::string PascalToSnakeCase(std::string_view text) {
    std::string words;
    for (const char letter : text) {
        // Each capital starts a word, so PlayerID gives player_i_d.
        if (letter >= 'A' && letter <= 'Z' && !words.empty()) words += '_';
        words += letter;
    }
    return Engine::ToLower(words);
}

std::string ReplaceLastOccurrence(std::string source, std::string_view find, std::string_view replace) {
    // An empty `find` is found at the end, so `replace` is appended then.
    if (const size_t last = source.rfind(find); last != source.npos) source.replace(last, find.size(), replace);
    return source;
}

int ParseInt(std::string_view text, int defaultValue) { return ParseWhole(text, defaultValue); }
uint16_t ParseUShort(std::string_view text, uint16_t defaultValue) { return ParseWhole(text, defaultValue); }
float ParseFloat(std::string_view text, float defaultValue) {
    const std::optional<double> number = Engine::ParseNumber(Engine::Trim(text));
    // The number is checked as a double, since one too large for a float, such as 1e39, must not
    // reach the cast.
    return number && std::abs(*number) <= std::numeric_limits<float>::max() ? static_cast<float>(*number)
                                                                            : defaultValue;
}

int IndexOf(std::string_view text, const std::function<bool(char)>& predicate) {
    const auto found = std::ranges::find_if(text, predicate);
    return found == text.end() ? -1 : static_cast<int>(found - text.begin());
}
int LastIndexOf(std::string_view text, const std::function<bool(char)>& predicate) {
    // Without a match the search stops at rend, and 0 - 1 gives the -1.
    return static_cast<int>(text.rend() - std::find_if(text.rbegin(), text.rend(), predicate)) - 1;
}

}  // namespace Tambrel::StringExtension
