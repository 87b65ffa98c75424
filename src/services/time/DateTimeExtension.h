#pragma once
#include "engine/core/DateTime.h"

namespace Tambrel::DateTimeExtension {

inline Engine::DateTime FromUnixTimestamp(int64_t seconds) { return Engine::DateTime::FromUnixSeconds(seconds); }
inline Engine::DateTime EpochTime() { return FromUnixTimestamp(0); }

// Whole seconds from the epoch on, or back to it.
inline int64_t ToUnixTimestamp(const Engine::DateTime& time) {
    return (time.ToUniversal() - EpochTime()) / std::chrono::seconds(1);
}

}  // namespace Tambrel::DateTimeExtension
