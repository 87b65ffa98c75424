#pragma once
#include "engine/core/DateTime.h"

namespace Tambrel::DateTimeExtension {

inline Engine::DateTime FromUnixTimestamp(int64_t seconds) { return Engine::DateTime::FromUnixSeconds(seconds); }
inline int64_t ToUnixTimestamp(const Engine::DateTime& time) { return time.ToUnixSeconds(); }
inline Engine::DateTime EpochTime() { return FromUnixTimestamp(0); }

}  // namespace Tambrel::DateTimeExtension
