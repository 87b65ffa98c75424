#pragma once
#include <string>

namespace Engine {

// Texts by key in a file of their own, apart from the preferences: for the few that must outlast everything, such as
// who this installation is. A change is on the disk when its call returns true.
class PersistentTexts {
public:
    static std::string Get(const std::string& key);  // empty when there is none
    static bool Set(const std::string& key, const std::string& text);
    static bool Remove(const std::string& key);

    // Tests see what happens on a phone that doesn't give access: nothing is found, and changes fail.
    static void SetAvailable(bool available);
};

}  // namespace Engine
