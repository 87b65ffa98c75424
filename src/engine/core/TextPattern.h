#pragma once
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

// A regular expression, with look-behind and everything else that Perl's have. Text is UTF-8.
//
//     static const TextPattern version("([0-9]+)\\.([0-9]+)");
//     if (const auto match = version.FirstIn(page)) Use(match->groups[1]);
class TextPattern {
public:
    explicit TextPattern(std::string_view pattern);  // one that can't be understood is an ArgumentError
    ~TextPattern();

    struct Match {
        size_t start = 0;                 // in bytes
        std::vector<std::string> groups;  // the whole match first; a group that took no part is empty
        const std::string& Text() const { return groups[0]; }
    };
    std::optional<Match> FirstIn(std::string_view text) const;

private:
    struct Code;
    std::unique_ptr<Code> code;
};

}  // namespace Engine
