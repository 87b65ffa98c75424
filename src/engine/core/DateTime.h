#pragma once
#include <chrono>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace Engine {

// 100 nanoseconds are one tick.
using TimeSpan = std::chrono::duration<int64_t, std::ratio<1, 10'000'000>>;

// What a clock shows of a span. All parts are negative when the span is.
struct TimeParts {
    constexpr explicit TimeParts(TimeSpan span)
        : days(span / std::chrono::days(1)),
          hours(static_cast<int>(span / std::chrono::hours(1) % 24)),
          minutes(static_cast<int>(span / std::chrono::minutes(1) % 60)),
          seconds(static_cast<int>(span / std::chrono::seconds(1) % 60)) {}

    int64_t days;
    int hours, minutes, seconds;
};

// A day and time of the calendar, and whether it is meant everywhere or where the player is.
// Two are equal, earlier or later by what the calendar and clock show, whatever their kind.
class DateTime {
public:
    enum class Kind { Unspecified = 0, Universal = 1, Local = 2 };

    constexpr DateTime() = default;  // 0001-01-01 00:00
    constexpr explicit DateTime(TimeSpan sinceYear1, Kind kind = Kind::Unspecified) : ticks(sinceYear1), kind(kind) {}
    DateTime(std::chrono::year_month_day day, TimeSpan time = {}, Kind kind = Kind::Unspecified);

    static DateTime UtcNow();
    static DateTime Now();
    static DateTime FromUnixSeconds(int64_t seconds);
    int64_t ToUnixSeconds() const;  // of the universal time, rounded down

    constexpr TimeSpan SinceYear1() const { return ticks; }
    constexpr Kind GetKind() const { return kind; }
    std::chrono::year_month_day Day() const;
    TimeSpan TimeOfDay() const;

    // Unspecified times are taken for those of the other kind.
    DateTime ToUniversal() const;
    DateTime ToLocal() const;

    // One number with the kind in its two top bits. A local time is stored as its instant, so it reads right in another
    // time zone. Nothing when the number is no date.
    int64_t ToStored() const;
    static std::optional<DateTime> FromStored(int64_t stored);

    // ISO 8601: "2024-02-29T08:15:00.5Z", with the offset for local times and without either for unspecified ones.
    std::string ToText() const;
    static std::optional<DateTime> Parse(std::string_view text);

    constexpr auto operator<=>(const DateTime& other) const { return ticks.count() <=> other.ticks.count(); }
    constexpr bool operator==(const DateTime& other) const { return ticks == other.ticks; }
    constexpr DateTime operator+(TimeSpan span) const { return DateTime(ticks + span, kind); }
    constexpr DateTime operator-(TimeSpan span) const { return DateTime(ticks - span, kind); }
    constexpr TimeSpan operator-(const DateTime& other) const { return ticks - other.ticks; }

private:
    TimeSpan ticks{};
    Kind kind = Kind::Unspecified;
};

}  // namespace Engine
