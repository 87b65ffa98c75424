#pragma once
#include "engine/json/JsonForward.h"

#include <string>

namespace Engine {

class Asset;

// The file settings/<name>.yaml in the player's folder holds over the shipped data asset of that name, field by field,
// also inside records. Addresses of servers and their keys live there, and never in the content.
//
// `shipped` is what the asset was read from. A fault in the file, or a name that no asset has, is logged and changes
// nothing.
void ApplyPlayerSettings(Asset& asset, const std::string& name, const Json& shipped);
void ApplyPlayerSettings(Asset& asset, const std::string& name);  // over the defaults of its class
bool HasPlayerSettings(const std::string& name);                  // whether there is such a file

}  // namespace Engine
