/*
 * Splits a span into its parts and writes them with colons, padding with zeros to two digits
 * except for the leading hours of ToShortTimeString. A unit larger than those written is dropped,
 * unless the function adds it to the next smaller one.
 */
#include "framework/extensions/TimeSpanExtension.h"

#include "engine/text/Format.h"

using namespace Engine;

namespace Tambrel::TimeSpanExtension {

namespace {

TimeParts PartsLeft(TimeSpan span) { return TimeParts(std::max(span, TimeSpan::zero())); }

}  // namespace

std::string ToHHMMSS(TimeSpan span) {
    const TimeParts left = PartsLeft(span);
    return Format("{0:D2}:{1:D2}:{2:D2}", left.hours, left.minutes, left.seconds);
}

std::string ToHHMM(TimeSpan span) {
    const TimeParts left = PartsLeft(span);
    return Format("{0:D2}:{1:D2}", left.hours, left.minutes);
}

std::string ToMMSS(TimeSpan span) {
    const TimeParts left = PartsLeft(span);
    return Format("{0:D2}:{1:D2}", left.minutes, left.seconds);
}

std::string ToTimerString(TimeSpan span) {
    const TimeParts parts(span);
    // Hours go into the minutes, 2 * 60 + 3 = 123, but days are left out.
    return Format("{0:D2}:{1:D2}", parts.hours * 60 + parts.minutes, parts.seconds);
}

std::string ToShortTimeString(TimeSpan span) {
    const TimeParts parts(span);
    return Format("{0}:{1:D2}:{2:D2}", parts.days * 24 + parts.hours, parts.minutes, parts.seconds);
}

}  // namespace Tambrel::TimeSpanExtension
