#include "engine/core/TextPattern.h"

#include "engine/core/Errors.h"

#define PCRE2_CODE_UNIT_WIDTH 8
#include <pcre2.h>

namespace Engine {

struct TextPattern::Code {
    explicit Code(pcre2_code* compiled) : compiled(compiled) {}
    ~Code() { pcre2_code_free(compiled); }
    Code(const Code&) = delete;
    Code& operator=(const Code&) = delete;

    pcre2_code* compiled;
};

TextPattern::TextPattern(std::string_view pattern) {
    int error = 0;
    size_t position = 0;
    pcre2_code* compiled = pcre2_compile(reinterpret_cast<PCRE2_SPTR>(pattern.data()), pattern.size(),
                                         PCRE2_UTF | PCRE2_UCP | PCRE2_MATCH_INVALID_UTF, &error, &position, nullptr);
    if (!compiled) {
        char reason[256] = "";
        pcre2_get_error_message(error, reinterpret_cast<PCRE2_UCHAR*>(reason), sizeof(reason));
        throw ArgumentError(
            std::string(reason) + " at letter " + std::to_string(position) + " of " + std::string(pattern), "pattern");
    }
    code = std::make_unique<Code>(compiled);
}

TextPattern::~TextPattern() = default;

std::optional<TextPattern::Match> TextPattern::FirstIn(std::string_view text) const {
    const std::unique_ptr<pcre2_match_data, decltype(&pcre2_match_data_free)> data(
        pcre2_match_data_create_from_pattern(code->compiled, nullptr), &pcre2_match_data_free);
    const auto* letters = reinterpret_cast<PCRE2_SPTR>(text.data() ? text.data() : "");
    if (pcre2_match(code->compiled, letters, text.size(), 0, 0, data.get(), nullptr) < 0) return std::nullopt;

    const size_t* ends = pcre2_get_ovector_pointer(data.get());
    Match match{ends[0], {}};
    for (uint32_t group = 0; group < pcre2_get_ovector_count(data.get()); ++group) {
        const size_t start = ends[2 * group], end = ends[2 * group + 1];
        match.groups.emplace_back(start == PCRE2_UNSET ? std::string_view() : text.substr(start, end - start));
    }
    return match;
}

}  // namespace Engine
