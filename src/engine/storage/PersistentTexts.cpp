#include "engine/storage/PersistentTexts.h"

#include "engine/storage/Files.h"
#include "engine/storage/KeyValueFile.h"

#include <atomic>
#include <functional>
#include <mutex>

namespace Engine {

static std::atomic<bool> isAvailable = true;

static std::string File() { return Files::PersistentFolder() + "/persistent_storage"; }

// Whoever reads may put a damaged file aside, so nobody reads while another thread writes.
static std::mutex textsMutex;

// Used a few times a run, so nothing stays in memory.
static std::optional<KeyValueFile::Contents> ReadAll() {
    return isAvailable ? KeyValueFile::Read(File()) : std::nullopt;
}

static bool Change(const std::function<void(KeyValueFile::Contents& contents)>& edit) {
    const std::lock_guard lock(textsMutex);
    std::optional<KeyValueFile::Contents> contents = ReadAll();
    if (!contents) return false;
    edit(*contents);
    return KeyValueFile::Write(File(), KeyValueFile::ToBytes(*contents), true);
}

std::string PersistentTexts::Get(const std::string& key) {
    const std::lock_guard lock(textsMutex);
    const std::optional<KeyValueFile::Contents> contents = ReadAll();
    if (!contents) return {};
    const auto entry = contents->entries.find(key);
    const auto* text = entry == contents->entries.end() ? nullptr : std::get_if<std::string>(&entry->second);
    return text ? *text : std::string();
}

bool PersistentTexts::Set(const std::string& key, const std::string& text) {
    return Change([&](KeyValueFile::Contents& contents) { contents.entries[key] = text; });
}

bool PersistentTexts::Remove(const std::string& key) {
    return Change([&](KeyValueFile::Contents& contents) { contents.entries.erase(key); });
}

void PersistentTexts::SetAvailable(bool available) { isAvailable = available; }

}  // namespace Engine
