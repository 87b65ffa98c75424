#pragma once
#include "framework/contracts/Advertising.h"
#include "framework/contracts/Analytics.h"

namespace Analytics {

ENGINE_ENUM(LevelResult, int, Complete = 0, Fail = 1, Exit = 2, Reload = 3, Skip = 4)
ENGINE_ENUM(UnlockType, int, Free = 0, InApp = 1, Ads = 2, Progress = 3, Roulette = 4, DailyGift = 5, Other = 6)

// The events that every game reports, under the names and with the parameters that the maker's dashboards know.
// Those that count something belong to the main thread. Without an analytics manager nothing is sent.
class CommonEvents {
public:
    using Text = const std::string&;

    static constexpr int LevelsStep = 10, MaxLevelToSend = 200;
    static constexpr int AdsChunkSize = 5, SoftCurrencyChunkSize = 1000;

    // The way of an ad. `adModule` is its format as a word, "video"; delays are milliseconds.
    static void SendAdRequest(Text serviceName, Text adModule, Text adIdentifier, int adCounter);
    static void SendAdRespond(Text serviceName, Text adModule, int delay, Text responseResultType,
                              Text errorDescription, Text adIdentifier, int adCounter);
    static void SendAdShow(Text serviceName, Text adModule, Text responseResultType, int delay, Text errorDescription,
                           Text adIdentifier, Text placement, int adCounter);
    static void SendAdClick(Text serviceName, Text adModule, Text adIdentifier, Text placement);
    static void SendAdExpire(Text serviceName, Text adModule, int delay, Text adIdentifier);
    static void SendAdAvailabilityCheck(Text serviceName, Text adModule, bool status, Text placement,
                                        Text errorDescription, int adCounter);
    // What an ad earned, in US dollars. A believable amount is also reported as a conversion.
    static void SendImpressionData(Text serviceName, Text impressionJsonData, Text adIdentifier, float revenue);

    // These count the ads that were shown, and report the first and every fifth.
    static void SendAdShowOptimizationEvent(Tambrel::AdModule adModule);
    static void SendInterstitialShow();
    static void SendRewardedVideoShow();
    static void SendInterstitialAndRewardedVideoShow();

    static void SendSessionStart();  // later events carry the id of this session
    static void SendSessionFinish(int sessionLengthInSeconds);
    static void SendPlaytime(int minutes);

    // An optional parameter that the event has already is an error.
    static void SendLevelStart(int levelNumber, Text levelId = {},
                               const Tambrel::EventParameters& optionalParameters = {});
    static void SendLevelFinish(int levelNumber, int levelTimeInSeconds, LevelResult levelResult, Text levelId = {},
                                const Tambrel::EventParameters& optionalParameters = {});
    static void SendMatchesCount(int levelNumber);  // only at milestones
    static void SendSubLevelStart(int levelNumber, int subLevelNumber, Text levelId = {});
    static void SendSubLevelFinish(int levelNumber, int subLevelNumber, int matchTimeInSeconds, LevelResult matchResult,
                                   Text levelId = {});

    // These add up, and report each new thousand.
    static void SendEarnedSoftCurrency(int amount);
    static void SendSpentSoftCurrency(int amount);

    static void SendSkinUnlocking();
    static void SendMiniGameUnlock();
    [[deprecated]] static void SendUnlockContent(int levelNumber, UnlockType unlockType, Text contentCategory,
                                                 Text contentName);
};

}  // namespace Analytics
