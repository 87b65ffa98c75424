#include "robot/MemoryWatch.h"

#include "engine/loop/Time.h"

namespace Tambrel {

using namespace Engine;

void MemoryWatch::Look() {
    constexpr double seconds = 0.25;
    if (Time::SinceLaunch() < next) return;
    next = Time::SinceLaunch() + seconds;
    AssetMemory now = AssetMemory::Now();
    if (now.bytes > most.bytes) most = std::move(now);
}

}  // namespace Tambrel
