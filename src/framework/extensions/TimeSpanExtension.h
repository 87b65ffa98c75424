#pragma once
#include "engine/core/DateTime.h"

// Texts for timers. The examples are for a day, 2 hours, 3 minutes and 4 seconds.
namespace Tambrel::TimeSpanExtension {

// These stay at zero once the time is over.
std::string ToHHMMSS(Engine::TimeSpan span);  // 02:03:04
std::string ToHHMM(Engine::TimeSpan span);    // 02:03
std::string ToMMSS(Engine::TimeSpan span);    // 03:04

// In these, each part of a negative span has its sign.
std::string ToTimerString(Engine::TimeSpan span);      // 123:04
std::string ToShortTimeString(Engine::TimeSpan span);  // 26:03:04

}  // namespace Tambrel::TimeSpanExtension
