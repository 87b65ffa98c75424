/*
 * Builds the events that games have in common, about ads, sessions, levels, currency and unlocked
 * content, and passes them to AnalyticsManager. SendSessionStart sets the session id that many
 * later events carry; until then it is empty. Some methods keep running totals in DataStateService
 * and use them to decide whether an event is due or what count it has. These totals grow even
 * while there is no manager to take the event.
 */
#include "analytics/events/CommonEvents.h"

#include "analytics/events/AnalyticsManager.h"
#include "engine/core/DateTime.h"
#include "engine/core/Run.h"
#include "framework/json/LiteJson.h"
#include "framework/state/DataStateService.h"

#include <algorithm>
#include <charconv>
#include <mutex>

using namespace Engine;
using namespace Tambrel;
using std::to_string;

namespace Analytics {

namespace {

// The last number must be the largest, because SendMatchesCount counts its regular steps from
// there.
constexpr int levelsToSend[] = {1, 3, 7, 10, 15, 20};

// A session ends on the thread that hears of the background.
struct CurrentSession {
    std::mutex mutex;
    std::string sessionId;
};
PerRun<CurrentSession> currentSession;

// Returns a copy made under the lock, so the caller can go on using it while another thread starts
// a session.
std::string SessionId() {
    std::lock_guard lock(currentSession->mutex);
    return currentSession->sessionId;
}

// Uses the current time in milliseconds since year 1 as the id, written without an exponent and
// with 17 decimals. That is 14 digits, the point and 17 more, 32 characters, so the buffer has
// room. std::to_chars adds no terminating zero, so the string is made from the start and end
// pointers.
std::string NewSessionId() {
    const std::chrono::duration<double, std::milli> sinceYear1 = DateTime::Now().SinceYear1();
    char text[64];
    return {text, std::to_chars(text, text + sizeof text, sinceYear1.count(), std::chars_format::fixed, 17).ptr};
}

// Tells apart events that are otherwise alike. Time zones don't shift milliseconds.
std::string EventId() { return to_string(DateTime::UtcNow().SinceYear1() / std::chrono::milliseconds(1) % 1000); }
// Taken when the event is reported. An event that waits in a cache keeps this time, however late
// it is delivered.
std::string SendTime() { return DateTime::UtcNow().ToText(); }

// An event reported before the manager exists is lost, because the caches that could hold it
// belong to the manager.
void Report(const std::string& eventName, const EventParameters& parameters) {
    if (IAnalyticsManager* manager = AnalyticsManager::Instance()) manager->SendEvent(eventName, parameters);
}

// Takes the parameters by value, because it completes its own copy with the session, the level and
// the optional parameters. An empty level id is left out instead of being sent as empty text.
void ReportOfLevel(const std::string& eventName, EventParameters parameters, const std::string& levelId,
                   const EventParameters& optionalParameters = {}) {
    parameters["session_id"] = SessionId();
    if (!levelId.empty()) parameters["level_id"] = levelId;
    for (const auto& [key, value] : optionalParameters) {
        // An optional parameter may not replace one that is already set. With "session_id" among
        // them the call throws and nothing is sent; "level_id" clashes only if a level id was
        // given as well.
        if (parameters.Contains(key))
            throw ArgumentError(eventName + " has " + key + " already.", "optionalParameters");
        parameters[key] = value;
    }
    Report(eventName, parameters);
}

// The new total, which stops at the ends of its range.
int AddToCounter(const std::string& path, int amount) {
    auto& state = DataStateService::Instance();
    using Range = std::numeric_limits<int>;
    // The sum is formed in 64 bits, where two int values can't overflow, and then limited:
    // 2147483647 + 1 stays 2147483647 instead of turning negative.
    const auto total =
        static_cast<int>(std::clamp<int64_t>(int64_t{state.Get(path, 0)} + amount, Range::min(), Range::max()));
    state.Set(path, total);
    return total;
}

// Counts each ad but reports only the first and then each full chunk. If a chunk were 10 ads,
// events would go out at 1, 10, 20 and so on.
void CountShownAd(const std::string& path, const std::string& eventName) {
    const int count = AddToCounter(path, 1);
    if (count == 1 || count % CommonEvents::AdsChunkSize == 0) Report(eventName, {{"count", to_string(count)}});
}

// Adds the amount to the total and reports when more full chunks are reached than before. If a
// chunk were 100, going from 90 to 250 would send one event with the amount 200, not one for each
// chunk and not the exact total.
void CountSoftCurrency(const std::string& eventName, int amount) {
    const std::string totalPath = "analytics." + eventName, chunksPath = totalPath + "_chunks";
    const int chunks = AddToCounter(totalPath, amount) / CommonEvents::SoftCurrencyChunkSize;
    // The stored number is the highest reported so far. If a negative amount lowers the total,
    // climbing back over the same chunks reports nothing again.
    if (chunks <= DataStateService::Instance().Get(chunksPath, 0)) return;
    DataStateService::Instance().Set(chunksPath, chunks);
    Report(eventName, {{"amount", to_string(chunks * CommonEvents::SoftCurrencyChunkSize)}});
}

using Impression = Dictionary<std::string, std::optional<std::string>>;

// Gives nothing for text that can't be read, so that bad ad data doesn't stop the report. The
// values are optional because a member may be null.
std::optional<Impression> ReadImpression(const std::string& impressionJsonData) {
    try {
        return LiteJson::Deserialize<Impression>(impressionJsonData);
    } catch (const Error&) {
        return std::nullopt;
    }
}

}  // namespace

// The event name is put together from the arguments: "a" and "b" give "a_b_request". The caller's
// ad_counter is also sent with the answer, the show and the availability check, but not with the
// click and the expiry.
void CommonEvents::SendAdRequest(Text serviceName, Text adModule, Text adIdentifier, int adCounter) {
    Report(serviceName + "_" + adModule + "_request", {{"unit_id", adIdentifier},
                                                       {"session_id", SessionId()},
                                                       {"ad_counter", to_string(adCounter)},
                                                       {"eventId", EventId()}});
}

void CommonEvents::SendAdRespond(Text serviceName, Text adModule, int delay, Text responseResultType,
                                 Text errorDescription, Text adIdentifier, int adCounter) {
    // The event id is taken anew for each event, so it can't be used to match an answer to its
    // request.
    const EventParameters parameters = {
        {"delay", to_string(delay)},    {"unit_id", adIdentifier},
        {"status", responseResultType}, {"error_description", errorDescription},
        {"session_id", SessionId()},    {"ad_counter", to_string(adCounter)},
        {"eventId", EventId()},
    };
    Report(serviceName + "_" + adModule + "_answer", parameters);
}

void CommonEvents::SendAdShow(Text serviceName, Text adModule, Text responseResultType, int delay,
                              Text errorDescription, Text adIdentifier, Text placement, int adCounter) {
    const EventParameters parameters = {
        {"delay", to_string(delay)},
        {"placement", placement},
        {"unit_id", adIdentifier},
        {"status", responseResultType},
        {"error_description", errorDescription},
        {"send_time", SendTime()},
        {"session_id", SessionId()},
        {"ad_counter", to_string(adCounter)},
        {"eventId", EventId()},
    };
    Report(serviceName + "_" + adModule + "_show", parameters);
}

void CommonEvents::SendAdClick(Text serviceName, Text adModule, Text adIdentifier, Text placement) {
    Report(serviceName + "_" + adModule + "_click",
           {{"placement", placement}, {"unit_id", adIdentifier}, {"session_id", SessionId()}});
}

void CommonEvents::SendAdExpire(Text serviceName, Text adModule, int delay, Text adIdentifier) {
    Report(serviceName + "_" + adModule + "_expire",
           {{"unit_id", adIdentifier}, {"delay", to_string(delay)}, {"session_id", SessionId()}});
}

void CommonEvents::SendAdAvailabilityCheck(Text serviceName, Text adModule, bool status, Text placement,
                                           Text errorDescription, int adCounter) {
    // The status is sent as the words "True" and "False" with capitals, so a receiver must compare
    // it in that form.
    const EventParameters parameters = {
        {"ad_availability_status", status ? "True" : "False"},
        {"session_id", SessionId()},
        {"placement", placement},
        {"error_description", errorDescription},
        {"send_time", SendTime()},
        {"ad_counter", to_string(adCounter)},
        {"eventId", EventId()},
    };
    Report(serviceName + "_" + adModule + "_availability_check", parameters);
}

// Sends up to two reports: the impression with its raw data, and then a conversion event with
// single values picked from that data. The first goes out whatever the revenue is and whether or
// not the data can be read.
void CommonEvents::SendImpressionData(Text serviceName, Text impressionJsonData, Text adIdentifier, float revenue) {
    IAnalyticsManager* manager = AnalyticsManager::Instance();
    if (!manager) return;
    manager->SendImpressionEvent("af_" + serviceName + "_ilrd_revenue", impressionJsonData, adIdentifier, revenue,
                                 SessionId());
    // The range is tested for being met and then negated, so that NaN, for which each comparison
    // is false, is turned away as well. Revenues of 0 and 1 pass; 1.5 leaves only the impression.
    if (!(revenue >= 0 && revenue <= 1)) return;

    const std::optional<Impression> impression = ReadImpression(impressionJsonData);
    // Tells three cases apart: data that can't be read gives empty text, a member that is missing
    // or null gives a ConversionValue without content, and otherwise the member's text is used.
    const auto member = [&](const std::string& name) -> ConversionValue {
        if (!impression) return std::string();
        const std::optional<std::string>* value = impression->Find(name);
        return value && *value ? ConversionValue(**value) : ConversionValue();
    };
    // The revenue stays a number here and isn't turned into text. The currency is fixed and isn't
    // read from the impression.
    const ConversionParameters parameters = {
        {"ad_platform", serviceName},
        {"ad_source", member("network_name")},
        {"ad_unit_name", member("max_ad_unit_id")},
        {"ad_format", member("ad_format")},
        {"value", revenue},
        {"currency", "USD"},
        {"placement", member("placement")},
        {"network_placement", member("network_placement")},
        {"waterfall_info_name", member("waterfall_info_name")},
        {"waterfall_info_test_name", member("waterfall_info_test_name")},
    };
    manager->SendConversionEvent("ad_impression", parameters);
}

// Only rewarded videos and interstitials are counted; for another module nothing happens.
void CommonEvents::SendAdShowOptimizationEvent(AdModule adModule) {
    if (adModule == AdModule::RewardedVideo) SendRewardedVideoShow();
    if (adModule == AdModule::Interstitial) SendInterstitialShow();
}

// One shown ad moves two counters, its own and the one shared with rewarded videos. After two
// interstitials and one rewarded video they stand at 2, 1 and 3.
void CommonEvents::SendInterstitialShow() {
    CountShownAd("analytics.shown_interstitials", "interstitials_shown");
    SendInterstitialAndRewardedVideoShow();
}

void CommonEvents::SendRewardedVideoShow() {
    CountShownAd("analytics.shown_rewardedVideos", "rewarded_shown");
    SendInterstitialAndRewardedVideoShow();
}

// Both methods above call this one already. Calling it for the same ad again would count that ad
// twice in the shared total.
void CommonEvents::SendInterstitialAndRewardedVideoShow() {
    CountShownAd("analytics.shown_interstitials_and_rewarded_videos", "interstitials_and_rewarded_shown");
}

void CommonEvents::SendSessionStart() {
    const std::string sessionId = NewSessionId();
    {
        // The lock is released before the report, because sending can run code that asks for the
        // session id, and the mutex isn't recursive.
        std::lock_guard lock(currentSession->mutex);
        currentSession->sessionId = sessionId;
    }
    // Uses the local id, so a session started by another thread in the meantime can't change what
    // this event carries.
    Report("session_start", {{"session_id", sessionId}});
}

// The id isn't cleared here, so events between this call and the next session start still carry
// the id of the finished session.
void CommonEvents::SendSessionFinish(int sessionLengthInSeconds) {
    Report("session_finish", {{"time", to_string(sessionLengthInSeconds)}, {"session_id", SessionId()}});
}

void CommonEvents::SendPlaytime(int minutes) { Report("playtime", {{"count", to_string(minutes)}}); }

void CommonEvents::SendLevelStart(int levelNumber, Text levelId, const EventParameters& optionalParameters) {
    ReportOfLevel("level_start", {{"level_number", to_string(levelNumber)}}, levelId, optionalParameters);
}

// The optional parameters must not contain level_number, time, status or session_id, since
// ReportOfLevel throws on a key that is set twice.
void CommonEvents::SendLevelFinish(int levelNumber, int levelTimeInSeconds, LevelResult levelResult, Text levelId,
                                   const EventParameters& optionalParameters) {
    const EventParameters parameters = {{"level_number", to_string(levelNumber)},
                                        {"time", to_string(levelTimeInSeconds)},
                                        {"status", NameOf(levelResult)}};
    ReportOfLevel("level_finish", parameters, levelId, optionalParameters);
}

// Reports only chosen numbers: those in levelsToSend, and beyond the last of them, 20, one for
// each LevelsStep up to and including MaxLevelToSend. If the step were 10, then 30 and 40 would be
// sent and 35 not.
void CommonEvents::SendMatchesCount(int levelNumber) {
    constexpr int last = std::end(levelsToSend)[-1];
    // The comparison with the last listed number keeps smaller ones out, which could also be a
    // multiple of the step away: 10 - 20 is -10, and its remainder by 10 is 0.
    const bool isLaterStep =
        levelNumber > last && levelNumber <= MaxLevelToSend && (levelNumber - last) % LevelsStep == 0;
    if (isLaterStep || std::ranges::count(levelsToSend, levelNumber)) {
        Report("matches_count", {{"count", to_string(levelNumber)}});
    }
}

void CommonEvents::SendSubLevelStart(int levelNumber, int subLevelNumber, Text levelId) {
    ReportOfLevel("sublevel_start",
                  {{"sublevel_number", to_string(subLevelNumber)}, {"level_number", to_string(levelNumber)}}, levelId);
}

// The time and result of the match go under the same keys as those of a whole level, so only the
// event name and sublevel_number tell the two apart.
void CommonEvents::SendSubLevelFinish(int levelNumber, int subLevelNumber, int matchTimeInSeconds,
                                      LevelResult matchResult, Text levelId) {
    const EventParameters parameters = {
        {"sublevel_number", to_string(subLevelNumber)},
        {"time", to_string(matchTimeInSeconds)},
        {"status", NameOf(matchResult)},
        {"level_number", to_string(levelNumber)},
    };
    ReportOfLevel("sublevel_finish", parameters, levelId);
}

// Earned and spent currency have separate totals, so spending never lowers what was earned. The
// spent amount has to be positive as well, or its total would not reach a new chunk.
void CommonEvents::SendEarnedSoftCurrency(int amount) { CountSoftCurrency("earned_soft_currency", amount); }
void CommonEvents::SendSpentSoftCurrency(int amount) { CountSoftCurrency("spent_soft_currency", amount); }

// Unlike ads and currency, each unlocking is reported, with the new total as its count.
void CommonEvents::SendSkinUnlocking() {
    Report("skins_unlocked", {{"count", to_string(AddToCounter("analytics.unlocked_skins", 1))}});
}

void CommonEvents::SendMiniGameUnlock() {
    Report("mini_games_unlocked", {{"count", to_string(AddToCounter("analytics.unlocked_mini_games", 1))}});
}

// Adds the session id itself, because it goes straight to Report and not through ReportOfLevel.
void CommonEvents::SendUnlockContent(int levelNumber, UnlockType unlockType, Text contentCategory, Text contentName) {
    const EventParameters parameters = {
        {"level_number", to_string(levelNumber)},
        {"unlock_type", NameOf(unlockType)},
        {"category", contentCategory},
        {"name", contentName},
        {"session_id", SessionId()},
    };
    Report("unlock_content", parameters);
}

}  // namespace Analytics
