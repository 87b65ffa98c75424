#pragma once
#include <string>

namespace Engine {

// What the game remembers for the player: numbers and texts by key.
class Preferences {
public:
    static void Open(const std::string& folder);
    static void Save();
    static void SaveIfDue();  // soon after a change
    static void Close();
};

}  // namespace Engine
