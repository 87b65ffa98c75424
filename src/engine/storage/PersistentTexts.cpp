#include "engine/storage/PersistentTexts.h"

#include "engine/storage/Files.h"
#include "engine/storage/KeyValueFile.h"

#include <atomic>

namespace Engine {

static std::atomic<bool> isAvailable = true;

// Used a few times a run, so nothing stays open or in memory.
static KeyValueFile Open() { return KeyValueFile(Files::PersistentFolder() + "/persistent_storage", true); }

std::string PersistentTexts::Get(const std::string& key) {
    if (!isAvailable) return {};
    const auto entries = Open().ReadAll();
    const auto entry = entries.find(key);
    const auto* text = entry == entries.end() ? nullptr : std::get_if<std::string>(&entry->second);
    return text ? *text : std::string();
}

bool PersistentTexts::Set(const std::string& key, const std::string& text) {
    return isAvailable && Open().Write({{key, text}});
}
bool PersistentTexts::Remove(const std::string& key) { return isAvailable && Open().Write({{key, std::nullopt}}); }

void PersistentTexts::SetAvailable(bool available) { isAvailable = available; }

}  // namespace Engine
