#pragma once
#include "engine/core/Dictionary.h"

#include <string>
#include <string_view>

// Takes apart a link that opens the game, such as "game://open/shop/skins?item=3&from=mail". Nothing is unescaped, and
// what a link doesn't have is empty.
namespace Tambrel::DeepLinkParser {

std::string GetPathChunk(std::string_view link);  // "shop/skins"
std::string GetFullPath(std::string_view link);   // the same
std::vector<std::string> GetSplittedPath(std::string_view link);

std::string GetParametersChunk(std::string_view link);  // "item=3&from=mail"
// Pieces that aren't name=value are left out; of two with one name the first counts.
Engine::Dictionary<std::string, std::string> GetAllParameters(std::string_view link);
// What follows the first "name=", wherever that stands.
std::string GetParameterValue(std::string_view link, std::string_view name);

}  // namespace Tambrel::DeepLinkParser
