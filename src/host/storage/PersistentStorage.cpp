/*
 * Wraps the engine's persistent texts with a log line for each call, which names the key and
 * leaves out the value.
 */
#include "host/storage/PersistentStorage.h"

#include "engine/storage/PersistentTexts.h"
#include "framework/diagnostics/CustomDebug.h"

using Engine::PersistentTexts;
using Tambrel::CustomDebug;

namespace Host {

namespace {

// Values stay out of the log.
bool LogStorageChange(const std::string& operation, const std::string& key, bool result) {
    // Setting key "a" with success logs "Persistent Storage: Set with result True for key a".
    CustomDebug::Log("Persistent Storage: " + operation + " with result " + (result ? "True" : "False") + " for key " +
                     key);
    return result;
}

}  // namespace

bool PersistentStorage::Set(const std::string& key, const std::string& value) {
    // The argument is evaluated first, so the line is logged after the change and with its real
    // result.
    return LogStorageChange("Set", key, PersistentTexts::Set(key, value));
}

bool PersistentStorage::Remove(const std::string& key) {
    return LogStorageChange("Remove", key, PersistentTexts::Remove(key));
}

std::string PersistentStorage::Get(const std::string& key) {
    CustomDebug::Log("Persistent Storage: Get  for key " + key);
    try {
        return PersistentTexts::Get(key);
    } catch (const std::exception&) {
        // A failed read looks just like a missing key to the caller; only the line above is
        // logged.
        return {};
    }
}

}  // namespace Host
