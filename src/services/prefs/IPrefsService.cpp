/*
 * Keeps a list of texts as one JSON string under one key, so each write replaces the whole list.
 */
#include "services/prefs/IPrefsService.h"

#include "framework/state/CustomPrefs.h"

namespace Tambrel {

std::vector<std::string> ReadStoredList(const IPrefsService& prefs, const std::string& key) {
    auto texts = CustomPrefs::ReadObject<std::vector<std::string>>(key, prefs.GetString(key, ""));
    // For the same reason an empty text that was written doesn't come back.
    std::erase(texts, "");  // was something else
    return texts;
}

void WriteStoredList(IPrefsService& prefs, const std::string& key, const std::vector<std::string>& texts) {
    prefs.SetString(key, Engine::ToJsonText(texts));
}

}  // namespace Tambrel
