/*
 * Stores a list of strings as JSON text under a single preference key and reads it back.
 */
#include "game/services/prefs/StoredList.h"

#include "engine/core/Log.h"
#include "engine/json/JsonText.h"
#include "game/services/prefs/IPrefsService.h"

using namespace Engine;

namespace Tambrel {

// Never saved and unreadable both give an empty list. Unreadable text also leaves a warning and
// stays stored until the next write.
std::vector<std::string> ReadStoredList(const IPrefsService& prefs, const std::string& key) {
    const std::string stored = prefs.GetString(key, "");
    if (stored.empty()) return {};
    try {
        return FromJsonText<std::vector<std::string>>(stored);
    } catch (const FormatError& error) {
        Log::Warning("The preference " + key + " can't be read: " + error.what());
        return {};
    }
}

void WriteStoredList(IPrefsService& prefs, const std::string& key, const std::vector<std::string>& texts) {
    prefs.SetString(key, ToJsonText(texts));
}

}  // namespace Tambrel
