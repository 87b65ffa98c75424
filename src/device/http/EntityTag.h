#pragma once
#include <algorithm>
#include <string>

namespace Tambrel {

// What a server calls one version of a file: kept without its quotes, sent back with them. A weak tag, which servers
// give to what they compress, has its quotes in the middle and is kept whole.
struct EntityTag {
    static std::string FromHeader(const std::string& value) {
        if (IsWeak(value)) return value;
        const size_t first = value.find_first_not_of('"');
        return first == std::string::npos ? "" : value.substr(first, value.find_last_not_of('"') + 1 - first);
    }
    // A server that gets an odd one back may refuse to answer, and would do so at every start.
    static bool CanBeSentBack(const std::string& tag) {
        constexpr size_t mostCharacters = 200;
        return tag.size() <= mostCharacters && std::ranges::all_of(tag, [](char c) { return c >= ' ' && c <= '~'; });
    }
    static std::string ToHeader(const std::string& tag) { return IsWeak(tag) ? tag : '"' + tag + '"'; }

private:
    static bool IsWeak(const std::string& tag) { return tag.starts_with("W/\""); }
};

}  // namespace Tambrel
