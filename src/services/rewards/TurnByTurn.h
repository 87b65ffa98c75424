#pragma once
#include "services/prefs/IPrefsService.h"

#include <vector>

namespace Tambrel {

// Walks a list in a circle until `take` gives something, and remembers for the player where to go on next time.
// Nothing when the whole circle has nothing to give.
template <class T, class Take>
auto NextInTurn(IPrefsService& prefs, const std::string& key, const std::vector<T>& list, const Take& take) {
    decltype(take(list.front())) found{};
    if (list.empty()) return found;

    // Unsigned, so that a damaged place still leads into the list.
    const size_t start = static_cast<unsigned>(prefs.GetInt(key, 0)) % list.size();
    size_t place = start;
    do {
        found = take(list[place]);
        place = (place + 1) % list.size();
    } while (!found && place != start);
    prefs.SetInt(key, static_cast<int>(place));
    return found;
}

}  // namespace Tambrel
