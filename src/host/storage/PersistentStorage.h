#pragma once
#include <string>

namespace Host {

// Texts by key in a private file of the application, apart from the preferences: they are still there after a player
// has started afresh. For the main thread.
class PersistentStorage {
public:
    static constexpr const char* SharedPreferencesFileName = "persistent_storage";

    // True when the change is on the disk.
    static bool Set(const std::string& key, const std::string& value);
    static bool Remove(const std::string& key);
    static std::string Get(const std::string& key);  // empty when there is none
};

}  // namespace Host
