/*
 * Declares abstract interfaces, and one static holder for the platform in use. A caller takes the
 * platform from Social::Active, makes or loads achievements and leaderboards through it, and hears
 * the outcome in a callback. Signing in, loading friends, reporting progress or a score and
 * loading scores can be started from the object itself as well as from the platform. The only
 * state kept here is the weak pointer in Social.
 */
#pragma once
#include "engine/core/DateTime.h"
#include "engine/core/Event.h"

#include <memory>
#include <optional>
#include <string>
#include <vector>

namespace Engine {

class Picture;

// What every platform's service for players, achievements and leaderboards offers. Answers come later, and on whichever
// thread the platform likes.

using SocialCallback = Delegate<bool>;  // whether it worked
template <class T>
using SocialList = std::vector<std::shared_ptr<T>>;
// An empty list is an answer too, so check the optional first and its size afterwards. The list
// comes by reference: copy it to keep it beyond the call.
template <class T>
using SocialListCallback = Delegate<const std::optional<SocialList<T>>&>;  // nothing when there is no answer

enum class UserState { Online, OnlineAndAway, OnlineAndBusy, Offline, Playing };
// The numbers are written out, so changing the order of the names leaves them as they are.
enum class TimeScope { Today = 0, Week = 1, AllTime = 2 };
enum class UserScope { Global, FriendsOnly };
// A first rank and how many follow from there, not a first and a last: 1 and 10 cover ranks 1 to
// 10, 11 and 10 cover 11 to 20.
struct RankRange {
    int from = 1, count = 10;
};

class IUserProfile {
public:
    virtual ~IUserProfile() = default;
    virtual std::string UserName() const = 0;
    virtual std::string Id() const = 0;
    virtual bool IsFriend() const = 0;
    virtual UserState State() const = 0;
    virtual std::shared_ptr<Picture> Image() const = 0;
};

// The virtual base lets an implementation join this with another class that also derives virtually
// from IUserProfile and still have a single profile. It also means that getting from an
// IUserProfile back to an ILocalUser takes a dynamic_cast, as static_cast can't go down from a
// virtual base.
class ILocalUser : public virtual IUserProfile {
public:
    virtual bool Authenticated() const = 0;
    virtual bool Underage() const = 0;
    virtual void Authenticate(SocialCallback callback) = 0;
    virtual void Authenticate(Delegate<bool, const std::string&> callbackWithError) = 0;
    virtual SocialList<IUserProfile> Friends() const = 0;
    virtual void LoadFriends(SocialCallback callback) = 0;
};

class IAchievement {
public:
    virtual ~IAchievement() = default;
    virtual std::string Id() const = 0;
    virtual void SetId(std::string id) = 0;
    virtual double PercentCompleted() const = 0;
    virtual void SetPercentCompleted(double percent) = 0;
    virtual bool Completed() const = 0;
    virtual bool Hidden() const = 0;
    virtual DateTime LastReportedDate() const = 0;
    virtual void ReportProgress(SocialCallback callback) = 0;
};

class IAchievementDescription {
public:
    virtual ~IAchievementDescription() = default;
    virtual std::string Id() const = 0;
    virtual std::string Title() const = 0;
    virtual std::string AchievedDescription() const = 0;
    virtual std::string UnachievedDescription() const = 0;
    virtual std::shared_ptr<Picture> Image() const = 0;
    virtual bool Hidden() const = 0;
    virtual int Points() const = 0;
};

class IScore {
public:
    virtual ~IScore() = default;
    virtual std::string LeaderboardID() const = 0;
    virtual void SetLeaderboardID(std::string id) = 0;
    virtual int64_t Value() const = 0;
    virtual void SetValue(int64_t value) = 0;
    virtual DateTime Date() const = 0;
    virtual std::string FormattedValue() const = 0;
    virtual std::string UserID() const = 0;
    virtual int64_t Rank() const = 0;
    virtual void ReportScore(SocialCallback callback) = 0;
};

// Question and answer in one object: the id, scopes, range and filter say what to load, and after
// LoadScores the same object gives the scores.
class ILeaderboard {
public:
    virtual ~ILeaderboard() = default;
    virtual std::string Id() const = 0;
    virtual void SetId(std::string id) = 0;
    virtual std::string Title() const = 0;
    virtual int MaxRange() const = 0;

    // Which scores are loaded.
    virtual Engine::TimeScope TimeScope() const = 0;
    // Within this class the plain name TimeScope means the method, so the enum needs Engine:: in
    // front. The same goes for UserScope.
    virtual void SetTimeScope(Engine::TimeScope scope) = 0;
    virtual Engine::UserScope UserScope() const = 0;
    virtual void SetUserScope(Engine::UserScope scope) = 0;
    virtual RankRange Range() const = 0;
    virtual void SetRange(RankRange range) = 0;
    virtual void SetUserFilter(const std::vector<std::string>& userIDs) = 0;

    virtual void LoadScores(SocialCallback callback) = 0;
    virtual bool Loading() const = 0;
    virtual SocialList<IScore> Scores() const = 0;
    virtual std::shared_ptr<IScore> LocalUserScore() const = 0;
};

class ISocialPlatform {
public:
    virtual ~ISocialPlatform() = default;

    virtual std::shared_ptr<ILocalUser> LocalUser() const = 0;
    // The user is a plain reference although the answer comes later, and nothing in this signature
    // keeps it alive. The caller should hold on to it until the callback has come.
    virtual void Authenticate(ILocalUser& user, SocialCallback callback) = 0;
    virtual void Authenticate(ILocalUser& user, Delegate<bool, const std::string&> callbackWithError) = 0;
    virtual void LoadFriends(ILocalUser& user, SocialCallback callback) = 0;
    virtual void LoadUsers(const std::vector<std::string>& userIDs, SocialListCallback<IUserProfile> callback) = 0;

    virtual std::shared_ptr<IAchievement> CreateAchievement() = 0;
    virtual void ReportProgress(const std::string& achievementID, double progress, SocialCallback callback) = 0;
    virtual void LoadAchievements(SocialListCallback<IAchievement> callback) = 0;
    virtual void LoadAchievementDescriptions(SocialListCallback<IAchievementDescription> callback) = 0;
    virtual void ShowAchievementsUI() = 0;

    virtual std::shared_ptr<ILeaderboard> CreateLeaderboard() = 0;
    virtual void ReportScore(int64_t score, const std::string& board, SocialCallback callback) = 0;
    virtual void LoadScores(const std::string& leaderboardID, SocialListCallback<IScore> callback) = 0;
    // The callback tells only whether it worked, and the scores are then read from the board. The
    // overload above hands over the list itself.
    virtual void LoadScores(ILeaderboard& board, SocialCallback callback) = 0;
    virtual bool GetLoading(const ILeaderboard& board) const = 0;
    virtual void ShowLeaderboardUI() = 0;
};

// The platform that the game uses; null while it has none. On the main thread.
class Social {
public:
    // The caller becomes an owner for as long as it holds the result, so the platform can't vanish
    // between the null check and its use.
    static std::shared_ptr<ISocialPlatform> Active() { return active.lock(); }
    // Doesn't keep the platform alive: someone else must own it, or Active gives null as soon as
    // the last owner lets go. Passing null clears it.
    static void SetActive(const std::shared_ptr<ISocialPlatform>& platform) { active = platform; }

private:
    static inline std::weak_ptr<ISocialPlatform> active;
};

}  // namespace Engine
