/*
 * Converts times between ticks since year 1, Unix seconds, one packed number and text. The ticks
 * hold what calendar and clock show, so the instant of a local time has to be worked out from the
 * system's time zone whenever it is needed. LocalFromInstant leads from an instant to the local
 * clock and InstantOfLocal leads back; the conversions, the stored form and the text form rest on
 * these two.
 */
#include "engine/core/DateTime.h"

#include <cstdio>
#include <ctime>

namespace Engine {

using namespace std::chrono;

namespace {

// Chrono's calendar counts from 1970, where year 1 lies at a negative time; negated, that is the
// distance between both starts. Adding it to a Unix time gives ticks, and subtracting it leads
// back.
constexpr TimeSpan unixEpoch = -sys_days(year(1) / 1 / 1).time_since_epoch();
// The first tick after year 9999, itself no longer allowed. It is about 3.2e18, which fits into
// the 62 bits that the kind leaves free, as they reach about 4.6e18.
constexpr TimeSpan end = sys_days(year(10000) / 1 / 1).time_since_epoch() + unixEpoch;
constexpr int64_t kindBits = 62;
constexpr int64_t ticksMask = (int64_t{1} << kindBits) - 1;

// How far the clocks here are ahead of universal time at that instant.
TimeSpan OffsetAt(TimeSpan universal) {
    // Rounds down before 1970 as well, where a plain cast would round towards zero and give a
    // later second.
    const time_t instant = floor<seconds>(universal - unixEpoch).count();
    tm local{};
    localtime_r(&instant, &local);
    return seconds(local.tm_gmtoff);
}

DateTime LocalFromInstant(TimeSpan universal) {
    return DateTime(universal + OffsetAt(universal), DateTime::Kind::Local);
}

// The clocks here may have stood at this time twice or never; then the offset of an hour around it decides.
TimeSpan InstantOfLocal(TimeSpan local) { return local - OffsetAt(local - OffsetAt(local)); }

}  // namespace

DateTime::DateTime(year_month_day day, TimeSpan time, Kind kind)
    : ticks(sys_days(day).time_since_epoch() + unixEpoch + time), kind(kind) {}

DateTime DateTime::UtcNow() {
    return DateTime(floor<TimeSpan>(system_clock::now().time_since_epoch()) + unixEpoch, Kind::Universal);
}
DateTime DateTime::Now() { return UtcNow().ToLocal(); }

DateTime DateTime::FromUnixSeconds(int64_t unixSeconds) {
    return DateTime(seconds(unixSeconds) + unixEpoch, Kind::Universal);
}
int64_t DateTime::ToUnixSeconds() const { return floor<seconds>(ToUniversal().ticks - unixEpoch).count(); }

year_month_day DateTime::Day() const { return sys_days(floor<days>(ticks - unixEpoch)); }
// Ticks begin at a midnight, so what exceeds whole days is the time of day.
TimeSpan DateTime::TimeOfDay() const { return ticks - floor<days>(ticks); }

DateTime DateTime::ToUniversal() const {
    return kind == Kind::Universal ? *this : DateTime(InstantOfLocal(ticks), Kind::Universal);
}
DateTime DateTime::ToLocal() const { return kind == Kind::Local ? *this : LocalFromInstant(ticks); }

int64_t DateTime::ToStored() const {
    const int64_t count = kind == Kind::Local ? InstantOfLocal(ticks).count() : ticks.count();
    // The instant of a local time early on the first day can be negative: 01:00 with an offset of
    // two hours is one hour before year 1. The mask turns it into a count just below 2^62, which
    // FromStored recognises.
    return static_cast<int64_t>((static_cast<uint64_t>(kind) << kindBits) | static_cast<uint64_t>(count & ticksMask));
}

std::optional<DateTime> DateTime::FromStored(int64_t stored) {
    const auto kind = static_cast<uint64_t>(stored) >> kindBits;
    int64_t count = stored & ticksMask;
    // Two bits can also hold 3, which is read as local just like 2.
    const bool isLocal = kind >= 2;
    // As an instant, the first day of all may lie before year 1; it was wrapped around.
    if (isLocal && count > ticksMask - TimeSpan(days(1)).count()) count -= ticksMask + 1;
    if (count >= end.count()) return std::nullopt;
    const TimeSpan ticks(count);
    const DateTime time = isLocal ? LocalFromInstant(ticks) : DateTime(ticks, static_cast<Kind>(kind));
    // The step to local time can carry an instant over either end of the calendar, so the result
    // is checked once more.
    return time.ticks >= TimeSpan() && time.ticks < end ? std::optional(time) : std::nullopt;
}

std::string DateTime::ToText() const {
    const year_month_day day = Day();
    const hh_mm_ss time(TimeOfDay());
    char text[64];
    int length = std::snprintf(text, sizeof text, "%04d-%02u-%02uT%02d:%02d:%02d", static_cast<int>(day.year()),
                               static_cast<unsigned>(day.month()), static_cast<unsigned>(day.day()),
                               static_cast<int>(time.hours().count()), static_cast<int>(time.minutes().count()),
                               static_cast<int>(time.seconds().count()));
    std::string result(text, static_cast<size_t>(length));
    // Seven digits show single ticks, and zeros at the end are dropped: 5,000,000 ticks become
    // ".5". As the fraction isn't 0, that loop stops at some digit.
    if (const int64_t fraction = time.subseconds().count()) {
        length = std::snprintf(text, sizeof text, ".%07lld", static_cast<long long>(fraction));
        while (text[length - 1] == '0') --length;
        result.append(text, static_cast<size_t>(length));
    }
    if (kind == Kind::Universal) return result + "Z";
    if (kind == Kind::Unspecified) return result;
    // The offset is what the clock shows minus the instant. The sign is written on its own and
    // both parts without one, so -210 minutes become "-03:30".
    const auto offset = duration_cast<minutes>(ticks - InstantOfLocal(ticks)).count();
    std::snprintf(text, sizeof text, "%c%02d:%02d", offset < 0 ? '-' : '+', static_cast<int>(std::abs(offset) / 60),
                  static_cast<int>(std::abs(offset) % 60));
    return result + text;
}

std::optional<DateTime> DateTime::Parse(std::string_view text) {
    // Takes a sign or digits from the front of the text.
    const auto accept = [&](char wanted) {
        if (!text.starts_with(wanted)) return false;
        text.remove_prefix(1);
        return true;
    };
    const auto number = [&](size_t digits) -> std::optional<int> {
        if (text.size() < digits) return std::nullopt;
        int result = 0;
        for (const char digit : text.substr(0, digits)) {
            if (digit < '0' || digit > '9') return std::nullopt;
            result = result * 10 + (digit - '0');
        }
        text.remove_prefix(digits);
        return result;
    };

    // Both helpers take from the front and leave the text alone when they fail, so the order of
    // these calls is the order of the format.
    const auto years = number(4);
    const auto months = accept('-') ? number(2) : std::nullopt;
    const auto monthDays = accept('-') ? number(2) : std::nullopt;
    if (!years || !months || !monthDays) return std::nullopt;
    const year_month_day day(year(*years), month(static_cast<unsigned>(*months)),
                             std::chrono::day(static_cast<unsigned>(*monthDays)));
    // Turns down days such as 2023-02-29, and year 0, which chrono knows but which lies before the
    // first tick.
    if (!day.ok() || *years < 1) return std::nullopt;
    if (text.empty()) return DateTime(day);
    if (!accept('T') && !accept(' ')) return std::nullopt;

    // Larger than any hour, minute or second allowed, so a part that can't be read fails the range
    // check below. Seconds may be left out, as in "08:15", but "08:15:" is refused.
    constexpr int unreadable = 99;
    const int hour = number(2).value_or(unreadable);
    const int minute = accept(':') ? number(2).value_or(unreadable) : unreadable;
    const int second = accept(':') ? number(2).value_or(unreadable) : 0;
    if (hour > 23 || minute > 59 || second > 59) return std::nullopt;
    TimeSpan time = hours(hour) + minutes(minute) + seconds(second);
    if (accept('.')) {
        // Starts as the ticks of a second and shrinks tenfold with each digit: ".25" adds
        // 2,000,000 and 500,000. From the eighth digit on it is 0, so further digits are read but
        // add nothing. If it is unchanged, no digit followed the point.
        int64_t worth = TimeSpan::period::den;
        while (const auto digit = number(1)) time += TimeSpan(*digit * (worth /= 10));
        if (worth == TimeSpan::period::den) return std::nullopt;
    }
    if (text.empty()) return DateTime(day, time);
    if (accept('Z')) return text.empty() ? std::optional(DateTime(day, time, Kind::Universal)) : std::nullopt;

    const bool isBehind = accept('-');
    if (!isBehind && !accept('+')) return std::nullopt;
    const auto offsetHours = number(2);
    // The colon may be missing: "+05:30" and "+0530" are the same.
    accept(':');
    const auto offsetMinutes = number(2);
    if (!offsetHours || !offsetMinutes || !text.empty()) return std::nullopt;
    const TimeSpan offset = hours(*offsetHours) + minutes(*offsetMinutes);
    // An offset ahead of universal time is taken away: 08:15+02:00 is the instant 06:15. The
    // result then shows the clock of this device, so the offset in the text isn't kept.
    return LocalFromInstant(DateTime(day, time).ticks + (isBehind ? offset : -offset));
}

}  // namespace Engine
