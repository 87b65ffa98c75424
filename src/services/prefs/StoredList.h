#pragma once
#include <string>
#include <vector>

namespace Tambrel {

class IPrefsService;

// A list of texts in the player's preferences, stored as JSON. Of a damaged one, what is still good comes back.
std::vector<std::string> ReadStoredList(const IPrefsService& prefs, const std::string& key);
void WriteStoredList(IPrefsService& prefs, const std::string& key, const std::vector<std::string>& texts);

}  // namespace Tambrel
