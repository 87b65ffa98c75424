#pragma once
#include <string>
#include <string_view>

namespace Engine {

// What the game remembers for the player: numbers and texts by key. Works from any thread.
//
// Everybody sees a change at once. It is saved by itself soon after, and when the game is paused, loses the focus or
// quits, so nobody needs to ask for it; a kill loses less than a second. Deletions are saved at once.
class Preferences {
public:
    // The fallback comes back when the key is missing or holds another kind of value.
    static int GetInt(std::string_view key, int fallback = 0);
    static float GetFloat(std::string_view key, float fallback = 0);
    static std::string GetText(std::string_view key, std::string_view fallback = {});

    // A key holds one value, of the kind that was set last.
    static void SetInt(std::string_view key, int value);
    static void SetFloat(std::string_view key, float value);
    static void SetText(std::string_view key, std::string_view value);

    static bool Has(std::string_view key);
    static void Delete(std::string_view key);
    static void DeleteAll();
    static bool Save();     // false when the changes couldn't be written; they are kept, and tried again
    static bool CanSave();  // false on a disk that is full or read-only, for example

    // The running engine calls these.
    static void Open(const std::string& folder);
    static void Close();
};

}  // namespace Engine
