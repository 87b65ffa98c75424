/*
 * Defines what the game and its Play Games back end agree on: plain records for what the plug-in
 * reports, and abstract interfaces that add to the engine's social ones. The records keep raw
 * numbers and convert times only when asked. Scores, achievements and users stay usable through
 * the engine's own interfaces, while the cloud progress has an interface of its own, with events
 * that report how loading and saving went.
 */
#pragma once
#include "engine/describe/Class.h"
#include "engine/social/Social.h"

namespace Tambrel {

// Sign-in, achievements, leaderboards and saved games with Play Games. The numbers are the plug-in's.

ENGINE_ENUM(AchievementState, int, Unlocked = 0, Revealed = 1, Hidden = 2)
ENGINE_ENUM(AchievementType, int, Standart = 0, Incremental = 1)
ENGINE_ENUM(GooglePermission, int, Profile = 0, DriveAppFolder = 1, GamesLite = 2)
ENGINE_ENUM(LeaderboardTimeSpan, int, Daily = 0, Weekly = 1, AllTime = 2)
ENGINE_ENUM(LeaderboardType, int, CurrentPlayer = 0, Centered = 1, Top = 2)

struct LeaderboardConfiguration {
    LeaderboardType leaderboardType = LeaderboardType::CurrentPlayer;
    // The engine's enumeration, not the plug-in's LeaderboardTimeSpan from above; the two are
    // distinct types.
    Engine::TimeScope timeScope = Engine::TimeScope::Today;
    int rowCount = 0;
};

// What the plug-in sends as JSON. Times are milliseconds since 1970.
struct NativeUserProfile {
    static void Describe(Engine::Describer<NativeUserProfile>& type);
    std::string ToString() const;

    // Describe lists these by name, so a field that is added here has to be added there as well to
    // take part in the JSON.
    std::string id, name, displayName, title, iconImageUri, hiResImageUri;
};

struct NativeAchievement {
    static void Describe(Engine::Describer<NativeAchievement>& type);
    Engine::DateTime LastReportedDate() const;
    std::string ToString() const;

    std::string id, name, description;
    int64_t xpValue = 0;
    // Unlocked is the value 0, so a record in which nothing has set the state reads as unlocked,
    // not as hidden.
    AchievementState state = AchievementState::Unlocked;
    AchievementType type = AchievementType::Standart;
    // LastReportedDate converts this. A value that was never set comes out as the start of 1970,
    // not as a missing date.
    int64_t lastUpdatedTimestamp = 0;
    // totalSteps starts at 0, so check it before dividing by it to get a share of the progress.
    int currentSteps = 0, totalSteps = 0;
    std::string revealedImageUri, unlockedImageUri;
};

struct NativeScore {
    static void Describe(Engine::Describer<NativeScore>& type);
    Engine::DateTime Date() const;
    std::string ToString() const;

    // The time needs 64 bits: an int of 32 bits would overflow after 2^31 milliseconds, about 25
    // days.
    int64_t score = 0, timestampMillis = 0;
    std::string displayScore, playerId;
    int64_t rank = 0;
};

class IGpgsSettings {
public:
    virtual ~IGpgsSettings() = default;
    virtual bool IsGpgsEnabled() const = 0;
    // Returned by reference, so the implementer has to keep the string; one that is built inside
    // the call would be gone when the caller reads it.
    virtual const std::string& AppId() const = 0;
    virtual const std::string& WebClientId() const = 0;
};

// The base is virtual so that a class which also inherits IUserProfile virtually by another route
// holds one profile, not two.
class IUserProfileGpgs : public virtual Engine::IUserProfile {};
class ILocalUserGpgs : public virtual IUserProfileGpgs, public Engine::ILocalUser {};
class IScoreGpgs : public Engine::IScore {};

class IAchievementGpgs : public Engine::IAchievement, public Engine::IAchievementDescription {
public:
    // Declared again so that a call through this interface finds a single function; if both bases
    // offer one of this name, the lookup would otherwise be ambiguous.
    std::string Id() const override = 0;
    bool Hidden() const override = 0;
    virtual bool IsIncremental() const = 0;
};

class ILeaderboardGpgs : public Engine::ILeaderboard {
public:
    // The enumeration must be written with its namespace, because inside this class the plain name
    // means the method.
    virtual Tambrel::LeaderboardType LeaderboardType() const = 0;
    virtual void SetLeaderboardType(Tambrel::LeaderboardType type) = 0;
    virtual void LoadLocalUserScore(Engine::SocialCallback callback) = 0;
};

class ISocialGpgs : public Engine::ISocialPlatform {
public:
    virtual bool IsRequestedAuthCode() const = 0;
    // For the scores and leaderboards that are asked for without one.
    virtual Tambrel::LeaderboardConfiguration LeaderboardConfiguration() const = 0;
    virtual void SetLeaderboardConfiguration(Tambrel::LeaderboardConfiguration configuration) = 0;

