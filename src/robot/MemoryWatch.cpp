#include "robot/MemoryWatch.h"

#include "engine/loop/Time.h"

#include <algorithm>

namespace Tambrel {

using namespace Engine;

void MemoryWatch::Look() {
    constexpr double seconds = 0.25;
    if (Time::SinceLaunch() < next) return;
    next = Time::SinceLaunch() + seconds;
    AssetMemory now = AssetMemory::Now();
    size_t fair = 0;
    for (const auto& [name, bytes] : now.assets) {
        if (name.find("Fair/") != std::string::npos) fair += bytes;
    }
    mostOfTheFair = std::max(mostOfTheFair, fair);
    mostOfTheRest = std::max(mostOfTheRest, now.bytes - fair);
    if (now.bytes > most.bytes) most = std::move(now);
}

}  // namespace Tambrel
