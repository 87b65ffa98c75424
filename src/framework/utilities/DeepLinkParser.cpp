#include "framework/utilities/DeepLinkParser.h"

#include "engine/core/Text.h"
#include "engine/core/TextPattern.h"

#include <cctype>

using namespace Engine;

namespace Tambrel::DeepLinkParser {

namespace {

std::string FirstMatch(std::string_view pattern, std::string_view link) {
    const auto match = TextPattern(pattern).FirstIn(link);
    return match ? match->Text() : std::string();
}

std::string EscapedForPattern(std::string_view text) {
    std::string escaped;
    for (const char letter : text) {
        if (std::ispunct(static_cast<unsigned char>(letter))) escaped += '\\';
        escaped += letter;
    }
    return escaped;
}

}  // namespace

std::string GetPathChunk(std::string_view link) { return FirstMatch(R"((?<=\w\/).*?(?=[?]|$))", link); }
std::string GetFullPath(std::string_view link) { return GetPathChunk(link); }

std::vector<std::string> GetSplittedPath(std::string_view link) {
    const std::string path = GetPathChunk(link);
    return path.empty() ? std::vector<std::string>() : Split(path, '/');
}

std::string GetParametersChunk(std::string_view link) { return FirstMatch("(?<=[?]).*", link); }

Dictionary<std::string, std::string> GetAllParameters(std::string_view link) {
    Dictionary<std::string, std::string> parameters;
    for (const std::string& piece : Split(GetParametersChunk(link), '&')) {
        const std::vector<std::string> sides = Split(piece, '=');
        if (sides.size() >= 2 && !sides[0].empty() && !parameters.Contains(sides[0])) parameters[sides[0]] = sides[1];
    }
    return parameters;
}

std::string GetParameterValue(std::string_view link, std::string_view name) {
    return FirstMatch("(?<=" + EscapedForPattern(name) + "=).*?(?=&|$)", link);
}

}  // namespace Tambrel::DeepLinkParser