    virtual void Activate() = 0;
    virtual void SignOut() = 0;
    virtual std::string GetServerAuthCode() = 0;
    virtual bool HasPermission(GooglePermission permission) = 0;
    // The answer comes through the callback, while HasPermission answers on the spot. Work that
    // needs the permission belongs in the callback, not after this call.
    virtual void RequestPermission(GooglePermission permission, Engine::SocialCallback callback) = 0;

    using ISocialPlatform::LoadScores;
    // Takes explicitly what the stored configuration supplies otherwise. Without the using
    // declaration above, this overload would hide those of the base.
    virtual void LoadScores(const std::string& leaderboardID, LeaderboardType leaderboardType,
                            Engine::TimeScope timeScope, int rowCount,
                            Engine::SocialListCallback<Engine::IScore> callback) = 0;
};

// The player's progress in the cloud, as values by key.
class ISavedGamesGpgs {
public:
    virtual ~ISavedGamesGpgs() = default;

    // Whether it worked; raised on the plug-in's thread.
    Engine::Event<bool> OnProgressLoad, OnProgressSaved;

    virtual bool IsAuthenticated() const = 0;
    virtual bool IsLoaded() const = 0;
    virtual void Initialize() = 0;  // signs the player in, if need be

    // To change several values, leave shouldSaveImmediately false and call Save once at the end.
    virtual void SetBool(const std::string& key, bool value, bool shouldSaveImmediately = false) = 0;
    virtual void SetFloat(const std::string& key, float value, bool shouldSaveImmediately = false) = 0;
    virtual void SetDouble(const std::string& key, double value, bool shouldSaveImmediately = false) = 0;
    virtual void SetInt(const std::string& key, int value, bool shouldSaveImmediately = false) = 0;
    virtual void SetDateTime(const std::string& key, Engine::DateTime value, bool shouldSaveImmediately = false) = 0;
    // The setters have different names rather than being overloads: given a string literal, an
    // overloaded call would choose bool over std::string.
    virtual void SetString(const std::string& key, const std::string& value, bool shouldSaveImmediately = false) = 0;

    // Numbers, truths and dates are converted to what is asked for; where they can't be, that is an error.
    virtual bool GetBool(const std::string& key, bool fallback = false) const = 0;
    virtual float GetFloat(const std::string& key, float fallback = 0) const = 0;
    virtual double GetDouble(const std::string& key, double fallback = 0) const = 0;
    virtual int GetInt(const std::string& key, int fallback = 0) const = 0;
    virtual Engine::DateTime GetDateTime(const std::string& key, Engine::DateTime fallback = {}) const = 0;
    virtual std::string GetString(const std::string& key, const std::string& fallback = {}) const = 0;

    // Tells a missing key from a stored value that equals the fallback: GetInt gives 0 for both by
    // default.
    virtual bool HasKey(const std::string& key) const = 0;
    virtual void DeleteKey(const std::string& key) = 0;  // and saves
    virtual void DeleteAll() = 0;                        // and saves

    // These do nothing unless it is authenticated.
    virtual void Save() = 0;
    virtual void LoadGameProgress() = 0;
    virtual void DeleteGameProgress() = 0;
};

}  // namespace Tambrel
